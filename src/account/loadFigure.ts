import { Skin } from '../core/tables/Skin';
import { loadResource } from '../core/zorv';
import { Charactars } from '../hero/Charactars';

/** Loads what the figure of a hero is made of, and its clothes, so that nobody sees it changing. */
export function loadFigure(heroId: number, done: (ok: boolean) => void) {
  Skin.loadJSON(() =>
    loadResource(`texture/skin${heroId}`, 'atlas', 3, () =>
      loadResource(`spines/${Charactars[heroId]!.spine}`, 'skeleton', 10, (source) => done(!!source)),
    ),
  );
}
