import { Component, Label } from '../engine';
import { get } from './LocalizeService';

/** Gives the label beside it the text of a key. */
export class LocalizedLabel extends Component {
  private key = '';

  get dataID() {
    return this.key;
  }
  set dataID(key: string) {
    this.key = key;
    const label = this.getComponent(Label);
    if (label) label.text = get(key);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    LocalizedLabel: LocalizedLabel;
  }
}
