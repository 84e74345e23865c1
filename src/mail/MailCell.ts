import { iconByActiveId } from '../core/tables/DataCenter';
import { ItemId } from '../core/tables/ItemId';
import { fillPlaces, MARK } from '../core/texts/fillPlaces';
import { format, get } from '../core/texts/LocalizeService';
import { getFormatMS, getHMS } from '../core/texts/TimeFormat';
import { cellsFor } from '../core/widgets/cells';
import type { RewardSlot } from '../core/widgets/RewardSlot';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Component, type Label, type Node } from '../engine';
import { Network } from '../net/Network';
import type { BountyEntry } from '../net/operations/raid';
import type { MailRecord } from '../net/records';
import { BOUNTY } from '../raid/rules';
import { Message } from './Message';
import { MessageSystem } from './MessageSystem';
import type { MailRow } from './mailRows';
import { GAP, ICONS, LEAST, TEXT, TIME, TWO_BUTTONS } from './mailSize';
import { ATTACK_MAIL, attachmentsOf, Claim, PLATFORM_GIFT } from './rules';

/** "3天前", "刚刚". */
function ageText(milliseconds: number) {
  const [hours, minutes] = getHMS(milliseconds / 1000);
  if (hours > 23) return format('TID_TIME_BEFORE_1', Math.floor(hours / 24));
  if (hours > 0) return format('TID_TIME_BEFORE_2', hours);
  return minutes > 0 ? format('TID_TIME_BEFORE_3', minutes) : get('TID_TIME_BEFORE_4');
}

function bountyText({ ona, pt }: BountyEntry) {
  const left = pt > 0 ? format('TID_WANTED_TIME', getFormatMS(pt - Network.time())) : '';
  return fillPlaces(get(`TID_MESSAGE_CONTENT_${ATTACK_MAIL}`), MARK.mail, [ona, 0]) + left;
}

/** The numbers of gems and cards that a platform's gift brings; it does not list them as items. */
export const platformGift = ({ tp, rw, cl }: MailRecord) =>
  tp === PLATFORM_GIFT && cl === Claim.waits ? (rw as [gems?: number, cards?: number]) : [];

/** How many different things wait in it. */
const countOf = (mail: MailRecord) => attachmentsOf(mail).length + platformGift(mail).filter((nm) => nm).length;

/** A mail with all that comes with it, or somebody on whom a bounty can be set. */
export class MailCell extends Component {
  head!: Node;
  text!: Label;
  time!: Label;
  btn!: { node: Node; wantedText: Label };
  revenge!: Node;
  complete!: Label;
  icons!: { node: Node; icon: RewardSlot[] };

  private shown: MailRow | null = null;

  show(row: MailRow) {
    const { mail, bounty } = row;
    const { btn, revenge } = this;
    this.shown = row;
    const { icon } = Message[mail?.tp ?? ATTACK_MAIL] ?? Message[ATTACK_MAIL]!;
    loadSpriteFrameAtlas('texture/icon', icon, awaitPicture(this.head));
    btn.wantedText.text = get(mail ? 'TID_GET' : 'TID_WANTED');
    btn.node.active = mail ? countOf(mail) > 0 : !bounty.st;
    revenge.active = !!row.canRevenge;
    this.complete.text = bounty?.st ? this.progressOf(bounty) : '';
    if (mail) this.showIcons(mail);
    this.icons.node.active = !!mail && countOf(mail) > 0;
    this.arrange(row);
  }

  private progressOf({ nm }: BountyEntry) {
    return nm > 0 ? `${get('TID_COMPLETED')}${nm}/${BOUNTY.raids}` : '';
  }

  private showIcons(mail: MailRecord) {
    const items = attachmentsOf(mail);
    const [gems = 0, cards = 0] = platformGift(mail);
    const shown = gems ? [{ id: ItemId.Gem, nm: gems }] : items;
    const slots = cellsFor(this.icons.icon, countOf(mail), 'icon');
    for (const [index, item] of shown.entries()) slots[index]!.show(item);
    if (cards) this.showCard(slots.at(-1)!, cards);
  }
  private showCard(slot: RewardSlot, nm: number) {
    slot.show({ id: 0, nm });
    loadSpriteFrameAtlas('texture/activity', iconByActiveId(2), awaitPicture(slot.icon));
    slot.words.text = get('TID_RECHARGE_WEIXIN_MONTH');
  }

  private wordsOf({ mail, bounty }: MailRow) {
    return mail ? MessageSystem.share().contentOfMessage(mail) : bountyText(bounty);
  }

  /** The height of a row's cell. */
  heightOf(row: MailRow) {
    this.text.text = this.wordsOf(row);
    const words = Math.max(row.canRevenge ? TWO_BUTTONS : LEAST, TEXT.y + this.text.node.height + TIME + GAP);
    const lines = row.mail ? Math.ceil(countOf(row.mail) / ICONS.inLine) : 0;
    // The gap below the last line of icons leaves room for names that take two lines.
    return words + lines * (ICONS.height + ICONS.gap) + (lines && GAP);
  }

  private arrange(row: MailRow) {
    const height = this.heightOf(row);
    const words = TEXT.y + this.text.node.height;
    this.node.height = height;
    this.time.node.y = -(words + TIME / 2);
    this.icons.node.y = -Math.max(LEAST, words + TIME + GAP);
    const middle = -(row.canRevenge ? TWO_BUTTONS : LEAST) / 2;
    const apart = row.canRevenge ? TWO_BUTTONS / 4 - 4 : 0;
    this.btn.node.y = this.complete.node.y = middle - apart;
    this.revenge.y = middle + apart;
  }

  /** Tells the row's age, and counts down the time of a bounty. */
  override update() {
    const { mail, bounty } = this.shown ?? {};
    const { ct = 0 } = mail ?? bounty ?? {};
    this.time.text = ageText(Network.time() - ct);
    if (bounty?.pt) this.text.text = bountyText(bounty);
  }
}
