import type { Canvas } from '../../src/host/minigame/MiniGame';

// What the poorest phones lack of a browser, besides the functions that `forget` removes.

/** The engines on Android have no tables of languages, and refuse expressions that need them. Old ones know no "s". */
const makeExpression = (pattern: string | RegExp, flags = '') => {
  if (/\\p\{/i.test(String(pattern)) || flags.includes('s')) throw new SyntaxError(`${pattern}: Invalid property name`);
  return new RegExp(pattern, flags);
};
export const PoorRegExp = new Proxy(RegExp, {
  apply: (_, __, given: Parameters<typeof makeExpression>) => makeExpression(...given),
  construct: (_, given: Parameters<typeof makeExpression>) => makeExpression(...given),
});

/**
 * Leaves a canvas what it has on the poorest phones: WebGL is for the screen alone, its version 2 draws nothing, and
 * version 1 has no extensions, and so no 32-bit indices either.
 */
export function makePoor(canvas: HTMLCanvasElement, isScreen: boolean) {
  const open = canvas.getContext.bind(canvas) as Canvas['getContext'];
  canvas.getContext = ((kind, options) => {
    if (kind === '2d') return open(kind, options);
    const gl = isScreen && (open(kind, options) as WebGLRenderingContext | null);
    if (!gl) return null;
    if (kind === 'webgl2') return Object.assign(gl, { drawElements() {}, drawArrays() {}, clear() {} });
    const getExtension = gl.getExtension.bind(gl) as (name: string) => unknown;
    const drawElements = gl.drawElements.bind(gl);
    return Object.assign(gl, {
      // Some hosts have one object for both versions.
      createVertexArray() {},
      // The tests take the graphics memory away by it.
      getExtension: (name: string) => (name === 'WEBGL_lose_context' ? getExtension(name) : null),
      drawElements(...what: Parameters<typeof drawElements>) {
        if (what[2] === gl.UNSIGNED_INT) throw new Error('this phone has no 32-bit indices');
        drawElements(...what);
      },
    });
  }) as Canvas['getContext'] as HTMLCanvasElement['getContext'];
  return canvas;
}
