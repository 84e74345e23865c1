/*
 * Lets the player put up to six spare pieces on the anvil and melts them into the worn piece he
 * came with. The bag comes from User, while places holds what lies at the smith; the counts and
 * bars are worked out from both, so each change to places is followed by redraw. After a change of
 * User, collect comes before redraw, as it renews the entries and drops pieces no longer owned.
 * During a request asking holds all this still, until the answer leads either to refined or to a
 * fresh collect.
 */
import { follow } from '../core/changes';
import { alert } from '../core/popups/AlertDialog';
import { deedDone, isNewcomer } from '../core/room';
import { ClickTime, QualityType } from '../core/tables/Enum';
import { Item } from '../core/tables/Item';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { TapPace } from '../core/views/TapPace';
import { ViewMan, type Views } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import type { TableView } from '../core/widgets/TableView';
import {
  type Animation,
  type Button,
  copyOf,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  type TouchEvent,
} from '../engine';
import { Charactar } from '../hero/Charactar';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { takeToSmith } from './atSmith';
import type { BackpackItemCell } from './BackpackItemCell';
import { BagRow } from './BagRow';
import { melt } from './melt';
import { type BagEntry, isWorn, materialsIn, type Piece } from './pages';
import { Refining } from './Refining';
import { MATERIALS, type Materials, worthOf } from './rules';
import { refiningOf } from './stats';
import { strike } from './strike';
import { propertyLines } from './words';

const COLUMNS = 5;
const LEAST_ROWS = 3;
/** Seconds until the next piece can be refined. */
const REST = 1;

/**
 * The same id can be owned both plain and refined, and these are different pieces with separate
 * counts.
 */
const isSame = (a: Piece, b: Piece) => a.id === b.id && a.refined === b.refined;

/** Melts spare pieces down to refine one that the hero wears. */
export class EquipmentRefiningView extends Screen<Views['EquipmentRefiningView']> {
  root!: { start: Button };
  burst!: Node;
  anvil!: Animation;
  equ!: BackpackItemCell;
  itemName!: Label;
  properties!: RichText;
  material!: BackpackItemCell[];
  exp!: ProgressBar;
  preview!: ProgressBar;
  expValue!: Label;
  preExpValue!: Label;
  /** Shows when the materials are enough for another level. */
  levelUp!: Node;
  content!: TableView;
  list!: BagRow;
  empty!: Node;

  private readonly oneByOne = new OneByOne();
  private readonly pace = new TapPace(ClickTime.EquipmentRefiningView);
  private entries: BagEntry[] = [];
  /** What lies in each place for materials. */
  private places: (Piece | undefined)[] = [];
  /**
   * The piece to be refined. It starts plain or refined as the caller says and turns refined once,
   * never back.
   */
  private target: Piece = { id: 0, refined: false };
  /**
   * True from the sending of a request to its answer. Meanwhile places must stay as they were
   * sent, so taps on pieces and redraws after changes are ignored.
   */
  private asking = false;

  private get bag() {
    const user = UserSystem.share().hostUser();
    return { items: user?.mItems ?? {}, refined: user?.refinedItems ?? {} };
  }
  /** The worn pieces. The refined one counts as such before it has been put on again. */
  private get worn() {
    const pieces = Charactar.main?.componentByName('EquComponent')?.pieces() ?? [];
    return pieces.map((piece) => (piece.id === this.target.id ? this.target : piece));
  }
  private get experience() {
    // A plain piece has no experience yet, whatever the bag says for its id.
    return this.target.refined ? (this.bag.refined[this.target.id] ?? 0) : 0;
  }
  private get placed() {
    // The places with gaps left out, so its indexes are not those of the places.
    return this.places.flatMap((piece) => piece ?? []);
  }
  /** The experience that the placed pieces will add. */
  private get added() {
    return this.placed.reduce((sum, piece) => sum + worthOf(piece, this.bag, Refining.rows), 0);
  }
  private get row() {
    return Refining.rows[this.target.id];
  }

  override onLoad() {
    const { itemId, refined } = this.data;
    this.target = { id: itemId, refined };
    // An empty bag gives no rows, and the hint is seen instead. Otherwise there are at least
    // three: 7 pieces would need two rows and get three, 16 get four.
    this.content.setDelegate(
      () => this.entries.length && Math.max(LEAST_ROWS, Math.ceil(this.entries.length / COLUMNS)),
      () => this.list.node,
      (index, reuse) => this.fillRow(index, reuse),
    );
    this.content.reloadData();
    follow(this, [User], () => {
      // During a request the pieces stay in place until the answer.
      if (this.asking) return;
      this.collect();
      this.redraw();
    });
  }

  // What is shown

  private collect() {
    // After a lost answer the bag shows that it has been refined.
    this.target.refined ||= this.target.id in this.bag.refined;
    // The worn pieces are passed along so that they can be kept out, and the target must already
    // count as refined by then, or it would be offered as its own material.
    this.entries = materialsIn(this.bag, this.worn, Item.rows);
    const { places } = this;
    // Keeps each piece only as far as the bag still covers it. With three equal pieces placed and
    // two owned, same is 1, 2 and 3, so the third place becomes empty. The others stay at their
    // index. An empty place counts 0 against 0 and remains empty.
    this.places = places.map((piece, index) => {
      const same = places.slice(0, index + 1).filter((other) => piece && other && isSame(other, piece)).length;
      const owned = this.entries.find((entry) => piece && isSame(entry, piece))?.nm ?? 0;
      return same <= owned ? piece : undefined;
    });
    this.empty.active = !this.entries.length;
    this.content.refreshAllUsedCell();
  }

  private left(entry: BagEntry) {
    // Pieces at the smith stay in the bag's count until they are melted, so they are taken off
    // here.
    return entry.nm - this.placed.filter((piece) => isSame(piece, entry)).length;
  }

  private fillRow(index: number, reuse: Node | null) {
    // The list node is the pattern for new rows; a reused row is filled again from scratch.
    const row = reuse?.getComponent(BagRow) ?? copyOf(this.list);
    row.node.active = true;
    for (const [column, cell] of row.item.entries()) {
      const entry = this.entries[index * COLUMNS + column];
      const left = entry ? this.left(entry) : 0;
      // The tag is how onItemClick finds the entry: row 1, column 2 has tag 7.
      cell.node.tag = index * COLUMNS + column;
      // An empty cell stays, so that no other piece moves under the finger.
      if (!entry || !left) cell.setItem(0);
      else cell.setItem(entry.id, left, { refined: this.refinedBy(entry) });
    }
    return row.node;
  }
  private refinedBy({ id, refined }: Piece) {
    // Without the check a plain piece would show the experience of a refined one with the same id.
    return refined ? this.bag.refined[id] : 0;
  }

  private redraw() {
    const { target, experience } = this;
    const [level] = refiningOf(this.row, experience);
    this.equ.setItem(target.id, 0, { refined: experience });
    this.itemName.text = `${get(`TID_ITEM_${target.id}`)}${level ? ` +${level}` : ''}`;
    this.properties.text = propertyLines(target.id, experience);
    for (const [index, cell] of this.material.entries()) {
      const piece = this.places[index];
      cell.setItem(piece?.id ?? 0, 0, { refined: piece && this.refinedBy(piece) });
    }
    this.content.refreshAllUsedCell();
    this.showExperience();
  }

  private showExperience() {
    const { row, experience, added } = this;
    const [level, rest] = refiningOf(row, experience);
    // Undefined when the level is the last one or the piece has no row. Both bars are then full,
    // and neither an addition nor a next level is announced.
    const step = row?.upExp[level];
    this.exp.progress = step ? rest / step : 1;
    // The gold bar lies behind the green one, so only the part that the materials add is seen.
    // With no experience, 22 added and a step of 233 it stands at 22 / 233.
    this.preview.progress = step ? (rest + added) / step : 1;
    this.expValue.text = step ? `${rest + added}/${step}` : get('TID_REFINING_12');
    this.preExpValue.text = step && added ? `+${added}` : '';
    this.levelUp.active = !!step && rest + added >= step;
  }

  // What the player does

  onItemClick({ currentTarget }: TouchEvent) {
    const entry = this.entries[currentTarget.tag];
    // An empty cell can be tapped as well: its entry may be missing or have nothing left.
    if (!entry || !this.left(entry) || this.asking) return;
    if (this.placed.length >= MATERIALS) return game.toast?.show('TID_REFINING_5');
    // Plain pieces go in at once; a refined one holds experience, so the player is asked first.
    if (!entry.refined) return this.place(entry);
    const add = () => {
      // The dialog can stay open for a while, so what was checked before it is checked again at
      // the answer.
      if (this.left(entry) && this.placed.length < MATERIALS && !this.asking) this.place(entry);
      return true;
    };
    alert({
      text: 'TID_REFINING_7',
      buttons: [{ text: 'TID_PET_DEC_NO' }, { text: 'TID_PET_DEC_YES', click: add }],
    });
  }

  private place({ id, refined }: Piece) {
    // The first free place, which may be a gap before others. The callers have made sure that
    // there is one, else the index would be -1.
    const index = this.material.findIndex((_, place) => !this.places[place]);
    this.places[index] = { id, refined };
    this.redraw();
    cheer(this.material[index]?.node ?? null);
  }

  onMeterialClick(_: TouchEvent, index: number) {
    // The number counts from 1. An empty place does nothing.
    if (this.asking || !this.places[index - 1]) return;
    this.places[index - 1] = undefined;
    this.redraw();
  }

  onSohaClick() {
    if (this.asking || !this.pace.allows()) return;
    if (this.placed.length >= MATERIALS) game.toast?.show('TID_REFINING_6');
    else this.fill();
    // The tap counts as done whether or not it has found pieces.
    deedDone();
  }

  /** Fills the free places with spare pieces. */
  private fill() {
    const before = this.placed.length;
    for (const entry of this.entries) {
      if (!this.isLeftOver(entry)) continue;
      // Each place call lowers what is left of this entry by one, so the loop ends when the entry
      // or the room is used up. The entries themselves do not change meanwhile.
      while (this.left(entry) && this.placed.length < MATERIALS) this.place(entry);
    }
    if (before === this.placed.length) game.toast?.show('TID_REFINING_13');
  }

  /** Newcomers melt only white pieces, and nobody purple ones. Copies of a plain worn piece are kept too. */
  private isLeftOver(entry: BagEntry) {
    const quality = Item.rows[entry.id]?.quality;
    const melts = isNewcomer() ? quality === QualityType.White : quality !== QualityType.Purple;
    return melts && !entry.refined && !isWorn(entry, this.worn);
  }

  onStartClick() {
    if (!this.pace.allows()) return;
    const { start } = this.root;
    // The rest begins with any press that the pace allows, even one that is refused below for lack
    // of pieces.
    start.interactable = false;
    this.scheduleOnce(() => {
      start.interactable = true;
    }, REST);
    if (!this.placed.length) return game.toast?.show('TID_REFINING_8');
    const [level] = refiningOf(this.row, this.experience);
    // At the last level there is no further step, and the materials would be lost for nothing.
    if (!this.row?.upExp[level]) return game.toast?.show('TID_REFINING_9');
    const { gs, ss } = this.materials();
    this.oneByOne.ask(() => {
      // Set before the request goes out, so a change of User that comes ahead of the answer does
      // not clear the places.
      this.asking = true;
      if (!this.target.refined) takeToSmith(this.target.id);
      strike(this.anvil, 'equipUpgrade');
      return NetProtocol.share().refiningEquipment(gs, ss, this.target.id, (_, reply) => {
        // Released first, also when the view is gone, before any of the paths below redraws.
        this.asking = false;
        if (!this.awake) return;
        tellRefusal(reply);
        if (ok(reply)) return this.refined();
        // After a refusal the bag may have changed while updates were ignored, so it is read again
        // here. Pieces that are still owned stay in their places.
        this.collect();
        this.redraw();
      });
    });
  }

  private materials(): Materials {
    const plain = this.placed.filter(({ refined }) => !refined).map(({ id }) => id);
    // Plain pieces go as counts, refined ones as single ids: 5001, 5001 and 5002 become 5001 with
    // nm 2 and 5002 with nm 1.
    return {
      gs: [...new Set(plain)].map((id) => ({ id, nm: plain.filter((other) => other === id).length })),
      ss: this.placed.filter(({ refined }) => refined).map(({ id }) => id),
    };
  }

  private refined() {
    // Must come before the places are emptied, since the cells lose their pieces with the redraw.
    for (const [index, piece] of this.places.entries()) if (piece) melt(this.material[index]!, this.anvil.node);
    this.places = [];
    // Set before collect, so that the worn pieces and the experience are already those of the
    // refined piece.
    this.target = { ...this.target, refined: true };
    this.collect();
    this.redraw();
    for (const { node } of [this.equ, this.itemName, this.exp]) cheer(node);
    burst(this.burst);
    game.audio?.play('equipUpgradeComplete');
    deedDone();
  }

  onHelpClick() {
    ViewMan.share().pushView('HelpView', { title: 'TID_REFINING_10', text: 'TID_REFINING_11' });
  }
}
