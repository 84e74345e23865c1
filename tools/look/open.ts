import { start } from '../../src/core/app/Main';
import { SceneSession } from '../../src/core/app/SceneSession';
import { type Opening, ViewMan } from '../../src/core/views/ViewMan';
import { director, Label, type Node, RichText } from '../../src/engine';

type Looks = Record<string, (data?: unknown) => void | Promise<void>>;

/** Seconds after which popups are open and numbers have stopped. */
const SECONDS = 3;
export const FRAME = 100;

const modules = Object.values(import.meta.glob<{ looks: Looks }>('/src/*/looks.ts'));
export const looks: Looks = Object.assign(
  {},
  ...(await Promise.all(modules.map(async (load) => (await load()).looks))),
);

/**
 * Starts the game without its first screen, opens the look, and resolves when everything has loaded and settled. `pass`
 * lets the game run for so many milliseconds.
 */
export async function openLook(name: string, data: unknown, pass: (milliseconds: number) => Promise<void>) {
  /** Lets the game run until the condition is true, or fails after a while. */
  const until = async (seen: () => unknown, otherwise: string) => {
    for (let tries = 0; !seen(); tries++) {
      if (tries === 100) throw new Error(otherwise);
      await pass(FRAME);
    }
  };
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
