import { Component } from '../engine';
export class FightView extends Component {}
declare module '../core/ViewMan' {
  interface Views {
    FightView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightView: FightView;
  }
}
