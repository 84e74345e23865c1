import { Component } from '../engine';
import type { FightResultData } from './FightViewListener';
export class FightLoseView extends Component {}
declare module '../core/ViewMan' {
  interface Views {
    FightLoseView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightLoseView: FightLoseView;
  }
}
