import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { TableView } from '../core/widgets/TableView';
import { copyOf, type Label, type Node, type Toggle, type TouchEvent } from '../engine';
import type { ServerPart } from '../net/operations/account';
import { lightLamp } from './lamps';
import { bySort, isOffered, ServerSystem } from './ServerSystem';

interface Tab {
  node: Node;
  text: Label;
}

/** One zone. */
interface Cell {
  node: Node;
  /** Its lamps. */
  state: Node;
  name: Label;
  number: Label;
  /** The player has a hero there. */
  created: Node;
}

/** The player chooses a zone: a recommended one, one with an own hero, or any, page by page. */
export class ServiceSelect extends Screen {
  /** Zones on a page. */
  optionContentNumber = 10;
  /** The tabs; "0" is the first page, and is copied for the others. */
  mark!: { node: Node; recommend: Tab; mine: Tab; 0: Tab };
  content!: TableView;
  template!: Cell;
  /** Shown in place of an empty list. */
  empty!: Node;
  private parts: readonly ServerPart[] = [];

  override start() {
    this.content.setDelegate(
      () => this.parts.length,
      () => this.template.node,
      (index) => this.updateCell(this.parts[index]!),
    );
    this.addPages();
    this.show('recommend');
  }

  /** One tab for each page. */
  private addPages() {
    const { mark, optionContentNumber: length } = this;
    const pages = Math.ceil(ServerSystem.share().mServers.length / length);
    mark[0].node.active = pages > 0;
    for (let page = 0; page < pages; page++) {
      const { node, text } = page ? copyOf(mark[0]) : mark[0];
      if (page) mark.node.addChild(node);
      node.name = String(page);
      text.text = `${page * length + 1}-${(page + 1) * length}区`;
    }
  }

  onToggleClick({ node }: Toggle) {
    this.show(node.name);
  }

  private show(tab: string) {
    const { mServers, mIds } = ServerSystem.share();
    const offered = mServers.filter(isOffered);
    if (tab === 'recommend') this.parts = offered.filter(({ boom }) => boom);
    else if (tab === 'mine') this.parts = offered.filter(({ id }) => mIds.includes(id));
    else this.parts = this.page(Number(tab));
    this.parts = [...this.parts].sort(bySort);
    this.empty.active = !this.parts.length;
    this.content.reloadData();
  }

  /** The zones of a page; later ones fill the places of closed ones. */
  private page(page: number) {
    const { optionContentNumber: length } = this;
    const rest = ServerSystem.share().mServers.slice(page * length);
    return rest.filter(isOffered).slice(0, length);
  }

  private updateCell(part: ServerPart) {
    const { node, state, name, number, created } = copyOf(this.template);
    node.name = `cell${part.id}`;
    node.tag = part.id;
    node.active = true;
    lightLamp(state, part);
    name.text = part.na;
    number.text = part.na2;
    created.active = ServerSystem.share().mIds.includes(part.id);
    return node;
  }

  onSelectService({ currentTarget }: TouchEvent) {
    const part = this.parts.find(({ id }) => id === currentTarget.tag);
    if (!part) return;
    ServerSystem.share().setCurrentPart(part);
    ViewMan.share().responseEvent({ type: game.evts.SERVICE_SELECT });
    this.close();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    ServiceSelect: undefined;
  }
}
