import { Component } from '../engine';
import type { FightResultData } from './FightViewListener';
export class FightWinView extends Component {}
declare module '../core/ViewMan' {
  interface Views {
    FightWinView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightWinView: FightWinView;
  }
}
