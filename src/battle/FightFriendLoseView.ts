import { Component } from '../engine';
import type { FightResultData } from './FightViewListener';
export class FightFriendLoseView extends Component {}
declare module '../core/ViewMan' {
  interface Views {
    FightFriendLoseView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightFriendLoseView: FightFriendLoseView;
  }
}
