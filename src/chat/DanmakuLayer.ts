import { FightSystem } from '../battle/FightSystem';
import { isSame } from '../core/tables/Id';
import { Component, copyOf, director, type Label, type Node } from '../engine';
import { HomeScene } from '../home/HomeScene';
import { host } from '../host/host';
import type { ChatContent } from '../net/records';
import { playerId } from '../net/UserSystem';
import { Mode } from './rules';

/** So many lines fly at a time; further ones of other players wait. */
const MOST = 10;
const ROWS = 10;
const ROW = 50;
/** After so many milliseconds without a frame the game is in the background, and new lines are dropped. */
const UNSEEN = 2000;
/** Units a second. */
const SLOWEST = 80;
const FASTEST = 110;
/** From here to the window's edge. */
const START = 60;
const EDGE = 100;
/** How far the golden ground reaches beyond the words. */
const MARGIN = 70;

const WHITE = 0xffffff;
const RED = 0xff1400;

interface Comment {
  node: Node;
  text: Label;
  gold: Node;
  pet: Node;
}
interface Flight {
  comment: Comment;
  speed: number;
}

/** Lines of the chat fly over the sky, from right to left. */
export class DanmakuLayer extends Component {
  line!: Comment;

  private flights: Flight[] = [];
  /** When the last frame was drawn. */
  private seen = host.now();
  private waiting: ChatContent[] = [];
  private readonly spare: Comment[] = [];
  private readonly own = playerId();

  /** The player's own line never waits. */
  push(line: ChatContent) {
    if (isSame(line.sid, this.own)) return this.fly(line);
    if (host.now() - this.seen > UNSEEN) return;
    if (this.flights.length >= MOST) this.waiting.push(line);
    else this.fly(line);
  }

  private fly({ cn, mtp, mon }: ChatContent) {
    const comment = this.spare.pop() ?? this.make();
    const { node, text, gold, pet } = comment;
    const isLuxury = mtp === Mode.luxury;
    // Line breaks become spaces.
    text.text = cn.replace(/\s+/g, ' ');
    text.node.color = mon && !isLuxury ? RED : WHITE;
    gold.active = pet.active = isLuxury;
    fit(comment);
    node.setPosition(START, -ROW * (1 + Math.floor(ROWS * host.random())));
    node.active = true;
    this.flights.push({ comment, speed: SLOWEST + (FASTEST - SLOWEST) * host.random() });
  }
  override onLetters() {
    for (const { comment } of this.flights) fit(comment);
  }
  private make() {
    const comment = copyOf(this.line);
    this.node.addChild(comment.node);
    return comment;
  }

  override update(dt: number) {
    this.seen = host.now();
    const isAtHome = HomeScene.share().root()?.parent && !FightSystem.share().activeFight();
    this.node.opacity = isAtHome ? 255 : 0;
    for (const { comment, speed } of this.flights) comment.node.x -= speed * dt;
    this.flights = this.flights.filter(({ comment }) => isInSight(comment) || this.land(comment));
    if (this.waiting.length && this.flights.length < MOST) this.fly(this.waiting.shift()!);
  }

  private land(comment: Comment) {
    comment.node.active = false;
    this.spare.push(comment);
    return false;
  }
}

const fit = ({ gold, text }: Comment) => {
  gold.width = text.node.width + MARGIN;
};

const isInSight = ({ node, text }: Comment) => node.x + text.node.width + MARGIN > -(director.width + EDGE);
