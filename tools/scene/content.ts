/** The same scene for the engine and for the bare renderer: 300 nodes, most of them at rest. */
export const COUNT = { sprites: 200, labels: 60, figures: 12, lists: 2, rows: 13 };
export const ATLAS = 'texture/texture2';
export const FIGURE = 'spines/men';
export const ANIMATION = 'idle';
export const FIGURE_SCALE = 0.3;
/** Every fourth picture turns. */
export const turns = (index: number) => index % 4 === 0;
export const placeOf = (index: number) => ({ x: 60 + (index % 20) * 50, y: 60 + Math.floor(index / 20) * 110 });
export const LIST = { width: 300, height: 600, row: 80 };
export const textOf = (index: number) => `第 ${index} 行`;
