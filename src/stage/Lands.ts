/** Pixels of a design unit in the pictures of things that stand in a land. */
export const DENSITY = 0.6;

/** The width of the pictures of lands. Their sides fit together. */
export const STRIP = 1080;

/** The picture of a meadow: its height, how far below its upper edge the hills are, and how far they rise and fall. */
export const HILLS = { height: 220, top: 62, rise: 44 };

/** The height of the hills, from -1 to 1, at a share of the strip's width. */
export function crest(share: number) {
  const turn = 2 * Math.PI * share;
  return 0.7 * Math.sin(2 * turn) + 0.3 * Math.sin(3 * turn);
}

/** The colours of a land, from far to near: the hills on the horizon, those beside the road, and the road. */
interface Palette {
  far: number;
  beside: number;
  road: number;
  /** No grass grows there. */
  bare?: true;
  /** A lake replaces the hills on the horizon. */
  lake?: true;
}

/** The look of a stretch of the road. Things are pictures in the atlas of its chapter, and pass by in this order. */
export interface Land extends Palette {
  /** The things on the hills of the horizon. */
  horizon: string;
  /** The things beside the road. */
  sights: string;
  /** The things at both edges of the road. */
  verge: string;
  /** The particles in the air. */
  air?: Air;
}
export type Air = 'seeds' | 'petals' | 'leaves' | 'fireflies' | 'sand' | 'snow' | 'ash' | 'embers' | 'rain';

const land = (palette: Palette, horizon: string, sights: string, verge: string, air?: Air): Land => ({
  ...palette,
  horizon,
  sights,
  verge,
  ...(air && { air }),
});

const spring = { far: 0xc9ebac, beside: 0x9bd770, road: 0xecc98c };
const harvest = { far: 0xf6e59a, beside: 0xefcb5c, road: 0xe0b276 };
const fresh = { far: 0xd9f2b0, beside: 0xb9e37a, road: 0xf0d8a4 };
const honey = { far: 0xf3e7a4, beside: 0xcfdd68, road: 0xf0c682 };
const lush = { far: 0xa9e2b0, beside: 0x70cc7c, road: 0xe2c996 };
const orchard = { far: 0xdcea9c, beside: 0xa6d668, road: 0xe6bc84 };
const golden = { far: 0xf6df8a, beside: 0xe9bf52, road: 0xdcae74 };
const dusk = { far: 0x9dc0cc, beside: 0x68a898, road: 0xc4b49c };
const shore: Palette = { lake: true, far: 0x84d0ee, beside: 0xa8dc90, road: 0xf8e6b8 };
const brook = { far: 0xbfe6c0, beside: 0x96d694, road: 0xd8d4c6 };
const heath = { far: 0xdcd8f6, beside: 0xbcaee8, road: 0xe8d0b2 };
const dew = { far: 0xd8f3ec, beside: 0xaee4cc, road: 0xf0e2ce };
const autumn = { far: 0xf8d694, beside: 0xecb05e, road: 0xdcae7e };
const emerald = { far: 0xa4e4c8, beside: 0x5cc294, road: 0xe0dabe };

const bare = { bare: true } as const;
const sand = { ...bare, far: 0xfbe0a8, beside: 0xf3ca7c, road: 0xfbdfa0 };
const mirage = { ...bare, far: 0xfbe6d0, beside: 0xf6d3a6, road: 0xfdebc6 };
const red = { ...bare, far: 0xf0a07a, beside: 0xdf7650, road: 0xf2a878 };
const scrub = { far: 0xe6dc9a, beside: 0xcfc670, road: 0xf3d696 };
const oasis = { far: 0xd5e4a0, beside: 0xaed07a, road: 0xf8dfa4 };
const rock = { ...bare, far: 0xecc8a4, beside: 0xd9a278, road: 0xeac49a };
const sunset = { ...bare, far: 0xf7bd80, beside: 0xeca05c, road: 0xf6c88c };
const glory = { ...bare, far: 0xffe48c, beside: 0xffd05a, road: 0xffe6a0 };

const snow = { ...bare, far: 0xe4f0f8, beside: 0xf4fafd, road: 0xdae8f4 };
const ice = { ...bare, far: 0xc0e4f6, beside: 0xd8f0fb, road: 0xc6e0f0 };
const rose = { ...bare, far: 0xf3e0ee, beside: 0xfbf0f6, road: 0xe8dce8 };
const polar = { ...bare, far: 0x8fb0d4, beside: 0xb0cae6, road: 0x9fb8d6 };
const grey = { ...bare, far: 0xb4bece, beside: 0xd0d8e4, road: 0xb9c3d2 };
const thaw = { ...bare, far: 0xcfe8da, beside: 0xe3f3ea, road: 0xd8dccf };

const burnt = { ...bare, far: 0x7a5470, beside: 0x674a62, road: 0xa08090 };
const sulphur = { ...bare, far: 0xd9c878, beside: 0xb9a44c, road: 0xd6c694 };
const glass = { ...bare, far: 0x74689a, beside: 0x54497c, road: 0x9a90b4 };
const vine = { far: 0xb86070, beside: 0x94465a, road: 0xcc9894 };
const ash = { ...bare, far: 0xa9a2ac, beside: 0x8c8692, road: 0xbcb4ba };
const glow = { ...bare, far: 0xa84a48, beside: 0x7c3a44, road: 0xb8807c };
const royal = { far: 0x9a5a78, beside: 0x7a4468, road: 0xd8a88c };

/** The lands on the way to each castle of the world map. The comments name the castles. */
export const Lands: readonly Land[] = [
  // Of bells, wheat, dandelions, honey, clover, larks, apples and mills,
  land(spring, 'mountain house mountain', 'chimes tree bush chimes pine birch', 'daisy grass violet grass'),
  land(harvest, 'mill barn crag', 'wheat wheat wheat haystack scarecrow fence', 'poppy grass wheat grass'),
  land(
    fresh,
    'mountain tree tree',
    'dandelions bush dandelions tree dandelions birch',
    'yellow grass dandelions yellow',
    'seeds',
  ),
  land(honey, 'house tree crag', 'skep sunflowers skep bush tree skep', 'daisy violet yellow poppy'),
  land(lush, 'mountain pine pine', 'clover sheep clover bush fence clover', 'clover daisy grass clover'),
  land(spring, 'mountain mountain crag', 'lark tree nest bush lark birch', 'grass violet yellow grass', 'seeds'),
  land(
    orchard,
    'barn tree house',
    'appleTree apples appleTree fence appleTree bush',
    'daisy grass poppy grass',
    'petals',
  ),
  land(golden, 'mill mill house', 'mill haystack fence wheat bush barn', 'grass poppy wheat grass'),
  // fireflies, swifts, sunflowers, brooks, hares, dew, acorns and the green crown.
  land(
    dusk,
    'pine pine crag',
    'toadstools pine pine toadstools stone pine',
    'grass violet toadstools grass',
    'fireflies',
  ),
  land(shore, 'boat boat mountain', 'reeds bush reeds boat reeds tree', 'reeds grass stone yellow'),
  land(honey, 'mill tree house', 'sunflowers sunflowers fence sunflowers tree', 'yellow grass sunflowers grass'),
  land(brook, 'crag mountain crag', 'stone birch stone reeds birch stone', 'stone grass daisy stone'),
  land(heath, 'crag tree mountain', 'rabbit bush stone rabbit fence birch', 'violet grass violet violet'),
  land(dew, 'mountain mountain birch', 'mushrooms birch snail bush mushrooms birch', 'daisy grass snail violet'),
  land(autumn, 'redOak oak crag', 'oak squirrel redOak mushrooms oak stone', 'mushrooms grass poppy grass', 'leaves'),
  land(emerald, 'keep mountain emerald', 'emerald column column emerald clover column', 'clover grass daisy grass'),

  // Of camel bells, mirages, red sand, cacti, the crescent spring, scorpions, amber and the wind,
  land(sand, 'dune pyramid dune', 'bells camel palm dune dromedary tent', 'grass stone bloom grass'),
  land(mirage, 'city dune city', 'palm city pool palm dune', 'grass stone shell stone'),
  land(
    red,
    'redMesa redDune redMesa',
    'redDune redStone redMesa cactus redStone',
    'redStone grass redStone lizard',
    'sand',
  ),
  land(scrub, 'mesa dune mesa', 'cactus flowering cactus stone flowering', 'bloom stone cactus grass'),
  land(oasis, 'dune palm dune', 'crescent palm bush datePalm crescent bush', 'bush grass bloom grass'),
  land(rock, 'mesa mesa dune', 'scorpion stone mesa skull scorpion cactus', 'stone skull lizard stone'),
  land(sunset, 'mesa pyramid dune', 'amber stone amber palm amber dune', 'stone amber grass stone'),
  land(rock, 'arch mesa arch', 'arch stone mesa arch grass', 'stone grass stone shell', 'sand'),
  // eagles, dates, jars, the old well, sundials, copper, running gold and the sun.
  land(rock, 'mesa eyrie mesa', 'eyrie stone cactus eyrie mesa', 'stone grass lizard grass'),
  land(oasis, 'palm dune palm', 'datePalm datePalm bush palm tent datePalm', 'bush bloom grass bush'),
  land(sand, 'dune temple dune', 'jars blueTent jars palm jars stone', 'jars stone grass bloom'),
  land(scrub, 'dune mesa obelisk', 'well palm stone obelisk well bush', 'stone grass bloom stone'),
  land(sunset, 'pyramid obelisk dune', 'sundial obelisk stone sundial palm', 'stone bloom grass stone'),
  land(sand, 'city dune temple', 'tent pots blueTent pots palm tent', 'pots stone bloom jars'),
  land(glory, 'dune pyramid dune', 'gold dune palm gold obelisk', 'gold stone grass gold'),
  land(glory, 'pyramid temple pyramid', 'temple obelisk palm gold temple', 'bloom gold stone bloom'),

  // Of spruces, icicles, sleighs, the north wind, silver foxes, birches, frost flowers and mammoths,
  land(snow, 'spruce peak spruce', 'spruce spruce drift spruce cabin', 'berries drift stone grass'),
  land(
    { ...ice, lake: true },
    'peak icicles peak',
    'icicles drift icicles spruce penguin',
    'icicles stone drift stone',
  ),
  land(snow, 'cabin peak blueCabin', 'cabin sled spruce blueCabin snowman', 'drift berries sled grass'),
  land(grey, 'peak peak spruce', 'bent drift bent stone bent', 'stone grass drift grass', 'snow'),
  land(thaw, 'peak silver spruce', 'fox silver drift silver fox stone', 'berries grass stone drift'),
  land(rose, 'birch peak birch', 'birch birch birch drift birch', 'berries grass drift grass'),
  land(
    ice,
    'peak spruce peak',
    'frostFlowers drift frostFlowers silver',
    'frostFlower drift frostFlower stone',
    'snow',
  ),
  land(thaw, 'peak mammoth peak', 'mammoth tusks spruce drift tusks', 'grass stone drift stone'),
  // northern lights, jackdaws, ice lanterns, antlers, winter plums, the long night, crystals and the crown of frost.
  land(polar, 'peak spruce peak', 'spruce lantern spruce drift spruce', 'stone drift stone grass'),
  land(grey, 'bare peak bare', 'crows stone crows drift bare', 'stone grass drift grass'),
  land(polar, 'blueCabin peak cabin', 'lanterns cabin lanterns spruce', 'lantern drift stone drift'),
  land(snow, 'peak spruce peak', 'deer antlers spruce deer drift', 'berries grass drift stone'),
  land(rose, 'peak plum cabin', 'plum drift plum stone plum', 'berries drift grass drift', 'petals'),
  land(polar, 'spruce cabin peak', 'lamp cabin spruce lamp bare', 'drift stone drift grass', 'snow'),
  land(ice, 'crystal peak crystal', 'crystal pinkCrystal drift crystal spruce', 'pinkCrystal drift crystal stone'),
  land(snow, 'palace peak palace', 'palace column icicles column drift', 'icicles drift column drift'),

  // Of flint, sulphur, obsidian, anvils, red vines, flame tails, ashes and lava,
  land(burnt, 'volcano peak peak', 'flint stump stone flint bare', 'stone ember stone moss', 'embers'),
  land(sulphur, 'vent volcano vent', 'vent stone vent stump', 'stone moss stone ember'),
  land(glass, 'peak obsidian peak', 'obsidian stone obsidian bare', 'obsidian stone crystals stone'),
  land(burnt, 'forge volcano forge', 'forge anvil stump anvil stone', 'ember stone anvil stone', 'embers'),
  land(vine, 'peak volcano peak', 'vines moss vines stump vines', 'moss stone moss moss'),
  land(glow, 'volcano peak volcano', 'flames stone flames bare', 'flame ember stone flame', 'embers'),
  land(ash, 'ashPeak ashTree ashPeak', 'ashTree bare stone ashTree stump', 'stone bone stone stone', 'ash'),
  land(
    { ...glow, far: 0xff8a3c, lake: true },
    'volcano volcano peak',
    'flames stone stump flames stone bare',
    'ember stone ember flame',
    'embers',
  ),
  // dragon bones, thunder, strong ale, red lotus, the fire demon, a fallen star, the dragon's breath and the throne.
  land(ash, 'ashPeak ribs ashPeak', 'ribs skull stump ribs bone', 'bone skull stone bone'),
  land(
    { ...ash, beside: 0x76708a, far: 0x8f8aa2 },
    'peak bare peak',
    'bolt stone bare bolt stump',
    'stone moss stone ember',
    'rain',
  ),
  land(royal, 'forge peak volcano', 'barrels forge beer barrels stump', 'beer stone barrels moss'),
  land(
    { ...vine, far: 0xf0645a, lake: true },
    'volcano peak lotuses',
    'lotuses moss lotuses stump moss',
    'lotus ember moss lotus',
    'petals',
  ),
  land(glow, 'gate volcano gate', 'gate flames skull gate', 'flame skull ember stone', 'embers'),
  land(glass, 'peak meteor peak', 'meteor crystals stone meteor', 'ember stone crystals stone'),
  land(glow, 'volcano dragon peak', 'dragon flames ruby dragon bone', 'flame bone ember ruby', 'embers'),
  land(royal, 'pillar volcano pillar', 'pillar throne pillar ruby', 'flame ruby stone flame', 'embers'),
];
