/*
 * Draws snowy scenery as SVG markup and exports it as a table of named things. Small builders turn
 * a place, a height or a colour into markup, larger drawings such as the palace join several of
 * them, and the export passes the finished strings through thing. Ground is y = 0 and up is
 * negative. Paint order does much of the work, with snow or a front wall often laid last to cover
 * feet and joints.
 */
import { emoji, shade } from '../drawing';
import { stands } from '../lands/land';
import { cabin, peak, snowyPine } from '../lands/snow';
import { air } from '../scenery/air';
import { bare, birch, oak, rounded, spikes, tuft } from '../scenery/shapes';
import { thing } from '../scenery/thing';
import { grass, group, stone } from '../world';

const icon = (name: string, width: number, x = 0, flip = false) => stands(emoji(name), x, 0, width, flip);

const drift = rounded(-36, 0, 70, 34, '#ffffff') + rounded(44, 4, 60, 26, '#f4f9fd');

const lantern = (x: number, size: number) =>
  group(
    x,
    0,
    size,
    '<path d="M-46 0q-10-70 46-84 56 14 46 84z" fill="#bfe6f7"/><path d="M0-84q56 14 46 84H14q22-40-14-84z" fill="#9fd2ec"/><path d="M-18 0q-6-40 18-56 24 16 18 56z" fill="#ffd86a"/><path d="M-8 0q-2-22 8-34 10 12 8 34z" fill="#fff6c9"/><path d="M-30-58l12-10" stroke="#fff" stroke-width="7" stroke-linecap="round"/>',
  );

/** A tree that the wind has bent. */
const bent =
  '<path d="M-30 0q-8-90 40-150l10 6Q-12-80-8 0z" fill="#7a5a48"/><path d="M0-130q30-50 130-54-20 20-34 22 30 2 44 14-30 6-44 6 20 8 26 20-70 16-122-8z" fill="#5f9a92"/><path d="M4-138q34-44 126-46-20 16-40 20-50-2-86 26z" fill="#fff"/>';

/**
 * The height is where the middle of the head sits; size scales the head alone, so the stem stays 6
 * wide. Height has to be positive, because the stem's path puts a minus sign in front of it.
 */
const frostFlower = (x: number, height: number, size: number) => {
  // One arm points straight up and is turned about the head's centre in steps of 60 degrees. Its
  // tip at 46 plus the round cap of 4 makes 50, just inside the pale disc of radius 52.
  const arms = [0, 60, 120, 180, 240, 300]
    .map(
      (turn) =>
        `<path d="M0 0V-46M0-26l-13-13M0-26l13-13" transform="rotate(${turn})" stroke="#8fd0f2" stroke-width="8" stroke-linecap="round" fill="none"/>`,
    )
    .join('');
  return `<path d="M${x - 3} 0v-${height}h6V0z" fill="#9fc4d8"/><g transform="translate(${x} ${-height}) scale(${size})"><circle r="52" fill="#fff" opacity=".7"/>${arms}<circle r="9" fill="#e3f5fd"/></g>`;
};

const tusks =
  '<path d="M-100 0q-30-110 60-150-46 60-26 150zM100 0q30-110-60-150 46 60 26 150z" fill="#f3dfb6"/><path d="M100 0q30-110-60-150 46 60 42 150z" fill="#d6bd8c"/><path d="M-130 0q30-26 66-10 26-14 60 0 34-14 60 0 40-14 74 10z" fill="#fff"/>';

const antlers =
  '<path d="M-6-90H6V0H-6z" fill="#8a5530"/><path d="M0-90q-54-4-70-70M-30-100q-30 4-52-14M-56-128q4-26-4-44M0-90q54-4 70-70M30-100q30 4 52-14M56-128q-4-26 4-44" stroke="#b98a5c" stroke-width="12" stroke-linecap="round" fill="none"/><circle cy="-88" r="15" fill="#e5604f"/>';

/**
 * Scatters 30 blossoms in a spiral without chance, so the tree comes out the same each time. A
 * turn of 2.4 radians, close to the golden angle, keeps them from lining up in spokes, and the
 * square root keeps the density even from the middle outwards. For i = 15, far is about 0.71 and
 * the blossom lands near (-8, -219). Size and colour both hang on i % 3, so radius 9 goes with the
 * first yellow.
 */
const plum = `${bare('#6b4a4a')}${Array.from({ length: 30 }, (_, i) => {
  const turn = i * 2.4;
  const far = Math.sqrt(i / 30);
  const [x, y] = [Math.cos(turn) * far * 92, -176 + Math.sin(turn) * far * 62];
  return `<circle cx="${x}" cy="${y}" r="${9 + (i % 3) * 3}" fill="${['#ffd13d', '#ffe07a', '#ffc62e'][i % 3]}"/>`;
}).join('')}`;

const fox = (coat: string) =>
  `<path d="M20-6q70 10 76-50 2-26-18-40-2 40-30 46-26 6-28 44z" fill="${coat}"/><path d="M78-96q20 14 18 40-14-2-26 6 8-18 8-46z" fill="#fff"/><path d="M-34 0q-10-60 20-84h30q34 30 26 84z" fill="${coat}"/><path d="M8-84h8q34 30 26 84H14q14-46-6-84z" fill="${shade(coat, 0.88)}"/><path d="M-22 0q-6-40 10-58 16 18 12 58z" fill="#fff"/><path d="M-58-146l8 40M34-146l-8 40" stroke="${coat}" stroke-width="4"/><path d="M-58-152l34 18h24l34-18q6 40-8 58-14 20-38 26-24-6-38-26-14-18-8-58z" fill="${coat}"/><path d="M-54-100q20 0 34 18l8 14q-22-4-34-18zM30-100q-20 0-34 18l-8 14q22-4 34-18z" fill="#fff"/><circle cx="-30" cy="-108" r="6" fill="#3b3a4a"/><circle cx="6" cy="-108" r="6" fill="#3b3a4a"/><circle cx="-12" cy="-74" r="8" fill="#3b3a4a"/>`;

const crows = `${bare('#5a5a70')}<g transform="translate(-58 -176)">${icon('blackbird', 56)}</g><g transform="translate(52 -174)">${icon('blackbird', 60, 0, true)}</g>`;

/**
 * The parts all follow from height: at 90 the wall tops out at -90, the roof's point is at -168
 * and the window's arch springs from -66. The minus signs are part of the text, so a height under
 * 24 would put two in a row before the window and spoil its path.
 */
const iceTower = (x: number, height: number, roof: string) =>
  `<g transform="translate(${x} 0)"><path d="M-30-${height}H30V0H-30z" fill="#d5edf9"/><path d="M6-${height}H30V0H6z" fill="#b3d6ec"/><path d="M-42-${height}L0-${height + 78} 42-${height}z" fill="${roof}"/><path d="M0-${height + 78}L42-${height}H10z" fill="${shade(roof, 0.86)}"/><path d="M-9-${height - 24}a9 9 0 0 1 18 0v22H-9z" fill="#ffe27a"/></g>`;
/**
 * The middle tower comes after the side ones to stand in front, and the wall comes last, hiding
 * the feet of all three up to 60.
 */
const palace = `${iceTower(-70, 90, '#8fb3ea')}${iceTower(70, 100, '#8fb3ea')}${iceTower(0, 160, '#7b9ae0')}<path d="M-104-60H104V0H-104z" fill="#e6f5fd"/><path d="M20-60H104V0H20z" fill="#c5e0f1"/><path d="M-18 0v-26a18 18 0 0 1 36 0V0z" fill="#5f7fb8"/>`;

const column =
  '<path d="M-36-14H36V0H-36z" fill="#b8cfe2"/><path d="M-24-176l14-12 14 12 20-14V-14H-24z" fill="#e6f2fa"/><path d="M4-176l20-14V-14H4z" fill="#c3d8e9"/><path d="M-44-12q30-24 50-8 24-8 40 8z" fill="#fff"/>';

const streetLamp =
  '<path d="M-5-170H5V0H-5z" fill="#5a6a8c"/><path d="M-20-172h40l-6-44h-28z" fill="#ffe27a"/><path d="M0-172h20l-6-44H0z" fill="#ffc95a"/><path d="M-24-214L0-240 24-214z" fill="#46567a"/><circle cy="-192" r="46" fill="#ffe9a0" opacity=".22"/>';

/** The things of the snowy north. */
export default {
  ...air,
  peak: thing(peak(0, 0, 2.2)),
  spruce: thing(snowyPine(0, 0, 2.4)),
  drift: thing(drift),
  icicles: thing(spikes('#a6dcf4')),
  cabin: thing(cabin(0, 0, 1.7, '#e5604f')),
  blueCabin: thing(cabin(0, 0, 1.6, '#5f87c9')),
  sled: thing(icon('sled', 120)),
  snowman: thing(icon('snowman', 130)),
  bent: thing(bent),
  fox: thing(fox('#a9b4cc')),
  birch: thing(birch('#e3eef6')),
  frostFlowers: thing(frostFlower(-48, 70, 0.7) + frostFlower(50, 84, 0.8) + frostFlower(0, 140, 1)),
  frostFlower: thing(frostFlower(0, 60, 0.7)),
  mammoth: thing(icon('mammoth', 210)),
  tusks: thing(tusks),
  crows: thing(crows),
  bare: thing(bare('#7a7088')),
  lantern: thing(lantern(0, 1)),
  lanterns: thing(lantern(-50, 0.8) + lantern(46, 1.1)),
  deer: thing(icon('deer', 130)),
  antlers: thing(antlers),
  plum: thing(plum),
  lamp: thing(streetLamp),
  crystal: thing(spikes('#b49af0')),
  pinkCrystal: thing(spikes('#f0a6d8')),
  palace: thing(palace),
  column: thing(column),
  penguin: thing(icon('penguin', 80)),
  stone: thing(stone(0, 0, 1.7, '#a3b6cc')),
  grass: thing(tuft),
  silver: thing(oak('#cfe0ee', '#8b8fa6')),
  berries: thing(
    `${grass(0, 0, 2.4, '#6f9f8f')}<circle cx="-16" cy="-36" r="8" fill="#f0564a"/><circle cx="8" cy="-48" r="8" fill="#f0564a"/><circle cx="22" cy="-28" r="8" fill="#e0483f"/>`,
  ),
};
