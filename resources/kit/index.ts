/**
 * The kit of screen parts. A layout is plain data: each part is a small function that gives a node, and takes, besides
 * its own choices, everything that a node has (name, x, y, components, children ...).
 *
 *     export default popup('HelpView', {
 *       title: 'TID_HELP', about: 'people', close: call('close'), closeName: 'btnQuit',
 *       parts: [
 *         list({ width: INSIDE.large, height: 200, grows: true, children: [text('', { name: 'label' })] }),
 *         button('TID_SURE', { name: 'ok' }),
 *       ],
 *     });
 *
 * Layouts say what things mean, and the kit how that looks: what a button does (`BUTTONS`), what a screen is about
 * (`BANNERS`), how much room it needs (`SIZE.popup`). A popup is as high as its `parts`; a list among them that `grows` takes
 * what the window has room for.
 *
 * The component gets what it works with by name. `!` says that the layout fills the field:
 *
 *     export class HelpView extends Popup<HelpData> {
 *       title!: Label;                        // the node "title"; a Button, Node, Toggle ... just as well
 *       price!: { icon: Node; number: Label } // the nodes "icon" and "number" in "price"
 *       row!: Cell[];                         // "row1", "row2" ... in order, each with the parts of `interface Cell`
 *       hint!: Node | null;                   // there need not be one
 *       close() {}                            // what `call('close')` in the layout calls
 *     }
 *
 * Of several nodes with the name the nearest to the root counts. A `node: Node` among the parts is the node that they
 * lie in; `copyOf(this.cell)` copies it, and gives the parts of the copy. The build fails when a name is not there.
 *
 * Places count from the middle of the parent, y upwards. A reference that begins with "./" or ".." is seen from the
 * node that carries the component; others are paths from the layout's root. Words may be text keys.
 */
export type { NodeData } from '../../src/engine/prefab';
export * from './arrange';
export * from './backdrop';
export * from './bars';
export * from './buttons';
export * from './claims';
export * from './items';
export * from './lists';
export * from './look';
export * from './outlook';
export * from './pages';
export * from './panels';
export * from './part';
export * from './rays';
export * from './screens';
export * from './strip';
export * from './text';
export * from './toggles';
