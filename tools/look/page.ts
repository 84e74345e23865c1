import { start } from '../../src/core/app/Main';
import { SceneSession } from '../../src/core/app/SceneSession';
import { joinRooms } from '../../src/core/room';
import { type Opening, ViewMan } from '../../src/core/views/ViewMan';
import { assetsSettled, director, Label, type Node, RichText, startEngine } from '../../src/engine';
import { typeComes } from '../../src/host/browser/type';
import { useHost } from '../../src/host/host';
import { lookHost } from '../../src/host/test/lookHost';
import { rooms } from '../../src/rooms';

type Looks = Record<string, (data?: unknown) => void | Promise<void>>;

/** Seconds after which popups are open and numbers have stopped. */
const SECONDS = 3;
const FRAME = 100;
const SMOOTH = 25;

const { host, screen, clock, frame } = lookHost();
if (location.search === '?menu') showMenu();
useHost(host);
await startEngine();
joinRooms(rooms);

const modules = Object.values(import.meta.glob<{ looks: Looks }>('/src/*/looks.ts'));
const looks: Looks = Object.assign({}, ...(await Promise.all(modules.map(async (load) => (await load()).looks))));

/** The buttons that mini-game hosts lay over the upper right corner, as large as on most phones. */
function showMenu() {
  const menu = document.createElement('div');
  // Tall phones have a camera above it.
  const top = innerHeight > 1.9 * innerWidth ? 12.8 : 6.4;
  menu.style.cssText = `position: fixed; right: 1.8vw; top: ${top}vw; width: 23.2vw; height: 8.5vw; z-index: 1;
    box-sizing: border-box; border: 1px solid #fff8; border-radius: 5vw; background: #0006`;
  document.body.append(menu);
  const size = screen.size.bind(screen);
  screen.size = () => ({ ...size(), top: menu.getBoundingClientRect().bottom });
}

/** Lets the game run without drawing it. Loading takes no time of its clock, and neither do letters. */
async function pass(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += FRAME) {
    clock.advance(FRAME);
    director.step(FRAME / 1000);
    await assetsSettled();
    while (typeComes()) await new Promise(requestAnimationFrame);
  }
}

/** Lets the game run until the condition is true, or fails after a while. */
async function until(seen: () => unknown, otherwise: string) {
  for (let tries = 0; !seen(); tries++) {
    if (tries === 100) throw new Error(otherwise);
    await pass(FRAME);
  }
}

/** Starts the game without its first screen, opens the look, and resolves when everything has loaded and settled. */
async function show(name: string, data?: unknown) {
  SceneSession.share().go = () => {};
  await start();
  await until(() => director.scene, 'the scene has not opened');
  let open = false;
  const opened = Promise.resolve(looks[name] ? looks[name](data) : openView(name, data)).finally(() => {
    open = true;
  });
  await until(() => open, `${name} has not opened`);
  await opened;
  await pass(SECONDS * 1000);
  frame(FRAME);
  if (director.scene) for (const key of new Set(keysBelow(director.scene))) console.error(`there is no text "${key}"`);
}

/** Finds text keys on the screen, which show when their text is missing. */
function keysBelow({ live, components, children }: Node): string[] {
  if (!live) return [];
  const said = components.map((one) => (one instanceof Label || one instanceof RichText ? one.text : '')).join(' ');
  return [...(said.match(/\b[A-Z]+(_[A-Z\d]+)+\b/g) ?? []), ...children.flatMap(keysBelow)];
}

const openView = (name: string, data: unknown) =>
  new Promise<void>((resolve) => {
    ViewMan.share().open({ view: name, data, opened: () => resolve() } as Opening);
  });

const [name, data] = decodeURIComponent(location.hash.slice(1)).split(/ (.*)/s);
const ready = name ? show(name, data && JSON.parse(data)) : Promise.resolve();
/** Lets the screen run for a while, frame by frame. */
const live = (milliseconds: number) => {
  for (let passed = 0; passed < milliseconds; passed += SMOOTH) frame(SMOOTH);
};
Object.assign(window, { look: { names: Object.keys(looks), ready, live } });

// Runs on by itself when a person looks at the page.
if (!navigator.webdriver) {
  await ready;
  let last = performance.now();
  const next = (time: number) => {
    requestAnimationFrame(next);
    frame(time - last);
    last = time;
  };
  requestAnimationFrame(next);
}
