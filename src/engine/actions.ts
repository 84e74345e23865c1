import type { Node } from './node';
import type { Vec } from './place';

/** Goes on by `dt` seconds. Returns -1 while it runs, and the seconds that were left over when it has ended. */
type Step = (dt: number) => number;

/** Something that happens to a node over time. The same action may run on many nodes at once. */
export type Action = (node: Node) => Step;

export type Ease = (progress: number) => number;

const RUNNING = -1;

interface Running {
  node: Node;
  step: Step;
  tag: number | undefined;
  over: boolean;
}

let running: Running[] = [];
/** The action whose step runs now. */
let current: Running | null = null;

export function runAction(node: Node, action: Action, tag?: number) {
  if (node.valid) running.push({ node, step: action(node), tag, over: false });
}

/** Ends the actions of a node, or only those with the tag. */
export function stopActions(node: Node, tag?: number) {
  for (const entry of running) if (belongs(entry, node, tag)) entry.over = true;
}

export const isActing = (node: Node, tag?: number) => running.some((entry) => belongs(entry, node, tag));

const belongs = (entry: Running, node: Node, tag?: number) =>
  entry.node === node && !entry.over && (tag === undefined || entry.tag === tag);

/** Steps the actions of all nodes in the scene; those of other nodes wait until they are back. */
export function stepActions(dt: number) {
  // An action that is begun by another one takes its first step in the next frame.
  const { length } = running;
  for (let i = 0; i < length; i++) {
    const entry = running[i]!;
    if (entry.over || !entry.node.live) continue;
    current = entry;
    try {
      if (entry.step(dt) !== RUNNING) entry.over = true;
    } catch (error) {
      // One broken action must not stop the frame for all others.
      entry.over = true;
      console.error(`an action on "${entry.node.name}" failed:`, error);
    }
  }
  current = null;
  if (running.some(({ over }) => over)) running = running.filter(({ over }) => !over);
}

// Building blocks

/** `begin` is called when the action starts, and returns what sets the node for a progress from 0 to 1. */
export function tween(seconds: number, begin: (node: Node) => (progress: number) => void, ease?: Ease): Action {
  return (node) => {
    let passed = 0;
    let apply: ((progress: number) => void) | undefined;
    return (dt) => {
      apply ??= begin(node);
      passed += dt;
      const progress = seconds > 0 ? Math.min(1, passed / seconds) : 1;
      apply(ease ? ease(progress) : progress);
      return progress < 1 ? RUNNING : Math.max(0, passed - seconds);
    };
  };
}

export const delay = (seconds: number) => tween(seconds, () => () => {});

export const call =
  (callback: (node: Node) => void): Action =>
  (node) =>
  (dt) => {
    callback(node);
    return dt;
  };

export const sequence =
  (...actions: Action[]): Action =>
  (node) => {
    let index = 0;
    let step: Step | undefined;
    return (dt) => {
      let left = dt;
      while (index < actions.length) {
        step ??= (actions[index] as Action)(node);
        left = step(left);
        // A step can stop the whole action.
        if (left === RUNNING || current?.over) return RUNNING;
        step = undefined;
        index++;
      }
      return left;
    };
  };

/** Runs all at the same time; ends with the longest. */
export const parallel =
  (...actions: Action[]): Action =>
  (node) => {
    let steps = actions.map((action) => action(node));
    return (dt) => {
      let left = dt;
      steps = steps.filter((step) => {
        const rest = step(dt);
        if (rest !== RUNNING) left = Math.min(left, rest);
        return rest === RUNNING;
      });
      return steps.length ? RUNNING : left;
    };
  };

export const repeat =
  (action: Action, times = Number.POSITIVE_INFINITY): Action =>
  (node) => {
    let done = 0;
    let step: Step | undefined;
    return (dt) => {
      let left = dt;
      while (done < times) {
        step ??= action(node);
        const rest = step(left);
        if (rest === RUNNING) return RUNNING;
        step = undefined;
        done++;
        // A round that takes no time waits for the next frame, or it would never end.
        if (rest === left && times === Number.POSITIVE_INFINITY) return RUNNING;
        left = rest;
      }
      return left;
    };
  };

// Changes of a node

const between = (from: number, to: number, progress: number) => from + (to - from) * progress;

export const moveTo = (seconds: number, x: number, y: number, ease?: Ease) =>
  tween(
    seconds,
    (node) => {
      const from = node.position;
      return (progress) => node.setPosition(between(from.x, x, progress), between(from.y, y, progress));
    },
    ease,
  );

export const moveBy = (seconds: number, x: number, y: number, ease?: Ease) =>
  tween(
    seconds,
    (node) => {
      const from = node.position;
      return (progress) => node.setPosition(from.x + x * progress, from.y + y * progress);
    },
    ease,
  );

export const rotateTo = (seconds: number, degrees: number, ease?: Ease) =>
  tween(
    seconds,
    (node) => {
      const from = node.rotation;
      return (progress) => {
        node.rotation = between(from, degrees, progress);
      };
    },
    ease,
  );

export const rotateBy = (seconds: number, degrees: number, ease?: Ease) =>
  tween(
    seconds,
    (node) => {
      const from = node.rotation;
      return (progress) => {
        node.rotation = from + degrees * progress;
      };
    },
    ease,
  );

export const scaleTo = (seconds: number, x: number, y = x, ease?: Ease) =>
  tween(
    seconds,
    (node) => {
      const from = { x: node.scaleX, y: node.scaleY };
      return (progress) => {
        node.scaleX = between(from.x, x, progress);
        node.scaleY = between(from.y, y, progress);
      };
    },
    ease,
  );

export const fadeTo = (seconds: number, opacity: number, ease?: Ease) =>
  tween(
    seconds,
    (node) => {
      const from = node.opacity;
      return (progress) => {
        node.opacity = between(from, opacity, progress);
      };
    },
    ease,
  );
export const fadeIn = (seconds: number) => fadeTo(seconds, 255);
export const fadeOut = (seconds: number) => fadeTo(seconds, 0);

/** Hides and shows the picture `times` times; it is shown at the end. */
export const blink = (seconds: number, times: number) =>
  tween(seconds, (node) => {
    const shown = node.opacity;
    return (progress) => {
      node.opacity = progress < 1 && (progress * times) % 1 < 0.5 ? 0 : shown;
    };
  });

/** Moves along a cubic curve with two handles. */
export const bezierTo = (seconds: number, handle1: Vec, handle2: Vec, end: Vec, ease?: Ease) =>
  tween(
    seconds,
    (node) => {
      const start = node.position;
      const at = (a: number, b: number, c: number, d: number, t: number) =>
        (1 - t) ** 3 * a + 3 * t * (1 - t) ** 2 * b + 3 * t * t * (1 - t) * c + t ** 3 * d;
      return (t) =>
        node.setPosition(at(start.x, handle1.x, handle2.x, end.x, t), at(start.y, handle1.y, handle2.y, end.y, t));
    },
    ease,
  );

/** Moves by (x, y) in `times` hops of the given height. */
export const jumpBy = (seconds: number, x: number, y: number, height: number, times: number) =>
  tween(seconds, (node) => {
    const from = node.position;
    return (progress) => {
      const hop = (progress * times) % 1;
      node.setPosition(from.x + x * progress, from.y + y * progress + height * 4 * hop * (1 - hop));
    };
  });

export const place = (x: number, y: number) => call((node) => node.setPosition(x, y));
export const hide = () =>
  call((node) => {
    node.active = false;
  });

// Easing

export const easeIn =
  (rate = 2): Ease =>
  (t) =>
    t ** rate;
export const easeOut =
  (rate = 2): Ease =>
  (t) =>
    1 - (1 - t) ** rate;
export const easeInOut: Ease = (t) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) ** 2);
/** Goes past the end and comes back. */
export const backOut: Ease = (t) => 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2;
