import { closeView } from '../core/views/closeView';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { TableView } from '../core/widgets/TableView';
import { setActive, setText } from '../core/zorv';
import { Component, cloneNode, type Node, type Toggle, type TouchEvent } from '../engine';
import { lightLamp } from './lamps';
import { bySort, isOffered, type ServerPart, ServerSystem } from './ServerSystem';

/** The player chooses a zone: a recommended one, one with an own hero, or any, page by page. */
export class ServiceSelect extends Component {
  /** Zones on a page. */
  optionContentNumber = 10;
  /** The tabs: "recommend", "mine" and the first page. */
  mark!: Node;
  content!: TableView;
  template!: Node;
  /** Shown in place of an empty list. */
  empty!: Node;
  private parts: readonly ServerPart[] = [];

  override start() {
    this.content.setDelegate(
      () => this.parts.length,
      () => this.template,
      (index) => this.updateCell(this.parts[index]!),
    );
    this.addPages();
    this.show('recommend');
  }

  /** One tab for each page. */
  private addPages() {
    const { mark, optionContentNumber: length } = this;
    const first = mark.children[2]!;
    const pages = Math.ceil(ServerSystem.share().mServers.length / length);
    first.active = pages > 0;
    for (let page = 0; page < pages; page++) {
      const tab = page ? mark.addChild(cloneNode(first)) : first;
      tab.name = String(page);
      setText(tab, 'text', `${page * length + 1}-${(page + 1) * length}区`);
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

  /** Where zones are left out, the next ones move up. */
  private page(page: number) {
    const { mServers } = ServerSystem.share();
    const rest = mServers.slice(page * this.optionContentNumber);
    return rest.filter(isOffered).slice(0, Math.min(this.optionContentNumber, rest.length));
  }

  private updateCell(part: ServerPart) {
    const cell = cloneNode(this.template);
    cell.name = `cell${part.id}`;
    cell.tag = part.id;
    cell.active = true;
    lightLamp(cell.child('state'), part);
    setText(cell, 'number', part.na2);
    setText(cell, 'name', part.na);
    setActive(cell, 'created', ServerSystem.share().mIds.includes(part.id));
    return cell;
  }

  onSelectService({ currentTarget }: TouchEvent) {
    const part = this.parts.find(({ id }) => id === currentTarget.tag);
    if (!part) return;
    ServerSystem.share().setCurrentPart(part);
    ViewMan.share().responseEvent({ type: game.evts.SERVICE_SELECT });
    this.onQuitClick();
  }

  onQuitClick() {
    closeView(this);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    ServiceSelect: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    ServiceSelect: ServiceSelect;
  }
}
