import { PetLoader } from '../companion/PetLoader';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { isLed } from '../core/room';
import { service } from '../core/service';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { randomInt } from '../core/zorv';
import { Label, Node, type TouchEvent } from '../engine';
import { HomeScene } from '../home/HomeScene';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { HeroRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { Charactar } from './Charactar';
import { SpineCreator } from './SpineCreator';

declare module '../core/views/ViewMan' {
  interface Views {
    /** The hero that is shown; by default the player's own. */
    HeroView: Charactar | undefined;
  }
}

const SCALE = 0.38;
/** The layers on which heroes walk. A higher one is further out on the wheel, and further back. */
const OWN_LAYER = 20;
const LAYERS = [8, 35] as const;
const LAYER_HEIGHT = 15;

/** The heroes on the home scene: the player's own, and a few who visit. */
export class CharactarSystem {
  static readonly share = service(() => new CharactarSystem());

  private heroes: Charactar[] = [];
  private visitors: readonly HeroRecord[] = [];

  /** Asks the server for visitors. Without an answer there are none. */
  loadSceneCharactar() {
    NetProtocol.share().infoByHeroes((_, reply) => {
      if (!ok(reply) || !Array.isArray(reply.r)) return;
      this.visitors = reply.r;
      // Otherwise they load later, so that they do not delay the home screen.
      if (UserSystem.share().hostUser()?.isEntered()) this.loadVisitors();
    });
  }

  /** Shows the visitors, if the player wants to see any. */
  loadVisitors() {
    if (!LocalDataSystem.share().visibleVisitor()) return;
    this.removeVisitors();
    for (const record of this.visitors) this.createCharactar(record, false);
  }

  removeVisitors() {
    for (const hero of this.heroes) if (!hero.hostHero) hero.node.destroy();
    this.heroes = this.heroes.filter((hero) => hero.hostHero);
  }

  showPetsByVisitors(visible: boolean) {
    for (const hero of this.heroes) if (!hero.hostHero) hero.showPets(visible);
  }

  /** Puts a hero on the wheel, if there is a home scene. */
  createCharactar(record: HeroRecord, isHost: boolean) {
    const home = HomeScene.share();
    const user = isHost ? UserSystem.share().hostUser() : null;
    const holder = home.charactarBy(user?.contentBy(User_base.code) || record.cd);
    if (!holder) return;
    const hero = SpineCreator.share().createHero(record, holder, user);
    hero.hostHero = isHost;
    hero.node.scale = SCALE;
    const layer = isHost ? OWN_LAYER : randomInt(...LAYERS);
    hero.node.y = LAYER_HEIGHT * layer - home.getRotateNodePosition().y;
    holder.z = LAYERS[1] - layer;
    if (!isHost) holder.rotation = randomInt(0, 360);
    accompany(hero, isHost ? null : record);
    if (isHost) {
      Charactar.main = hero;
      // Later only changes are reported. Without this first report, boards would show newcomers without combat power.
      if (!record.ft) NetProtocol.share().uploadHeroPower(hero.propertyByName('combat_power') ?? 0);
    } else {
      addName(hero);
      hero.componentByName('Behavior')?.random();
    }
    this.heroes.push(hero);
  }

  /** The player's hero runs around the wheel. */
  moveMainCharactar(angle: number) {
    Charactar.main?.componentByName('Behavior')?.runTo(angle);
  }

  /** Opens the panel of the hero under the finger; false when there is none, or while the player is being led. */
  checkClick({ location }: TouchEvent) {
    if (isLed()) return false;
    const hero = this.heroes.find(({ node }) => {
      const box = node.child('hittest');
      const { x, y } = node.toLocal(location);
      return box && Math.abs(x) <= box.width / 2 && y >= 0 && y <= box.height;
    });
    if (hero?.hostHero) {
      hero.doAnimate('win');
      hero.doAnimateBy('idle', true);
    }
    if (hero) ViewMan.share().pushView('HeroView', hero);
    return !!hero;
  }

  /** Called when the home scene ends. The records of the visitors are kept for the next time. */
  destroy() {
    for (const hero of this.heroes) hero.node.destroy();
    this.heroes = [];
    Charactar.main = null;
  }
}

/** The player's own pets, or those of a visitor, if the player wants to see them. */
function accompany(hero: Charactar, visitor: HeroRecord | null) {
  const role = HomeScene.share().nodeByRole();
  const loader = PetLoader.share();
  if (!visitor) return loader.loadHost(hero, false, role, role);
  loader.loadFromData(hero, visitor.pets ?? [], false, role, role);
  hero.showPets(LocalDataSystem.share().visiblePet());
}

/** Adds the name over a hero's head, as plain text and never mirrored. */
function addName(hero: Charactar) {
  const label = hero.node.addChild(new Node('charName'));
  label.scale = 1 / hero.node.scaleX;
  label.y = 760;
  label.addComponent(Label, {
    text: hero.propertyByName('name') ?? '',
    fontSize: 80,
    lineHeight: 100,
    bold: true,
    waits: true,
    outline: { color: 0x3b2a20, width: 10 },
  });
}
