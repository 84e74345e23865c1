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

/** The home scene: a turning wheel of places under the sky, with the heroes on top. */
export class HomeScene extends LogicScene {
  static readonly share = service(() => new HomeScene());

  protected readonly mRootName = 'HostScene';
  private wheel: Node | null = null;
  private readonly clouds = new CloudControl();

  /** Shows the scene behind the screens. */
  override active() {
    const root = this.mRoot;
    if (!root || root.parent) return;
    SceneSession.share().sceneNode()?.addChild(root, 0);
  }

  /** Removes the scene for a while. Its figures go on moving. */
  override disactive() {
    this.mRoot?.removeFromParent(false);
  }

  /** Set while a screen fills the window. The scene is not drawn then, and its figures stand still. */
  set covered(covered: boolean) {
    if (this.mRoot) this.mRoot.hidden = covered;
  }

  protected onLoaded(prefab: Prefab) {
    // Another attempt to load it may have been faster.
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

  /** Scales the scene to the window, which can become wider while the game runs. */
  private fit() {
    const { mRoot } = this;
    const scale = director.width / 1080;
    if (!mRoot || mRoot.scaleX === scale) return;
    mRoot.scale = scale;
    // Duels keep their size in every window, so that there is room above the fighters.
    const duels = mRoot.child('fight');
    if (duels) duels.scale = 1 / scale;
    // The edges of the window are known only when the scene is in its place.
    for (const view of [mRoot, ...mRoot.children]) view.getComponent(Align)?.apply();
  }

  private addClouds() {
    const layer = this.wheel?.child('cloud');
    if (!layer) return;
    if (host.facts.platform === 'wechat') return layer.destroy();
    this.clouds.create(layer, { x: 0, y: -this.getRotateNodePosition().y });
  }

  /** The parent of the heroes and their pets. */
  nodeByRole() {
    return this.wheel?.child('role') ?? null;
  }

  /** The node for the hero of the player with this code. It is created when it is first needed. */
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
