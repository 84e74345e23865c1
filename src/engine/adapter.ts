import { DOMAdapter } from 'pixi.js';
import { host } from '../host/host';

const lacks = (what: string) => () => {
  throw new Error(`the game brings its own ${what}`);
};

/**
 * Stands in for the class of the older drawing contexts, which not every host names. Some have functions of newer ones:
 * the renderer itself adds them.
 */
const olderContext = {
  [Symbol.hasInstance]: (context: object) => !!host.screen?.onlyWebGL1 || !('createVertexArray' in context),
};

/** Gives the renderer what it would otherwise take from the page, since not every host has one. */
export function adaptRenderer() {
  DOMAdapter.set({
    createCanvas: (width = 1, height = 1) => host.createCanvas(width, height),
    getCanvasRenderingContext2D: () => host.createCanvas(1, 1).getContext('2d')!.constructor as never,
    getWebGLRenderingContext: () => olderContext as never,
    getNavigator: () => ({ userAgent: '', gpu: null }),
    getBaseUrl: () => '',
    getFontFaceSet: () => null,
    createImage: lacks('pictures'),
    fetch: lacks('files'),
    parseXML: lacks('texts'),
  });
}
