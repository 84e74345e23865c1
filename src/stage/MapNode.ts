import { Component, Sprite, type SpriteFrame } from '../engine';
import { CastleSystem } from './CastleSystem';

/** The state of a stage for the player. */
export const State = { Lock: 0, Unlock: 1, Challenges: 2, None: 3 } as const;
export type State = (typeof State)[keyof typeof State];

/** A stage on the world map. */
export class MapNode extends Component {
  /** For a locked, a passed and the current stage. */
  stateFrames: readonly SpriteFrame[] = [];

  private mStageId = 1;
  protected mState: State = State.None;

  /** -1 without a stage. */
  get stageId() {
    return this.mStageId;
  }
  set stageId(stage: number) {
    this.mStageId = stage;
    this.stand(stage);
  }

  get state() {
    return this.mState;
  }
  set state(state: State) {
    this.mState = state;
    this.draw();
  }

  protected stand(stage: number) {
    const current = CastleSystem.share().passStageId() + 1;
    if (stage === -1) this.state = State.None;
    else if (stage === current) this.state = State.Challenges;
    else this.state = stage < current ? State.Unlock : State.Lock;
  }

  protected draw() {
    this.node.active = this.state !== State.None;
    const sprite = this.getComponent(Sprite);
    if (sprite) sprite.frame = this.stateFrames[this.state] ?? null;
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    MapNode: MapNode;
  }
}
