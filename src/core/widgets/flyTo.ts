import { director, type Node, type Vec } from '../../engine';
import { itemName } from '../tables/DataCenter';
import { ResourceAction } from './ResourceAction';

/** Seconds on the way. */
export const FLIGHT = 0.6;
/** No more icons fly than for such an amount. */
const ENOUGH = 400;

/** Lets what was gained fly from a point of the screen to the place that keeps it, whose "icon" jumps. */
export function flyTo(place: Node, from: Vec, id: number, nm: number) {
  const { scene } = director;
  if (!scene) return;
  const icon = place.child('icon') ?? place;
  const flights = ResourceAction.share();
  const jump = () => icon.valid && flights.endWidgetRunAction(icon);
  const [start, end] = [scene.toLocal(from), scene.toLocal(icon.toWorld())];
  flights.run(start, end, Math.min(nm, ENOUGH), FLIGHT, 1, jump, itemName(id));
}
