import { availableParallelism } from 'node:os';
import { buildResources } from '../resources/build';
import { tapAll } from './tapAll';

// Taps every button of every look as players do who can't wait, and fails when a tap presses something that has just come
// into the button's place.

await buildResources();
const { buttons, wrong } = await tapAll(process.argv.slice(2), Math.ceil(availableParallelism() / 2));
console.log([...wrong, `${buttons} buttons, ${wrong.length} taps that went astray`].join('\n'));
process.exit(wrong.length ? 1 : 0);
