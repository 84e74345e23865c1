import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { enter, visit } from '../home/enter';
import { PetMan } from '../pets/PetMan';
import { startRaid } from '../raid/enterRaid';
import { TaskType } from './TaskType';

/** Where each kind of task is worked on. */
const PLACES: Readonly<Record<number, PlainView>> = {
  [TaskType.Raid]: 'MineView',
  [TaskType.Stamina]: 'AdventureView',
  [TaskType.Gold]: 'AdventureView',
  [TaskType.Boss]: 'ScrollMapView',
  [TaskType.Dig]: 'MineView',
  [TaskType.Arena]: 'SportsView',
  [TaskType.Adventure]: 'AdventureView',
  [TaskType.Friends]: 'FriendNewView',
  [TaskType.Skill]: 'SkillView',
  [TaskType.Forge]: 'ForgeView',
  [TaskType.Pets]: 'PetsCallView',
  [TaskType.Level]: 'ScrollMapView',
  [TaskType.SlotLevel]: 'EquView',
  [TaskType.AddFriend]: 'FriendNewView',
  [TaskType.Title]: 'AdventureView',
  [TaskType.MineOre]: 'MineView',
  [TaskType.CastleOre]: 'MapView',
  [TaskType.Refine]: 'BackpackView',
  [TaskType.PetMelt]: 'PetDecoView',
};

/** Pets are raised on pages of one screen, which stands in their home. */
const PAGES: Readonly<Record<number, number>> = { [TaskType.PetStar]: 1, [TaskType.PetLevel]: 3 };

function raisePets(page: number) {
  if (PetMan.share().countPet()) ViewMan.share().pushView('PetsCultureView', page);
  else game.toast?.show('TID_PET_HATCH_LESS');
}

/** Where the main task is done. A raid begins at once, and neither that nor the world map asks for a level. */
export function goOn(kind: number) {
  if (kind === TaskType.Raid) startRaid();
  else if (kind === TaskType.CastleOre) visit('MapView');
  else goTo(kind);
}

/** Takes the player there, or to another `place`; `left` runs once he is. What is locked says so, and he stays. */
export function goTo(kind: number, left?: () => void, place = PLACES[kind]) {
  const page = PAGES[kind];
  if (page) enter('PetsView', () => raisePets(page));
  else if (place) enter(place, left);
}
