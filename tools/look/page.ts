import { joinRooms } from '../../src/core/room';
import { assetsSettled, director, startEngine } from '../../src/engine';
import { typeComes } from '../../src/host/browser/type';
import { useHost } from '../../src/host/host';
import { lookHost } from '../../src/host/test/lookHost';
import { rooms } from '../../src/rooms';
import { FRAME, looks, openLook } from './open';

const SMOOTH = 25;

const { host, screen, clock, frame } = lookHost();
if (location.search === '?menu') showMenu();
useHost(host);
await startEngine();
joinRooms(rooms);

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

const [name, data] = decodeURIComponent(location.hash.slice(1)).split(/ (.*)/s);
const show = async () => {
  await openLook(name!, data && JSON.parse(data), pass);
  frame(FRAME);
};
const ready = name ? show() : Promise.resolve();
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
