import { Component } from '../engine';
export class FightPauseView extends Component {}
declare module '../core/ViewMan' {
  interface Views {
    FightPauseView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightPauseView: FightPauseView;
  }
}
