import { type ESTree, parseSync, Visitor } from 'rolldown/utils';
import type { Plugin } from 'vite';
import { YOUNGER, YOUNGER_FOR_MINI_GAMES, YOUNGER_STYLES } from './oldest.ts';

const split = (names = '') => names.split(' ');
const owners = Object.keys(YOUNGER);
const has = (owner: string, name: string) => owners.includes(owner) && split(YOUNGER[owner]).includes(name);

/** Names that arrays have had for long: a call of `map` is taken for theirs. */
const isOlder = (name: string) => name in Array.prototype && !has('Array.prototype', name);
const ofThings = owners.filter((owner) => owner.includes('.')).flatMap((owner) => split(YOUNGER[owner]));
const methods = new Set(ofThings.filter((name) => !isOlder(name)));
const forMiniGames = new Set(Object.values(YOUNGER_FOR_MINI_GAMES).flatMap(split));
const styles = new Set(split(YOUNGER_STYLES));
const STYLE_SHEET = new RegExp(`[\\s{;](${[...styles].join('|').replace(/[A-Z]/g, '-$&').toLowerCase()})\\s*:`, 'g');

const nameOf = (key: ESTree.Node) => (key.type === 'Identifier' ? key.name : key.type === 'Literal' ? key.value : null);
const keysOf = (list: ESTree.ObjectExpression) =>
  list.properties.flatMap((entry) => (entry.type === 'Property' && !entry.computed ? String(nameOf(entry.key)) : []));
const isStyle = (node?: ESTree.Node) => node?.type === 'MemberExpression' && nameOf(node.property) === 'style';

type Note = (what: string, place: ESTree.Span, isOwn?: () => boolean) => void;

/** Notes what browsers know and the engines of mini-games do not: see `MINI_GAME_LANGUAGE`. */
function findUnknownToMiniGames(program: ESTree.Program, note: Note, own: ReadonlySet<string>) {
  // Also in a text, of which an expression can be made later.
  const read = (text: string, node: ESTree.Span) => /\\p\{/i.test(text) && note('\\p{…}', node);
  new Visitor({
    ChainExpression: (node) => note('?.', node),
    LogicalExpression: (node) => node.operator === '??' && note('??', node),
    Identifier: (node) => node.name === 'Intl' && note('Intl', node),
    MemberExpression({ property }) {
      const name = String(nameOf(property));
      if (forMiniGames.has(name)) note(name, property, () => own.has(name));
    },
    Literal: (node) => read('regex' in node ? node.regex.pattern : String(node.value), node),
    TemplateElement: (node) => read(node.value.raw, node),
  }).visit(program);
}

/**
 * Finds the functions in a built client that the oldest browser lacks, or the engine of a mini-game. Methods are
 * recognised only by their names, so a name that the client also gives to a method of its own is not reported.
 */
export function findYounger(files: ReadonlyMap<string, string>, isMiniGame = false): string[] {
  const found: { what: string; isOwn?: () => boolean; place: string }[] = [];
  /** The names of the client's own functions, and of those that it adds to the language. */
  const own = new Set<string>();
  const added = new Set<string>();

  for (const [file, code] of files) {
    const place = (at: number) => `${file}: ${code.slice(Math.max(0, at - 40), at + 40).replace(/\s+/g, ' ')}`;
    if (!file.endsWith('.js')) {
      for (const { 1: what = '', index } of code.matchAll(STYLE_SHEET)) found.push({ what, place: place(index) });
      continue;
    }
    const note: Note = (what, { start }, isOwn) => found.push({ what, isOwn, place: place(start) });
    const define = ({ key }: { key: ESTree.Node }) => own.add(String(nameOf(key)));

    const { program } = parseSync(file, code);
    if (isMiniGame) findUnknownToMiniGames(program, note, own);
    new Visitor({
      Property: define,
      MethodDefinition: define,
      Identifier(node) {
        if (has('window', node.name)) note(node.name, node);
      },
      MemberExpression(node) {
        const name = String(nameOf(node.property));
        const owner = String(nameOf(node.object));
        const what = `${owner}.${name}`;
        if (has(owner, name)) note(what, node, () => added.has(what));
        else if (methods.has(name)) note(name, node.property, () => own.has(name));
      },
      CallExpression({ arguments: [to, list] }) {
        if (list?.type !== 'ObjectExpression') return;
        for (const name of keysOf(list)) {
          if (to?.type === 'Identifier') added.add(`${to.name}.${name}`);
          if (isStyle(to) && styles.has(name)) note(`the style ${name}`, list);
        }
      },
      AssignmentExpression({ left, operator, start, end }) {
        if (/[&|?]{2}=/.test(operator)) note(operator, { start, end });
        if (left.type !== 'MemberExpression') return;
        const name = String(nameOf(left.property));
        own.add(name);
        if (isStyle(left.object) && styles.has(name)) note(`the style ${name}`, left);
      },
      PropertyDefinition: (node) => note('a field in a class', node),
      PrivateIdentifier: (node) => note('a private name', node),
      StaticBlock: (node) => note('a static block', node),
      Literal(node) {
        // Chromium 83 knows lookbehind, but older iPhones (before 2023) cannot read a script with it.
        if ('regex' in node && /\(\?<[=!]/.test(node.regex.pattern)) note('a look behind', node);
      },
    }).visit(program);
  }
  return found.filter(({ isOwn }) => !isOwn?.()).map(({ what, place }) => `${what}  in ${place}`);
}

/** Fails the build when the oldest phones could not run the client, or the mini-game. */
export function forOldest(isMiniGame = false): Plugin {
  return {
    name: 'for-oldest',
    enforce: 'post',
    onLog(_level, { code, message }) {
      // The compiler only warns about code that it cannot translate for older browsers.
      if (code === 'TOLERATED_TRANSFORM') this.error(message);
    },
    generateBundle(_options, bundle) {
      const files = Object.values(bundle).flatMap((file): [string, string][] => {
        if (file.type === 'chunk') return [[file.fileName, file.code]];
        return /\.(html|css)$/.test(file.fileName) ? [[file.fileName, String(file.source)]] : [];
      });
      const younger = findYounger(new Map(files), isMiniGame);
      if (younger.length) this.error(`The oldest phones do not know:\n${younger.join('\n')}`);
    },
  };
}
