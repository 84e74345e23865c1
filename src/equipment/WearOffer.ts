import { follow } from '../core/changes';
import { isLed } from '../core/room';
import { game } from '../core/views/game';
import { cheer } from '../core/widgets/burst';
import { Component, type Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { wouldWear } from './gain';

/** On a thing that the player has just received: when it would make his hero stronger, one tap puts it on. */
export class WearOffer extends Component {
  /** An arrow, as in the bag. */
  better!: Node;
  put!: Node;
  /** Says that he wears it. */
  done!: Node;

  private readonly oneByOne = new OneByOne();
  private follows = false;

  /** A slot may show one thing after the other. */
  offer(id: number) {
    this.node.tag = id;
    if (this.follows) this.draw();
    else follow(this, [User], () => this.draw());
    this.follows = true;
  }

  private draw() {
    const id = this.node.tag;
    const isWorn = !!Charactar.main
      ?.componentByName('EquComponent')
      ?.pieces()
      .some((piece) => piece.id === id);
    const has = !!UserSystem.share().hostUser()?.numByItem(id);
    this.put.active = this.better.active = !isWorn && has && !isLed() && wouldWear(id);
    // What he has worn before is no news.
    this.done.active &&= isWorn;
  }

  wear() {
    this.oneByOne.ask(() =>
      NetProtocol.share().costItem(this.node.tag, 1, (_, reply) => {
        tellRefusal(reply);
        if (!ok(reply) || !this.awake) return;
        this.done.active = true;
        this.draw();
        cheer(this.node);
        game.audio?.play('button_award');
      }),
    );
  }
}
