import type { ViewName } from '../core/views/ViewMan';
import { enter } from '../home/enter';
import { TaskType } from './TaskType';

/** Where each kind of task is worked on. */
const PLACES: Readonly<Record<number, ViewName>> = {
  [TaskType.Raid]: 'MineView',
  [TaskType.Stamina]: 'AdventureView',
  [TaskType.Gold]: 'AdventureView',
  [TaskType.Boss]: 'ScrollMapView',
  [TaskType.Dig]: 'MineView',
  [TaskType.Arena]: 'SportsView',
  [TaskType.Adventure]: 'AdventureView',
  [TaskType.Forge]: 'ForgeView',
  [TaskType.Pets]: 'PetsCallView',
  [TaskType.Level]: 'ScrollMapView',
  [TaskType.SlotLevel]: 'EquView',
  [TaskType.Title]: 'AdventureView',
  [TaskType.MineOre]: 'MineView',
  [TaskType.CastleOre]: 'MapView',
};

/** Takes the player there; `left` runs once he is. What is locked says so, and he stays. */
export function goTo(kind: number, left?: () => void) {
  const place = PLACES[kind];
  if (place) enter(place, left);
}
