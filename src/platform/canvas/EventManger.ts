import { service } from '../../core/service';
import { host } from '../../host/host';
import type { Node } from './Node';
import type { Stage } from './Stage';

/** Where a finger is on a stage, and when. */
export interface TouchPoint {
  x: number;
  y: number;
  time: number;
}

const TAP = { milliseconds: 200, distance: 3 };
const EVENTS = { start: 'touchstart', move: 'touchmove', end: 'touchend', cancel: 'touchend' } as const;

/** Whether a finger has stayed within the distance of a tap. */
export const isNear = (one: TouchPoint, other: TouchPoint) =>
  Math.abs(one.x - other.x) < TAP.distance && Math.abs(one.y - other.y) < TAP.distance;

/** Passes the host's frames and touches on to all stages. */
export class EventManger {
  static readonly share = service(() => new EventManger());

  private readonly stages = new Set<Stage>();
  /** Where the present touch began, for each node under it. */
  private readonly starts = new Map<Node, TouchPoint>();

  private constructor() {
    host.screen?.onFrame(() => {
      for (const stage of this.stages) stage.frame();
    });
    host.screen?.onTouch((type, _finger, x, y) => {
      for (const stage of [...this.stages]) {
        const { visible, scaleRatio } = stage;
        if (visible) this.touch(stage, type, { x: x * scaleRatio, y: y * scaleRatio, time: host.now() });
      }
      if (EVENTS[type] === 'touchend') this.starts.clear();
    });
  }

  add(stage: Stage) {
    this.stages.add(stage);
  }
  remove(stage: Stage) {
    this.stages.delete(stage);
  }

  private touch(stage: Stage, type: keyof typeof EVENTS, point: TouchPoint) {
    for (const node of nodesAt(stage, point)) {
      node.emit(EVENTS[type], point);
      if (type === 'start') this.starts.set(node, point);
      const start = this.starts.get(node);
      const isTap = type === 'end' && start && point.time - start.time <= TAP.milliseconds && isNear(start, point);
      if (isTap) node.emit('tap', point);
      if (!node.through) break;
    }
    if (type !== 'start') stage.emit(EVENTS[type], point);
  }
}

/** The nodes at a point, the topmost first. */
function nodesAt(stage: Stage, { x, y }: TouchPoint) {
  const found: Node[] = [];
  stage.traverse(stage, (node) => {
    const isInside = x >= node.x && x <= node.x + node.width && y >= node.y && y <= node.y + node.height;
    if (isInside) found.push(node);
    return isInside || !node.clips;
  });
  return found.sort((a, b) => b.zIndex - a.zIndex || b.NODE_ID - a.NODE_ID);
}
