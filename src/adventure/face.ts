import { isNewcomer } from '../core/room';
import { iconByQuality } from '../core/tables/DataCenter';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { format, get } from '../core/texts/LocalizeService';
import { shortNumber } from '../core/texts/shortNumber';
import { downFormat } from '../core/texts/TimeFormat';
import { paintButton } from '../core/widgets/paintButton';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import type { Label, Node } from '../engine';
import { Network } from '../net/Network';
import type { AdventureRecord } from '../net/operations/adventure';
import type { AdventurePlace } from './AdventurePlace';
import { AdventureSystem } from './AdventureSystem';
import { type AdventureTaskRow, Companion } from './AdventureTask';
import { durationOf, fieldBy, placesOf, taskBy } from './rules';
import { showCompanion } from './showCompanion';

interface Cell {
  node: Node;
  quality: Node;
  icon: Node;
  num: Label;
}
interface Sign {
  quality: Node;
  icon: Node;
  lv: Label;
}

/** The parts of one field on the adventure page. */
export interface Face {
  node: Node;
  place: AdventurePlace;
  grade: { node: Node; light: Node; particle: Node; task: Sign };
  succ: Node;
  lose: Node;
  refresh: Node;
  name: Label;
  conds: { node: Node; needs: Label; vit: Label; takes: Label };
  gs: { node: Node; cell_: Cell[] };
  items: { node: Node; cell_: Cell[] };
  time: Label;
  glow: Node;
  btn: { node: Node; text: Label; red: Node };
  lock: { node: Node; level: Label };
}

/** What the button says, and how it looks, by state. */
const BUTTONS = [
  ['TID_DISPATCH', 'beside'],
  ['TID_FINISH_NOW', 'buy'],
  ['TID_GET', 'next'],
] as const;
const MOODS = ['idle', 'busy', 'win'] as const;
/** From this grade on a task shines. */
const SHINES = 3;
/** A cell has no room for so many digits. */
const MILLION = 1_000_000;
/** The width for cells, and that of a cell with its gap. */
const [ROOM, STEP] = [284, 90];

/** Stands in for a field that is not open yet: a task of its most frequent kind. */
function later(fid: number) {
  const [kind] = [...(fieldBy(fid)?.tp ?? [])].sort((a, b) => b.ht - a.ht);
  return { aid: 100 * (kind?.id ?? 1), st: 0, gd: 1, na: 0, gs: [], succ: 0 } as const;
}

/** Draws a field as its record says; without one it is still to come. */
export function drawFace(face: Face, fid: number, record?: AdventureRecord) {
  face.lock.node.active = !record;
  face.lock.level.text = format('TID_ADVENTURE_UNLOCK', fieldBy(fid)?.lv ?? 0);
  // A closed field is drawn too.
  const { aid, st, gd, na, gs = [], succ } = record ?? later(fid);
  const task = taskBy(aid);
  const [idle, busy, done] = [!!record && st === 0, !!record && st === 1, !!record && st === 2];
  face.refresh.active = face.conds.node.active = idle;
  face.gs.node.active = busy;
  face.items.node.active = face.glow.active = face.btn.red.active = done;
  face.succ.active = done && succ === 1;
  face.lose.active = done && !succ;
  face.btn.node.active = face.grade.node.active = face.name.node.active = !!record;
  drawButton(face, st);
  if (!busy) face.time.text = '';
  if (!task) return;
  const who = gs.filter(({ tp }) => tp !== Companion.Item);
  face.place.show(task.tp, idle ? [] : who, record ? placesOf(task).length : 0, done && !succ ? 'lose' : MOODS[st]);
  drawTask(face, task, gd, na);
  if (idle) drawConditions(face, task);
  if (busy) {
    for (const [index, cell] of face.gs.cell_.entries()) drawCompanion(cell, gs[index]);
    centre(face.gs.cell_, STEP);
  }
  if (done && record) drawRewards(face, AdventureSystem.share().expected(record));
}

function drawButton({ btn }: Face, st: AdventureRecord['st']) {
  const [words, means] = BUTTONS[st];
  btn.text.text = get(words);
  paintButton(btn.node, means);
}

function drawTask({ grade, name }: Face, { tp, lv, iconIdx }: AdventureTaskRow, gd: number, na: number) {
  name.text = format(`TID_ADVENTURE_TYPE_${tp}`, get(`TID_ADVENTURE_TARGET_${na}`));
  grade.task.lv.text = format('TID_ADVENTURE_LV', lv);
  grade.light.active = grade.particle.active = gd >= SHINES;
  loadSpriteFrameAtlas('texture/adventure', `task_${iconIdx}`, awaitPicture(grade.task.icon));
  loadSpriteFrameAtlas('texture/texture2', iconByQuality(gd), awaitPicture(grade.task.quality));
}

/** "[限]陆行宠物x2", each kind on a line of its own. */
const needsOf = ({ conds }: AdventureTaskRow) =>
  get('TID_ADVENTURE_LIMIT') + conds.map(({ id, nm }) => `${get(`TID_DIS_TYPE_${id}`)}x${nm}`).join('\n');

function drawConditions({ conds }: Face, task: AdventureTaskRow) {
  conds.needs.text = needsOf(task);
  conds.vit.text = `x${task.vit}`;
}

/** How long the task takes, or what is left of it. The first field is quicker for newcomers, so this can change. */
export function drawTime({ time, conds }: Face, { fid, aid, st, ft }: AdventureRecord) {
  const task = taskBy(aid);
  if (st === 0 && task) conds.takes.text = downFormat(durationOf(fid, task, isNewcomer()));
  if (st === 1) time.text = downFormat(Math.max(0, ft - Network.time()));
}

function drawCompanion(cell: Cell, who?: NonNullable<AdventureRecord['gs']>[number]) {
  cell.num.text = '';
  cell.node.tag = who?.tp === Companion.Item ? Number(who.id) : -1;
  cell.node.active = !!who?.id && showCompanion(cell, who);
}

function drawRewards({ items }: Face, rewards: readonly ItemAmount[]) {
  for (const [index, cell] of items.cell_.entries()) {
    const reward = rewards[index];
    cell.node.active = !!reward;
    if (!reward) continue;
    cell.node.tag = reward.id;
    showGain(cell, reward.id);
    cell.num.text = reward.nm < MILLION ? String(reward.nm) : shortNumber(reward.nm);
  }
  // Spread over the whole width, which large numbers need.
  centre(items.cell_, ROOM / rewards.length);
}

/** Centres the cells that are shown. */
function centre(cells: readonly Cell[], step: number) {
  const shown = cells.filter(({ node }) => node.active);
  for (const [index, { node }] of shown.entries()) node.x = (index - (shown.length - 1) / 2) * step;
}

/** A thing or experience for a title (0) in its slot. */
export function showGain(slot: Pick<ItemSlot, 'quality' | 'icon'>, id: number) {
  if (id) return showItem(slot, { id });
  loadSpriteFrameAtlas('texture/adventure', 'title', awaitPicture(slot.icon));
  loadSpriteFrameAtlas('texture/texture2', iconByQuality(3), awaitPicture(slot.quality));
}
