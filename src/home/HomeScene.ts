import { LogicScene } from '../core/app/LogicScene';
import { SceneSession } from '../core/app/SceneSession';
import { WorldScene } from '../core/app/WorldScene';
import { service } from '../core/service';
import { Align, director, instantiate, Node, type Prefab } from '../engine';
import { CharactarSystem } from '../hero/CharactarSystem';
import { SpineCreator } from '../hero/SpineCreator';
import { host } from '../host/host';
import { CloudControl } from './CloudControl';
import { PageMan } from './PageMan';

/** The place where the player lives: a turning wheel of places under the sky, with the heroes on top. */
export class HomeScene extends LogicScene {
  static readonly share = service(() => new HomeScene());

  protected readonly mRootName = 'HostScene';
  private wheel: Node | null = null;
  private readonly clouds = new CloudControl();

  /** Puts the scene behind the screens. */
  override active() {
    const root = this.mRoot;
    if (!root || root.parent) return;
    SceneSession.share().sceneNode()?.addChild(root, 0);
  }

  /** Takes it away for a while; its figures go on moving. */
  override disactive() {
    this.mRoot?.removeFromParent(false);
  }

  /** Behind a screen that fills the window nothing of it is drawn, and its figures stand still. */
  set covered(covered: boolean) {
    if (this.mRoot) this.mRoot.hidden = covered;
  }

  protected onLoaded(prefab: Prefab) {
    // A second attempt may have been quicker.
    if (this.mRoot) return;
    const root = instantiate(prefab);
    this.mRoot = root;
    this.fit();
    this.wheel = root.child('rotateNode');
    this.addClouds();
    if (this.wheel) PageMan.share().init(this.wheel);
    WorldScene.share().activeScene(this);
    CharactarSystem.share().loadSceneCharactar();
  }

  /** The window may become wider while the game runs. */
  private fit() {
    const { mRoot } = this;
    const scale = director.width / 1080;
    if (!mRoot || mRoot.scaleX === scale) return;
    mRoot.scale = scale;
    // Fighters in a duel need the room above them: they are as large in every window.
    const duels = mRoot.child('fight');
    if (duels) duels.scale = 1 / scale;
    // Where the window's edges are is known once the scene stands in its place.
    for (const view of [mRoot, ...mRoot.children]) view.getComponent(Align)?.apply();
  }

  private addClouds() {
    const layer = this.wheel?.child('cloud');
    if (!layer) return;
    if (host.facts.platform === 'wechat') return layer.destroy();
    this.clouds.create(layer, { x: 0, y: -this.getRotateNodePosition().y });
  }

  /** Where the heroes and their pets stand. */
  nodeByRole() {
    return this.wheel?.child('role') ?? null;
  }

  /** The place of one player's hero, by the player's code; made when it is first asked for. */
  charactarBy(code: string | number) {
    const role = this.nodeByRole();
    if (!role || !code) return null;
    return role.child(String(code)) ?? role.addChild(new Node(String(code)));
  }

  getRotateNodePosition() {
    return this.wheel?.position ?? { x: 0, y: 0 };
  }

  override update(now: number, dt: number) {
    super.update(now, dt);
    this.fit();
  }

  override destroy() {
    super.destroy();
    this.mUpdater = null;
    PageMan.share().destroy();
    CharactarSystem.share().destroy();
    this.clouds.destroy();
    this.mRoot?.destroy();
    this.mRoot = null;
    this.wheel = null;
    SpineCreator.share().destroy();
  }
}
