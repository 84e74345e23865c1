import { follow } from '../core/changes';
import { BasicConfig } from '../core/tables/BasicConfig';
import { isSame } from '../core/tables/Id';
import { User_base } from '../core/tables/User_base';
import { isBanned } from '../core/texts/FastScanner';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { cheer } from '../core/widgets/burst';
import type { ListView } from '../core/widgets/ListView';
import type { EditBox, Label, Node, Toggle, TouchEvent } from '../engine';
import type { ChatLine, Said } from '../friends/ChatLine';
import { OneByOne } from '../net/OneByOne';
import type { ChatContent } from '../net/records';
import { reasonFor } from '../net/refusal';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { Chat } from './Chat';
import { chatRules, Mode, TRUMPET } from './rules';

/** Seconds in which the list goes down to the latest line. */
const GLIDE = 0.5;

/** Where the button's word stands, from the middle. */
const ALONE = 0;
const BESIDE_PRICE = -46;

/** What all players say to each other, in three modes. */
export class ChatView extends Popup {
  list!: ListView;
  line!: ChatLine;
  empty!: Node;
  input!: EditBox;
  trumpet!: { node: Node; number: Label };
  send!: { node: Node; text: Label };
  price!: { node: Node; number: Label };

  private readonly chat = Chat.share();
  private readonly rules = chatRules(BasicConfig.share());
  private readonly oneByOne = new OneByOne(false);
  private readonly heights = new Map<ChatContent, number>();
  private mode: Mode = Mode.world;
  /** As last shown; null before that. */
  private trumpets: number | null = null;

  private get user() {
    return UserSystem.share().hostUser()!;
  }
  private get own() {
    return this.user.contentBy(User_base.id);
  }

  override start() {
    follow(this, [User], () => this.showTrumpets());
    follow(this, [Chat], () => this.showLines());
    this.list.stayAtEnd(GLIDE);
    this.chat.clearNewsCount();
  }

  // Lines

  private showLines() {
    const { lines } = this.chat;
    this.empty.active = !lines.length;
    this.list.show(
      lines,
      this.line,
      (line, said, index) => {
        line.node.tag = index;
        line.show(this.saidBy(said));
      },
      (said) => this.heightOf(said),
    );
  }
  private saidBy({ sid, snm, hul, cn, mon }: ChatContent): Said {
    return { isOwn: isSame(sid, this.own), id: sid, name: snm, hul, words: cn, isSpecial: mon === 1 };
  }
  private heightOf(said: ChatContent) {
    const height = this.heights.get(said) ?? this.line.heightOf(said.cn);
    this.heights.set(said, height);
    return height;
  }

  override onLetters() {
    this.heights.clear();
  }

  /** Opens what can be done with somebody beside his head. */
  meet({ currentTarget }: TouchEvent) {
    const { sid = 0 } = this.chat.lines[currentTarget.parent!.parent!.tag] ?? {};
    if (!sid || isSame(sid, this.own) || this.chat.checkBlacklist(sid)) return;
    ViewMan.share().pushView('ChatFunctionsView', { userId: sid, head: currentTarget });
  }

  // Ways to say something

  choose({ node }: Toggle) {
    this.mode = (node.tag + 1) as Mode;
  }

  private get wait() {
    return this.rules.pause(this.mode) - this.chat.silence(this.mode);
  }

  override update() {
    const { wait } = this;
    const trumpets = this.rules.trumpets(this.mode);
    this.send.text.text = get('TID_CHAT_SEND') + (wait > 0 ? `(${Math.floor(wait / 1000)}s)` : '');
    this.price.node.active = trumpets > 0 && wait <= 0;
    this.send.text.node.x = this.price.node.active ? BESIDE_PRICE : ALONE;
    this.price.number.text = String(trumpets);
  }

  private showTrumpets() {
    const held = this.user.numByItem(TRUMPET);
    this.trumpet.number.text = String(held);
    if (this.trumpets !== null && this.trumpets !== held) cheer(this.trumpet.node);
    this.trumpets = held;
  }
  buy() {
    ViewMan.share().pushView('ExchangeView', { id: game.ExchangeType.horn });
  }

  say() {
    const { mode, input } = this;
    const words = input.text;
    this.oneByOne.ask(() => {
      if (!words.trim() || this.wait > 0 || !this.isGrown()) return undefined;
      const canPay = this.canPay();
      if (isBanned(words)) return void game.toast?.show('TID_ERROR_TIPS_45');
      if (!canPay) return undefined;
      let answered = false;
      const call = this.chat.send(words, mode, (code) => {
        answered = true;
        if (code) game.toast?.show(reasonFor(code));
        else if (this.valid) input.text = '';
      });
      call.ended(() => answered || game.toast?.show('TID_NET_ERROR_DESC'));
      return call;
    });
  }

  /** Only plain lines ask for a level; those that cost trumpets do not. */
  private isGrown() {
    const { level } = this.rules;
    if (this.mode !== Mode.world || this.user.contentBy(User_base.castle_level) >= level) return true;
    game.toast?.show(format('TID_CHAT_CASTILE_LIMIT', level));
    return false;
  }
  private canPay() {
    if (this.user.numByItem(TRUMPET) >= this.rules.trumpets(this.mode)) return true;
    game.toast?.show('TID_LACK_TRUMPET');
    this.buy();
    return false;
  }
}
