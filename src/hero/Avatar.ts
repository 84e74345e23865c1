import { Skin } from '../core/tables/Skin';
import { Component, loadAsset, loadedAsset, Skeleton, type SkeletonSource, type SpriteAtlas } from '../engine';
import type { EquComponent } from '../equipment/EquComponent';
import { Equs8, Equs9 } from '../equipment/Equs';
import type { Charactar } from './Charactar';
import type { CharactarComponent } from './CharactarComponent';

declare module './CharactarComponent' {
  interface CharactarComponents {
    Avatar: Avatar;
  }
}

const HAIR = 6;
const EYES = 7;
const MOUTH = 8;
const HAT = 3;

/** Which picture each slot of a skeleton shows. */
type Outfit = Map<string, string>;

/** Dresses a hero: hair or hat, what is worn, eyes and mouth. */
export class Avatar extends Component implements CharactarComponent {
  private character: Charactar | null = null;
  private skeleton: Skeleton | null = null;
  /** The last call of `updateDisplay`; pictures that come for an earlier one are ignored. */
  private dressing: object | null = null;
  /** The source whose pictures were replaced. */
  private dressed: SkeletonSource | null = null;
  private outfit: Outfit = new Map();

  attached(character: Charactar, skeleton: Skeleton | null = character.node.getComponent(Skeleton)) {
    this.character = character;
    this.skeleton = skeleton;
    this.updateDisplay();
  }
  detach() {
    this.character = null;
    this.skeleton = null;
    this.dressing = null;
  }

  spine(skeleton?: Skeleton) {
    this.skeleton = skeleton ?? this.skeleton;
    return this.skeleton;
  }

  /** Dresses the figure by its `EquComponent`. */
  updateDisplay() {
    const equipment = this.character?.componentByName('EquComponent');
    const archetype = this.character?.propertyByName('id');
    if (equipment && archetype) this.replaceEquComponent(equipment, this.skeleton, archetype);
  }

  replaceEquComponent(equipment: EquComponent, skeleton: Skeleton | null, archetype: number) {
    if (!skeleton?.source) return;
    // The hair is tucked under only when there is a hat to be seen.
    const hatIsShown = equipment.isHatVisible() && !!Skin.rows[equipment.displayInfoByIndex(HAT)[0]];
    const [hair] = equipment.displayInfoByIndex(HAIR);
    skeleton.wearSkins(`toufa${hair || 1}`, ...(hatIsShown ? ['m4', `tucked${hair || 1}`] : []));
    const dressing = {};
    this.dressing = dressing;
    const outfit = outfitOf(equipment, hatIsShown);
    const path = `texture/skin${archetype}`;
    const atlas = loadedAsset('atlas', path);
    // Loaded clothes are put on in the same frame, so that the figure is not seen without them.
    if (atlas) return this.wear(skeleton, outfit, atlas);
    loadAsset('atlas', path, (error, late) => {
      if (error) console.error(`no clothes from ${path}: ${error.message}`);
      else if (late && skeleton.valid && this.dressing === dressing) this.wear(skeleton, outfit, late);
    });
  }

  private wear(skeleton: Skeleton, outfit: Outfit, atlas: SpriteAtlas) {
    if (this.dressed !== skeleton.source) this.outfit = new Map();
    this.dressed = skeleton.source;
    for (const slot of this.outfit.keys()) if (!outfit.has(slot)) skeleton.replacePicture(slot, slot, null);
    for (const [slot, picture] of outfit) {
      if (this.outfit.get(slot) === picture) continue;
      if (!skeleton.replacePicture(slot, slot, atlas.frame(picture)))
        console.error(`Spine: replaceAttachment Attachment not found: ${slot}`);
    }
    this.outfit = outfit;
  }
}

function outfitOf(equipment: EquComponent, hatIsShown: boolean): Outfit {
  const shown = (index: number) => equipment.displayInfoByIndex(index)[0];
  const worn = [0, 1, 2, 3, 4, 5]
    .filter((index) => index !== HAT || hatIsShown)
    .map((index) => Skin.rows[shown(index)]);
  const outfit: Outfit = new Map();
  for (const row of [...worn, Equs8[shown(EYES) - 1], Equs9[shown(MOUTH) - 1]]) {
    row?.picture?.forEach((picture, i) => {
      outfit.set(row.solt[i]!, picture);
    });
  }
  return outfit;
}
