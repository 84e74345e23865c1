import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { enter, visit } from '../home/enter';
import { PetMan } from '../pets/PetMan';
import { startRaid } from '../raid/enterRaid';
import { TaskType } from './TaskType';

/** The screen for each kind of task. */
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

/** The pages of the pets' training screen for tasks with pets. It opens above the tab of the pets. */
const PAGES: Readonly<Record<number, number>> = { [TaskType.PetStar]: 1, [TaskType.PetLevel]: 3 };

function raisePets(page: number) {
  if (PetMan.share().countPet()) ViewMan.share().pushView('PetsCultureView', page);
  else game.toast?.show('TID_PET_HATCH_LESS');
}

/** Takes the player to the main task. A raid begins at once. Locks do not apply to raids and the world map here. */
export function goOn(kind: number) {
  if (kind === TaskType.Raid) startRaid();
  else if (kind === TaskType.CastleOre) visit('MapView');
  else goTo(kind);
}

/** Takes the player to a task, and then calls `left`. If the screen is locked, this only shows why. */
export function goTo(kind: number, left?: () => void, place = PLACES[kind]) {
  const page = PAGES[kind];
  const arrived = () => {
    left?.();
    if (page) raisePets(page);
  };
  if (page) enter('PetsView', arrived);
  else if (place) enter(place, arrived);
}
