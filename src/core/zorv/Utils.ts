import { type AssetType, backOut, director, loadAsset, type Node, runAction, scaleTo } from '../../engine';
import { AudioSystem } from '../device/AudioSystem';
import { service } from '../service';
import { awaitPicture } from '.';
import { atlasOf } from './atlasOf';

/** Pictures by name, numbers as texts, and other small help for the screens. */
export class Utils {
  static readonly share = service(() => {
    // So that the player's volumes hold before the first sound.
    AudioSystem.share();
    return new Utils();
  });

  /** Shows a picture by its name alone; "texture/none" when there is none. */
  changeTextureByImage(node: Node | null, name: string) {
    if (!node || !name) return;
    const show = awaitPicture(node);
    const missing = () => loadAsset('frame', 'texture/none', (_, frame) => show(frame));
    if (name.includes('texture')) {
      loadAsset('frame', name, (error, frame) => {
        if (!error) return show(frame);
        console.error(`utils, loadRes : ${name}, ${error}`);
        missing();
      });
      return;
    }
    const atlasPath = atlasOf(name);
    loadAsset('atlas', atlasPath, (error, atlas) => {
      if (!error) return show(atlas?.frame(name) ?? null);
      console.error(`utils, loadRes from plist: ${atlasPath}: ${error}`);
      missing();
    });
  }

  /** From ten million on in thousands ("98765K"), below with at most four decimals, or with none. */
  formatnumberthousands(value: number, whole = false) {
    if (value >= 1e7) return `${Math.floor(value / 1000)}K`;
    return String(whole ? Math.trunc(value) : Number(value.toFixed(4)));
  }

  /** "7,654,321" or "4,321.50"; what is negative stands in parentheses. */
  numberUnitConverter(value: number, decimals = 0) {
    const size = Math.abs(value);
    const text = String(decimals > 0 ? Number(size.toFixed(decimals)) : size);
    if (!/^[\d.]+$/.test(text)) return '0.00';
    const [whole = '', fraction = ''] = text.split('.');
    const cents = `${fraction}00`.slice(0, 2);
    const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
    const shown = decimals === 0 && cents === '00' ? grouped : `${grouped}.${cents}`;
    return value < 0 ? `(${shown})` : shown;
  }

  fixedFloat(value: number, digits = 3) {
    return Number(value.toFixed(digits || 3));
  }

  /** Makes a background as large as the window, whatever it loses at two edges. */
  scaleImageByFitWindow(node: Node) {
    node.scale = Math.max(director.width / node.width, director.height / node.height);
  }

  /** Lets a popup grow from nothing, a little too far and back. */
  addOpenAction(node: Node) {
    node.scale = 0;
    runAction(node, scaleTo(1, 1, 1, backOut));
  }

  /** Loads everything at once, and up to twice more what did not come; `done` follows in any case. */
  async loaderHelper(list: readonly { url: string; type: AssetType }[], done: () => void) {
    const load = ({ url, type }: (typeof list)[number]) =>
      new Promise<boolean>((resolve) => loadAsset(type, url, (error) => resolve(!error)));
    let missing = list;
    let calls = 0;
    for (let pass = 0; pass < 3 && missing.length; pass++) {
      const loaded = await Promise.all(missing.map(load));
      calls += loaded.length;
      missing = missing.filter((_, index) => !loaded[index]);
    }
    console.log(`call count: ${calls}`);
    done();
  }
}
