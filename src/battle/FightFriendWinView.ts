import { Component } from '../engine';
import type { FightResultData } from './FightViewListener';
export class FightFriendWinView extends Component {}
declare module '../core/ViewMan' {
  interface Views {
    FightFriendWinView: FightResultData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    FightFriendWinView: FightFriendWinView;
  }
}
