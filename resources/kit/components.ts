import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { type ESTree, parseSync } from 'rolldown/utils';
import { ROOT } from '../../tools/root';

/** A field of a component that the layout fills: with a node, a component on it, or the parts of a node by name. */
export interface Link {
  /** "Node", the name of a component, or the parts; empty for any other type. */
  is: string | Links;
  /** `Label[]`: the nodes "star1", "star2" and so on are the field `star`, without their number. */
  many: boolean;
  /** `Label | null`: the node may be missing in the layout. */
  optional: boolean;
}
type Links = Readonly<Record<string, Link>>;

/** What layouts need to know of a component, read from its class. */
export interface ComponentFace {
  /** Its own name and those of the classes that it extends. */
  kinds: readonly string[];
  /** The public fields that are declared with "!", since the layout fills them: `title!: Label`. */
  links: Links;
  /** The methods that a tap can call, without those of the engine. */
  methods: readonly string[];
  /** Whether `ComponentTypes` has the properties that layouts can set. */
  isTyped: boolean;
}

const ENGINE = join(ROOT, 'src/engine/');

type Declaration = ESTree.Class | ESTree.TSInterfaceDeclaration | ESTree.TSTypeAliasDeclaration;

const nameOf = (key: { type: string }) =>
  'name' in key ? String(key.name) : 'value' in key ? String(key.value) : undefined;

/** The types that a source file declares. */
class Module {
  private readonly own = new Map<string, Declaration>();
  private readonly imported = new Map<string, string>();

  constructor(
    private readonly file: string,
    private readonly open: (file: string) => Module,
  ) {
    for (const statement of parseSync(file, readFileSync(file, 'utf8')).program.body) {
      if (statement.type === 'ImportDeclaration') this.remember(statement);
      const declared = 'declaration' in statement ? statement.declaration : statement;
      if (declared && 'id' in declared && declared.id && 'name' in declared.id)
        this.own.set(declared.id.name, declared as Declaration);
    }
  }

  private remember({ source, specifiers }: ESTree.ImportDeclaration) {
    const file = `${join(dirname(this.file), source.value)}.ts`;
    if (!source.value.startsWith('.') || !existsSync(file)) return;
    for (const { local } of specifiers) this.imported.set(local.name, file);
  }

  classOf(name: string) {
    const declared = this.own.get(name);
    return declared?.type === 'ClassDeclaration' ? declared : undefined;
  }

  link(type: ESTree.TSType | undefined, optional = false): Link {
    if (type?.type === 'TSUnionType') {
      const [first, ...others] = type.types.filter((one) => one.type !== 'TSNullKeyword');
      if (!others.length) return this.link(first, true);
    }
    if (type?.type === 'TSArrayType') return { ...this.link(type.elementType), many: true, optional };
    if (type?.type === 'TSIntersectionType') {
      const parts = type.types.map((one) => this.link(one).is);
      const isPlain = parts.every((part) => typeof part === 'object');
      return { is: isPlain ? Object.assign({}, ...parts) : '', many: false, optional };
    }
    if (type?.type === 'TSTypeLiteral') return { is: this.links(type.members), many: false, optional };
    const name = type?.type === 'TSTypeReference' ? nameOf(type.typeName) : undefined;
    return { is: (name && this.partsOf(name)) ?? name ?? '', many: false, optional };
  }

  /** The parts that an interface lists, also when it is in another file. */
  private partsOf(name: string): Links | undefined {
    const declared = this.own.get(name);
    const file = declared ? undefined : this.imported.get(name);
    if (file) return this.open(file).partsOf(name);
    if (declared?.type !== 'TSInterfaceDeclaration') return;
    const inherited = declared.extends.map(({ expression }) => this.partsOf(nameOf(expression) ?? ''));
    return Object.assign({}, ...inherited, this.links(declared.body.body));
  }

  private links(members: readonly ESTree.TSSignature[]): Links {
    const links: Record<string, Link> = {};
    for (const member of members) {
      const name = member.type === 'TSPropertySignature' && nameOf(member.key);
      if (name) links[name] = this.link(member.typeAnnotation?.typeAnnotation, member.optional);
    }
    return links;
  }
}

/** Finds the components below some folders. Their sources are parsed, since they cannot run in the build. */
export function readComponents(folders = ['src', 'e2e']) {
  const files = new Map<string, string>();
  const typed = new Set<string>();
  const modules = new Map<string, Module>();
  const faces = new Map<string, ComponentFace | undefined>();
  for (const folder of folders.map((path) => resolve(ROOT, path))) {
    for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
      if (!name.endsWith('.ts') || name.endsWith('.test.ts')) continue;
      const file = join(folder, name);
      const source = readFileSync(file, 'utf8');
      for (const [, found] of source.matchAll(/\bclass (\w+)/g)) files.set(found!, file);
      for (const [entries] of source.matchAll(/interface ComponentTypes {[^}]*/g))
        for (const entry of entries.match(/\w+(?=:)/g) ?? []) typed.add(entry);
    }
  }

  function open(file: string): Module {
    const module = modules.get(file) ?? new Module(file, open);
    modules.set(file, module);
    return module;
  }

  function component(name: string): ComponentFace | undefined {
    if (!faces.has(name)) faces.set(name, read(name));
    return faces.get(name);
  }
  return component;

  function read(name: string): ComponentFace | undefined {
    const file = files.get(name);
    const source = file && open(file).classOf(name);
    if (!source) return;
    const parent = nameOf(source.superClass ?? { type: '' });
    const inherited = parent && parent !== 'Component' ? component(parent) : undefined;
    const links: Record<string, Link> = { ...inherited?.links };
    const methods = [...(inherited?.methods ?? [])];
    const isOwn = !file.startsWith(ENGINE);
    for (const member of source.body.body) {
      const key = 'key' in member && nameOf(member.key);
      if (!key || member.static || ('accessibility' in member && member.accessibility)) continue;
      if (member.type === 'MethodDefinition' && isOwn) methods.push(key);
      else if (member.type === 'PropertyDefinition' && member.definite)
        links[key] = open(file).link(member.typeAnnotation?.typeAnnotation);
    }
    return { kinds: [name, ...(inherited?.kinds ?? [])], links, methods, isTyped: typed.has(name) };
  }
}
