import { get } from '../core/texts/LocalizeService';
import { Component, type Label, type Vec } from '../engine';

/** Seconds to read it. */
const SPEECH = 3;
/** How far aside from its tip the middle of the bubble is. */
const TIP = 180;

/** A bubble in which a pet says something about itself. */
export class PetSpeech extends Component {
  text!: Label;

  /** `head` is where the pet ends, in the scene. */
  say(pet: number, head: Vec) {
    const { node, text } = this;
    const { x, y } = node.parent!.toLocal(head);
    text.text = get(`PET_LINE_${pet}`);
    // The tip is near the left edge, or mirrored near the right one.
    const side = x > 0 ? -1 : 1;
    node.setPosition(x + side * TIP, y + 40);
    node.scaleX = text.node.scaleX = side;
    node.active = true;
    this.unschedule(this.hush);
    this.scheduleOnce(this.hush, SPEECH);
  }
  private readonly hush = () => {
    this.node.active = false;
  };
}
