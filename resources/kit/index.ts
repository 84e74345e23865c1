/**
 * The kit of screen parts. A layout is plain data: each part is a small function that gives a node, and takes, besides
 * its own choices, everything that a node has (name, x, y, components, children ...).
 *
 *     export default popup('HelpView', {
 *       width: 860, height: 1100, title: 'TID_HELP', close: call('HelpView', 'close'), closeName: 'btnQuit',
 *       children: [button('TID_SURE', { name: 'ok', y: -440, tone: 'green' })],
 *     });
 *
 * Places count from the middle of the parent, y upwards. A reference that begins with "./" or ".." is seen from the
 * node that carries the component; others are paths from the layout's root. Words may be text keys.
 */
export type { NodeData } from '../../src/engine/prefab';
export * from './arrange';
export * from './backdrop';
export * from './bars';
export * from './buttons';
export * from './items';
export * from './lists';
export * from './look';
export * from './outlook';
export * from './panels';
export * from './part';
export * from './rays';
export * from './screens';
export * from './text';
export * from './toggles';
