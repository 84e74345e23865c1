import { call, type NodeData, part, picture, text, track, ui } from '../../resources/kit';
import { Chapters } from './Chapters';
import { placesOn } from './way.parts';

const WIDTH = 1440;
/** The height of the bottom piece, with the first two stages and some land before them. */
const GROUND = 760;
const STAGE = 104;
const CASTLE = 200;
const PIN = 132;

const fills = { Align: { left: 0, right: 0, top: 0, bottom: 0 } } as const;
const frame = (name: string) => ({ $frame: `texture/map#${name}` });

const stage = (x: number, y: number): NodeData => ({
  ...{ x, y, width: STAGE, height: STAGE },
  components: { Sprite: {}, MapNode: { stateFrames: ['lock', 'unlock', 'challenge'].map(frame) } },
});

const castle = (name: string, x: number, y: number): NodeData => ({
  ...{ name, x, y, width: CASTLE, height: CASTLE },
  // The anchor is at its gate, which stands on the way.
  anchor: [0.5, 0.14],
  components: {
    Sprite: {},
    Button: { clicks: [call('onSpecialCastleClick')] },
    MapSpecialNode: {},
  },
  children: [
    picture(ui('ring-on'), { name: 'selected', width: 240, height: 240, y: CASTLE * 0.36, active: false }),
    picture(frame('flag'), { name: 'flag', width: 64, height: 64, x: 12, y: CASTLE * 0.86 }),
    text('', { name: 'level', kind: 'small', y: -24 }),
  ],
});

/** The player's head in a pin that hops over the current stage. */
const hero: NodeData = {
  name: 'hero',
  children: [
    part(picture(frame('pin'), { name: 'pin', width: PIN, height: PIN, anchor: [0.5, 0], y: 16 }), {
      components: {
        Animation: {
          first: 'hop',
          clips: {
            hop: {
              seconds: 1.2,
              loop: true,
              tracks: [track('y', [0, 16, 'inOut'], [0.6, 36, 'inOut'], [1.2, 16])],
            },
          },
        },
      },
      children: [
        {
          name: 'mask',
          ...{ width: PIN * 0.68, height: PIN * 0.68, y: PIN * 0.59 },
          components: { Mask: { shape: 'ellipse' } },
          children: [{ name: 'head', width: PIN * 0.68, height: PIN * 0.68, components: { Sprite: {} } }],
        },
      ],
    }),
  ],
};

/** A chapter's map, by the chapter's number. */
export function chapterMap(number: number): NodeData {
  const chapter = Chapters[number - 1]!;
  const { before, stages, perPage, castles, height } = chapter;
  const places = placesOn(chapter);
  const land = (own: NodeData) => picture(`texture/map_${number}`, { name: 'land', ...own });

  // Two stages stand below the first page, and every so many there is a castle.
  const nodes = () =>
    places.map(({ x, y }, index) => {
      const count = index + 3;
      return count % castles ? stage(x, y) : castle(`castle_${count / castles}`, x, y);
    });
  const page = (index: number): NodeData => ({
    ...{ name: `page${index}`, width: WIDTH, height, anchor: [0.5, 0] },
    children: [
      land({ anchor: [0.5, 0] }),
      picture(`texture/horizon_${number}`, { name: 'horizon', anchor: [0.5, 0], active: false }),
      ...nodes().toReversed(),
    ],
  });
  const bottom: NodeData = {
    ...{ name: 'bottom', width: WIDTH, height: GROUND, anchor: [0.5, 0] },
    children: [
      land({ anchor: [0.5, 1], y: GROUND }),
      ...places
        .slice(-2)
        .toReversed()
        .map(({ x, y }) => stage(x, y - height + GROUND)),
    ],
  };
  return {
    name: `Map${number}`,
    components: {
      ...fills,
      MapChapter: {
        numberOfStage: stages,
        numberOfStageForSinglePageMap: perPage,
        stageStartId: before,
      },
    },
    children: [
      {
        name: 'scrollView',
        components: { ...fills, Mask: { shape: 'box' }, ScrollView: { content: { $node: './content' } } },
        children: [{ name: 'content', width: WIDTH, anchor: [0.5, 0], children: [page(2), page(1), page(0), bottom] }],
      },
      hero,
    ],
  };
}
