import { Component, Label } from '../../engine';
import { get } from '../texts/LocalizeService';
import { write } from '../zorv';

/** Gives the label beside it the text of a key. */
export class LocalizedLabel extends Component {
  private key = '';

  get dataID() {
    return this.key;
  }
  set dataID(key: string) {
    this.key = key;
    write(this.getComponent(Label), get(key));
  }
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    LocalizedLabel: LocalizedLabel;
  }
}
