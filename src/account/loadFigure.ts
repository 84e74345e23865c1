import { Skin } from '../core/tables/Skin';
import { loadResource } from '../core/zorv';
import { Charactars } from '../hero/Charactars';

/** Loads the figure of a hero together with its clothes, so that it does not appear without them. */
export function loadFigure(heroId: number, done: (ok: boolean) => void) {
  Skin.loadJSON(() =>
    loadResource(`texture/skin${heroId}`, 'atlas', 3, () =>
      loadResource(`spines/${Charactars[heroId]!.spine}`, 'skeleton', 10, (source) => done(!!source)),
    ),
  );
}
