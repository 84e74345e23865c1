/** Milliseconds after which a page has shown that it works. */
const WORKS = 60_000;
/** Seconds that the player looks at nothing before the page gives up its graphics. */
const DARK = 5;

/** Loads the page anew, where nothing else helps. A page that did not work after that either is left as it is. */
export async function renew(hasWorked: boolean) {
  const { type, TYPE_RELOAD } = performance.navigation;
  if (type === TYPE_RELOAD && !hasWorked) return;
  // Without a line the player would be left no page at all.
  const page = await fetch(location.href, { cache: 'no-cache' }).catch(() => null);
  if (page && page.status < 400) location.reload();
}

/** Phones take the graphics from a game in the background, and a few do not give them back. */
export function watchGraphics(canvas: HTMLCanvasElement) {
  canvas.addEventListener('webglcontextlost', () => {
    const hasWorked = performance.now() > WORKS;
    let seconds = 0;
    const timer = setInterval(() => {
      if (!document.hidden && ++seconds % DARK === 0) renew(hasWorked);
    }, 1000);
    canvas.addEventListener('webglcontextrestored', () => clearInterval(timer), { once: true });
  });
}
