import type { NodeData } from '../../src/engine/prefab';
import type { ComponentFace, Link } from './components';
import { SMALLEST_TEXT } from './look';

/** The resources that a layout can name. */
export interface Known {
  /** Is there such a frame ("texture/ui#panel"), single picture, font, skeleton or layout? */
  asset(kind: string, path: string): boolean;
  /** The size at which a picture is shown, when its file has another one. */
  size(frame: string): { width: number; height: number } | undefined;
  component(name: string): ComponentFace | undefined;
  /** The text of a key, or undefined for words that are no key. */
  text(key: string): string | undefined;
}

interface Place {
  node: NodeData;
  parent: Place | null;
}

type Values = Record<string, unknown>;

const ASSETS = { $frame: 'frame', $font: 'font', $prefab: 'prefab', $skeleton: 'skeleton', $sound: 'sound' };

/**
 * Prepares a layout for loading: keys become texts, relative references become paths from the root, and the fields of
 * components get their nodes. Throws at the first thing that does not exist.
 */
export function finishLayout(name: string, source: NodeData, known: Known): NodeData {
  const root = structuredClone(source);
  visit({ node: root, parent: null });
  connect({ node: root, parent: null });
  return root;

  function visit(place: Place) {
    const { node } = place;
    const components = (node.components ?? {}) as Record<string, Values>;
    for (const [component, properties] of Object.entries(components)) {
      const face = known.component(component) ?? fail(place, `there is no component "${component}"`);
      if (!face.isTyped && Object.keys(properties).length)
        fail(place, `enter ${component} in ComponentTypes, or nothing checks what is set here`);
      components[component] = finish(properties, place) as Values;
    }
    takeSize(node, components.Sprite);
    for (const { fontSize, font } of Object.values(components)) {
      if (!font && Number(fontSize) < SMALLEST_TEXT) fail(place, `letters of ${fontSize} are too small to read`);
    }
    if (components.Button && !hasDuty(components.Button) && isOnButton(place))
      fail(place, 'this button does nothing, and keeps fingers from the one below it: let it be a buttonFace');
    const { Label } = components;
    const words = typeof Label?.text === 'string' ? known.text(Label.text) : undefined;
    if (Label && words !== undefined) {
      components.LocalizedLabel ??= { dataID: Label.text };
      Label.text = words;
    }
    const { EditBox } = components;
    if (EditBox) EditBox.placeholder = known.text(String(EditBox.placeholder ?? '')) ?? EditBox.placeholder;
    for (const child of node.children ?? []) visit({ node: child, parent: place });
    if (!node.children?.length) delete node.children;
  }

  /** Sets the size of a node whose picture is stored smaller than it is shown. */
  function takeSize(node: NodeData, sprite: Values | undefined) {
    const frame = (sprite?.frame as { $frame?: string } | undefined)?.$frame;
    const size = sprite?.ownSize && frame ? known.size(frame) : undefined;
    if (sprite && size)
      Object.assign(node, size, { components: { ...node.components, Sprite: { ...sprite, ownSize: false } } });
  }

  function finish(value: unknown, place: Place): unknown {
    if (Array.isArray(value)) return value.map((inner) => finish(inner, place));
    if (!value || typeof value !== 'object') return value;
    const entry = value as Values;
    for (const [key, kind] of Object.entries(ASSETS)) {
      const path = entry[key];
      if (typeof path === 'string' && !known.asset(kind, path)) fail(place, `there is no ${kind} "${path}"`);
    }
    if (entry.component === '') return { ...entry, ...calledBy(String(entry.handler), place) };
    if (typeof entry.$node === 'string') return { ...entry, $node: fromRoot(entry.$node, place) };
    if (typeof entry.$component === 'string') return { ...entry, of: fromRoot(String(entry.of ?? ''), place) };
    return Object.fromEntries(Object.entries(entry).map(([key, inner]) => [key, finish(inner, place)]));
  }

  /** The component at or above a node that has such a method. */
  function calledBy(method: string, place: Place) {
    for (let at: Place | null = place; at; at = at.parent) {
      const component = Object.keys(at.node.components ?? {}).find((other) =>
        known.component(other)?.methods.includes(method),
      );
      if (component) return { target: { $node: pathOf(at, place) }, component };
    }
    return fail(place, `no component here or above has a method "${method}"`);
  }

  /** Gives the fields of all components their nodes. */
  function connect(place: Place) {
    for (const [component, properties] of Object.entries(place.node.components ?? {}) as [string, Values][]) {
      for (const [field, link] of Object.entries(known.component(component)?.links ?? {})) {
        if (!(field in properties)) properties[field] = seek(field, link, place, component);
      }
    }
    for (const child of place.node.children ?? []) connect({ node: child, parent: place });
  }

  /** Finds the value of a field: the nearest node of its name below. */
  function seek(name: string, link: Link, place: Place, component: string): unknown {
    const found = nearest(place, (node) =>
      link.many ? node.name !== name && node.name?.replace(/\d+/, '') === name : node.name === name,
    );
    if (!found.length && link.optional) return null;
    if (!found.length) return fail(place, `${component} asks for a node "${name}${link.many ? '1' : ''}"`);
    if (link.many) return found.sort((a, b) => numberOf(a) - numberOf(b)).map((at) => wanted(link, at, component));
    if (found.length > 1) fail(place, `${component} asks for a node "${name}", and there are ${found.length}`);
    return wanted(link, found[0] as Place, component);
  }

  function wanted({ is }: Link, at: Place, component: string): unknown {
    if (typeof is === 'object') {
      const parts = Object.entries(is).map(([name, link]) => [
        name,
        name === 'node' ? wanted(link, at, component) : seek(name, link, at, component),
      ]);
      return Object.fromEntries(parts);
    }
    if (!is) return fail(at, `${component} does not say by its type what it wants of this`);
    if (is === 'Node') return { $node: pathOf(at, at) };
    const own = Object.keys(at.node.components ?? {}).find((other) => known.component(other)?.kinds.includes(is));
    return own
      ? { $component: own, of: pathOf(at, at) }
      : fail(at, `${component} takes this for a ${is}, which it is not`);
  }

  /** Makes "./bar" and "../tabs", which are relative to the component's node, paths from the root. */
  function fromRoot(path: string, place: Place) {
    let at: Place | null = path.startsWith('.') ? place : { node: root, parent: null };
    const steps = path.startsWith('.') ? path.split('/').slice(path.startsWith('..') ? 0 : 1) : [path];
    for (const step of steps.flatMap((part) => (part === '..' ? [part] : part.split('.')))) {
      if (!step) continue;
      const here: Place = at;
      const child = here.node.children?.find((candidate) => candidate.name === step);
      at = step === '..' ? here.parent : child ? { node: child, parent: here } : null;
      if (!at) return fail(place, `"${path}" leads to no node`);
    }
    return pathOf(at, place);
  }

  function pathOf(target: Place, from: Place) {
    const names: string[] = [];
    for (let place = target; place.parent; place = place.parent) {
      const siblings = place.parent.node.children ?? [];
      const index = siblings.indexOf(place.node);
      place.node.name ||= `node${index}`;
      if (siblings.findIndex(({ name }) => name === place.node.name) !== index) {
        fail(from, `two nodes are called "${place.node.name}", and a reference needs the later one`);
      }
      names.unshift(place.node.name);
    }
    return names.join('.');
  }

  function fail(place: Place, problem: string): never {
    const names: string[] = [];
    for (let at: Place | null = place; at?.parent; at = at.parent) names.unshift(at.node.name || '?');
    const error = new Error(`${name}${names.length ? ` at "${names.join('.')}"` : ''}: ${problem}`);
    // The fault is in the layout, so the stack here would only mislead.
    error.stack = '';
    throw error;
  }
}

/** The matching nodes of the nearest level below that has any. */
function nearest(place: Place, matches: (node: NodeData) => boolean): Place[] {
  let level = [place];
  while (level.length) {
    level = level.flatMap((parent) => (parent.node.children ?? []).map((node) => ({ node, parent })));
    const found = level.filter(({ node }) => matches(node));
    if (found.length) return found;
  }
  return [];
}

const hasDuty = ({ clicks, refusals }: Values) =>
  [clicks, refusals].some((calls) => Array.isArray(calls) && calls.length);

function isOnButton({ parent }: Place): boolean {
  const outer = parent?.node.components?.Button;
  return !!parent && ((!!outer && hasDuty(outer as Values)) || isOnButton(parent));
}

const numberOf = ({ node }: Place) => Number(/\d+/.exec(node.name ?? ''));
