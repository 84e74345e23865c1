/*
 * Runs the smith's screen: the tab selects a kind of recipe, the list selects one recipe, and the
 * forge button sends its drawing number to the server. `showKind` rebuilds the list and picks its
 * first recipe, while `redraw` shows the current choice against what the player owns. From the
 * request until `rest`, the `working` flag holds back redraws and new choices, so that the anvil
 * keeps what the animation shows. The answer names the piece that was made, and a delayed step
 * then presents it.
 */
import { follow } from '../core/changes';
import { deedDone } from '../core/room';
import { FastEntryType } from '../core/tables/Enum';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import type { TableView } from '../core/widgets/TableView';
import { type Animation, Component, copyOf, type Label, type Node, type Toggle, type TouchEvent } from '../engine';
import { host } from '../host/host';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import type { BackpackItemCell, CellState } from './BackpackItemCell';
import { Make, type Recipe } from './Make';
import { melt } from './melt';
import { lacking, recipesFor } from './rules';
import { strike } from './strike';

/**
 * Has to equal the number of places in a `RecipeRow`. Row 1, column 2 shows recipe 1 * 5 + 2 = 7;
 * with another count, rows would repeat or skip recipes.
 */
const COLUMNS = 5;
/** Milliseconds from the answer until the result is shown. */
const WORK = 1300;
const ENOUGH = 0xffffff;
const SHORT = 0xff8a7a;

/** A thing with its name. */
interface Named {
  node: Node;
  cell: BackpackItemCell;
  words: Label;
}
interface Input extends Named {
  amount: Label;
}
/**
 * Item 0 stands for an empty place and gets no name, since there is no text to look up for it.
 */
function fill({ cell, words }: Named, item: number, state?: CellState) {
  cell.setItem(item, 0, state);
  words.text = item ? get(`TID_ITEM_${item}`) : '';
}

/** A row of what the smith knows to make. */
export class RecipeRow extends Component {
  item!: Named[];
}

/** The smith makes equipment from drawings, and better lunch boxes from plain ones. */
export class ForgeView extends Screen {
  burst!: Node;
  anvil!: Animation;
  /** The materials. */
  item_!: Input[];
  made!: BackpackItemCell;
  unKnowImg!: Node;
  button2!: Node;
  /** The possible results. */
  result!: Named[];
  work!: { node: Node; words: Label };
  /** Tells where drawings come from. */
  equLab!: Node;
  lab!: Node;
  content!: TableView;
  list!: RecipeRow;

  private readonly oneByOne = new OneByOne();
  private kind: Recipe['itemType'] = 1;
  private recipes: readonly Recipe[] = [];
  private chosen: Recipe | undefined;
  /**
   * Set when the request goes out and cleared by `rest`. Tabs, recipes and the forge button do
   * nothing in between, so the choice on show stays the one being made.
   */
  private working = false;

  /**
   * Read afresh at each use, so counts follow the current user. Without a user it is empty and
   * every amount counts as 0.
   */
  private get owned() {
    return UserSystem.share().hostUser()?.mItems ?? {};
  }

  override onLoad() {
    this.content.setDelegate(
      () => Math.ceil(this.recipes.length / COLUMNS),
      () => this.list.node,
      (index, reuse) => this.fillRow(index, reuse),
    );
    this.showKind();
    // A change of the user during the work must not redraw, because `redraw` puts the question
    // mark back on the anvil. `rest` catches up with the new amounts afterwards.
    follow(this, [User], () => this.working || this.redraw());
  }

  // What is shown

  private showKind() {
    // A missing level or one of 0 counts as 1.
    const level = UserSystem.share().hostUser()?.contentBy(game.User_base.castle_level) || 1;
    this.recipes = recipesFor(this.kind, level);
    this.chosen = this.recipes[0];
    this.equLab.active = this.kind === 1;
    this.lab.active = !this.chosen;
    this.content.reloadData();
    this.redraw();
  }

  private redraw() {
    const { chosen, owned } = this;
    for (const [index, place] of this.item_.entries()) {
      const input = chosen?.items[index];
      place.node.active = !!input;
      if (!input) continue;
      const has = owned[input.id] ?? 0;
      fill(place, input.id);
      place.amount.text = `${has}/${input.nm}`;
      // Having exactly the needed amount is enough: 1000/1000 is white, 999/1000 is reddish.
      place.amount.node.color = has >= input.nm ? ENOUGH : SHORT;
    }
    this.work.node.active = !!chosen;
    this.work.words.text = chosen ? get(`TID_ITEM_${chosen.draw}`) : '';
    this.made.node.active = this.button2.active = !!chosen;
    this.showMade(0);
    // A lunch box has one result, so the shift is floor((5 - 1) / 2) = 2 and the third place takes
    // `gid[0]`. The other places find nothing and are hidden. Equipment has five results and a
    // shift of 0.
    const { length = 0 } = chosen?.gid ?? [];
    for (const [index, place] of this.result.entries()) {
      // Fewer results are centred.
      const id = chosen?.gid[index - Math.floor((this.result.length - length) / 2)] ?? 0;
      place.node.active = !!id;
      fill(place, id);
    }
    this.content.refreshAllUsedCell();
  }

  /** 0 shows the sign for an unknown result. */
  private showMade(item: number) {
    this.made.setItem(item);
    this.unKnowImg.active = !item;
  }

  private fillRow(index: number, reuse: Node | null) {
    const row = reuse?.getComponent(RecipeRow) ?? copyOf(this.list);
    row.node.active = true;
    for (const [column, place] of row.item.entries()) {
      const recipe = this.recipes[index * COLUMNS + column];
      // The tag carries the recipe's key in `Make` to `onItemClick`. It is set before the early
      // exit because a reused row may still hold the tag of another recipe.
      place.cell.node.tag = recipe?.draw ?? 0;
      place.node.active = !!recipe;
      if (!recipe) continue;
      // Compared by identity, so the recipes in the list must be the very objects that `Make`
      // holds, not copies.
      fill(place, recipe.draw, { selected: recipe === this.chosen });
      place.cell.num.text = `X${this.owned[recipe.draw] ?? 0}`;
    }
    return row.node;
  }

  // What the player does

  onToggleClick({ node }: Toggle) {
    const kind = node.tag === 2 ? 2 : 1;
    if (kind === this.kind || this.working) return;
    this.kind = kind;
    this.showKind();
  }

  onItemClick({ currentTarget }: TouchEvent) {
    if (this.working) return;
    this.chosen = Make.get(currentTarget.tag) ?? this.chosen;
    this.redraw();
  }

  explain({ currentTarget }: TouchEvent) {
    const { itemId = 0 } = currentTarget.getComponent<BackpackItemCell>('BackpackItemCell') ?? {};
    if (itemId) ViewMan.share().showTipsView(itemId, currentTarget);
  }

  help() {
    ViewMan.share().pushView('HelpView', { title: 'TID_FORGE_DESC', text: 'TID_FORGE_TEXT' });
  }

  forge() {
    const { chosen } = this;
    if (!chosen || this.working) return;
    const short = lacking(chosen, this.owned);
    if (short) return this.sayWhere(short);
    this.oneByOne.ask(() => {
      this.working = true;
      this.showMade(chosen.gid[0]!);
      strike(this.anvil, 'forge_ok');
      return NetProtocol.share().forgeItem(chosen.draw, (_, reply) => {
        tellRefusal(reply);
        if (ok(reply)) this.show(reply.gid);
        else this.rest();
      });
    });
  }

  private sayWhere(short: 'drawing' | 'material') {
    const { forgeDrawing, forgeMaterial } = FastEntryType;
    if (this.kind === 1) {
      ViewMan.share().pushView('FastEntryView', { id: short === 'drawing' ? forgeDrawing : forgeMaterial });
    }
    game.toast?.show(short === 'drawing' ? 'TID_FORGE_MISS_01' : 'TID_ITEM_MISS');
  }

  /** Shows the result, also when the player has left the smith meanwhile. */
  private show(made: number) {
    if (this.awake) {
      for (const { node, cell } of this.item_) if (node.active) melt(cell, this.anvil.node);
      strike(this.anvil, 'forge_ok');
    }
    // Remembered so that the result is dropped if another user has taken over by the time the
    // delay ends.
    const user = UserSystem.share().hostUser();
    host.after(WORK, () => {
      if (user !== UserSystem.share().hostUser()) return;
      if (this.awake) burst(this.burst);
      game.audio?.play('forge_show');
      ViewMan.share().pushView('RewardItemView', { items: [{ id: made, nm: 1 }] });
      this.rest();
      deedDone();
    });
  }

  /**
   * Ends the work after a refusal as well as after a success. The flag is cleared before the check
   * for `awake`, so that it is also reset when the screen is not showing.
   */
  private rest() {
    this.working = false;
    if (!this.awake) return;
    this.redraw();
    for (const { node } of this.item_) cheer(node);
  }
}
