import { Skin } from '../../core/tables/Skin';
import { loadResource } from '../../core/zorv';
import { Component, registerComponents } from '../../engine';
import { newScene } from '../../engine/test/scene';
import { outfit } from '../../equipment/ids';
import { Refining } from '../../equipment/Refining';
import { play } from '../../host/test/play';
import type { HeroRecord } from '../../net/records';
import { hero } from '..';
import type { Charactar } from '../Charactar';
import type { Fighting } from '../CharactarComponent';
import { SpineCreator } from '../SpineCreator';

/** Replaces the combat component, and records its calls. */
export class FakeWrestle extends Component implements Fighting {
  fighter: Charactar | null = null;
  entered = 0;
  attached(fighter: Charactar) {
    this.fighter = fighter;
  }
  detach() {
    this.fighter = null;
  }
  setAutoCastSkill() {}
  deadAction() {
    return false;
  }
  loadProperties() {
    if (this.fighter) this.entered++;
  }
}

/** Loads the resources of figures, and returns an empty scene for them. */
export async function prepareFigures() {
  registerComponents({ ...hero.components, Wrestle: FakeWrestle });
  for (const name of ['men', 'women', 'yemanren']) loadResource(`spines/${name}`, 'skeleton', 1);
  for (const hid of [1, 2]) loadResource(`texture/skin${hid}`, 'atlas', 1);
  Skin.loadJSON();
  Refining.loadJSON();
  SpineCreator.share().destroy();
  const scene = newScene();
  await play();
  return scene;
}

/** A hero's record in the basic things of one style. */
export const record = (more: Partial<HeroRecord> = {}, style = 1): HeroRecord =>
  ({
    ...{
      hid: 1,
      lv: 3,
      exp: 7,
      ft: 0,
      na: '小满',
      cd: 1001,
      has: 1,
      h: 1,
      e: 1,
      m: 1,
      p: 0,
      s: 0,
      t: 0,
      ss: [],
      ts: [],
    },
    ...outfit(style),
    ...more,
  }) as HeroRecord;
