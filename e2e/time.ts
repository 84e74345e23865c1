declare global {
  /** Lets some milliseconds of the game pass; they are drawn only with `seen`. */
  var passTime: undefined | ((milliseconds: number, seen?: boolean) => Promise<void>);
  /** Stops the game's time until this work is done. */
  var holdTime: undefined | ((work: Promise<unknown>) => void);
}

/**
 * Runs in a page before its scripts, and replaces its clock: from then on time passes only by `passTime`. Network
 * requests take no time, so that a busy machine does not change the result; one that has no answer after `patience` real
 * milliseconds goes on in the game's time. The clock starts `later` milliseconds from now.
 */
export function stopTime({ later = 0, patience = 60_000 } = {}) {
  interface Timer {
    at: number;
    /** Undefined: only once. */
    interval?: number;
    call(): void;
  }
  const {
    setTimeout: wait,
    fetch: ask,
    createImageBitmap: unpack,
    WebSocket: Socket,
    XMLHttpRequest: Request,
  } = window;
  const began = Date.now() + later;
  let passed = 0;
  let last = 0;
  let frames: FrameRequestCallback[] = [];
  const timers = new Map<number, Timer>();
  const onTheirWay = new Set<Promise<unknown>>();

  /** Waits for other tasks of the page; a timeout would take four milliseconds. */
  const { port1, port2 } = new MessageChannel();
  const turn = () =>
    new Promise((resolve) => {
      port1.onmessage = resolve;
      port2.postMessage(null);
    });
  const add = (call: () => void, delay = 0, interval?: number) => {
    timers.set(++last, { at: passed + Math.max(0, delay), interval, call });
    return last;
  };
  const hold = <T>(work: Promise<T>) => {
    const watched: Promise<unknown> = work.then(
      () => onTheirWay.delete(watched),
      () => onTheirWay.delete(watched),
    );
    onTheirWay.add(watched);
    return work;
  };

  Date.now = () => began + passed;
  performance.now = () => passed;
  Object.assign(window, {
    setTimeout: (call: () => void, delay?: number) => add(call, delay),
    setInterval: (call: () => void, delay = 0) => add(call, delay, Math.max(1, delay)),
    clearTimeout: (timer: number) => timers.delete(timer),
    clearInterval: (timer: number) => timers.delete(timer),
    requestAnimationFrame: (call: FrameRequestCallback) => frames.push(call),
    fetch: (...asked: Parameters<typeof fetch>) => {
      const answer = ask(...asked).then(async (reply) => {
        const { status, statusText, headers } = reply;
        const body = await reply.arrayBuffer();
        return new Response(body.byteLength ? body : null, { status, statusText, headers });
      });
      hold(Promise.race([answer, new Promise((resolve) => wait(resolve, patience))]));
      return answer;
    },
    XMLHttpRequest: class extends Request {
      override send(body?: string) {
        hold(new Promise((resolve) => this.addEventListener('loadend', resolve)));
        super.send(body);
      }
    },
    createImageBitmap: (...asked: [Blob]) => hold(unpack(...asked)),
    WebSocket: class extends Socket {
      override send(message: string) {
        super.send(message);
        // Waits a moment for an answer, so that a slow server does not look like a lost one.
        hold(
          new Promise((resolve) => {
            this.addEventListener('message', resolve, { once: true });
            wait(resolve, 300);
          }),
        );
      }
    },
  });

  const passFrame = (milliseconds: number) => {
    const end = passed + milliseconds;
    for (;;) {
      const next = [...timers].reduce<[number, Timer] | null>(
        (first, one) => (one[1].at <= end && (!first || one[1].at < first[1].at) ? one : first),
        null,
      );
      if (!next) break;
      const [id, timer] = next;
      passed = Math.max(passed, timer.at);
      if (timer.interval) timer.at += timer.interval;
      else timers.delete(id);
      timer.call();
    }
    passed = end;
    const due = frames;
    frames = [];
    for (const call of due) call(passed);
  };

  // Drawing is left out unless a picture is taken, since it takes the most time without a graphics chip.
  let isSeen = false;
  for (const { prototype } of [WebGLRenderingContext, WebGL2RenderingContext]) {
    const { drawElements, clear } = prototype;
    prototype.drawElements = function (...what) {
      if (isSeen) drawElements.apply(this, what);
    };
    // A cleared canvas would be put on the page anew.
    prototype.clear = function (mask) {
      if (isSeen) clear.call(this, mask);
    };
  }

  window.holdTime = hold;
  window.passTime = async (milliseconds, seen = false) => {
    isSeen = seen;
    for (let left = milliseconds; left > 0; left -= 50) {
      // Lets touches, answers and scripts of the test run.
      await turn();
      while (onTheirWay.size) await Promise.all(onTheirWay);
      passFrame(Math.min(left, 50));
    }
  };
}
