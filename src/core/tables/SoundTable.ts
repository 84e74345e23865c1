import { names } from './names';

/** What is heard in fights and at their end. */
const fights = {
  stageFightWin: '10',
  stageFightLose: '11',
  useSkill1: '200',
  useSkill2: '201',
  useSkill3: '202',
  useSkill4: '203',
  useSkill5: '204',
  useItem1001: '205',
  useItem1002: '206',
  useItem1003: '207',
  useItem1004: '208',
  useItem1005: '209',
  useItem1006: '210',
  dodge: '211',
  block: ['212', '213'],
  relive: '215',
  ranged_bom: '216',
  ranged_bow: ['217', '218'],
  ranged_jav: ['219', '220'],
  attack: ['219', '220'],
  crit: '223',
  ...{ die1: '2000', die2: '2000', die3: '2000', die4: '2000', die5: '2000' },
  ...names('monsterEnter', 'pet_enter_skill', 'pet_range_atk'),
} as const;

/** The file of each sound below "sound/", or two to choose from by chance. */
export const SoundTable = {
  // Music
  login: '1',
  stageFight: '2',
  castleFight: '3',

  ...fights,

  // Screens, and what the player gains
  click: '100',
  invalidTouch: '101',
  button_award: '102',
  button_bag: '103',
  button_caption: '105',
  button_colse: '106',
  button_confirm: '107',
  button_select: '108',
  buy_btn: '109',
  button_return: '110',
  button_receive: '111',
  button_receive_failed: '112',
  buy_success: '113',
  button_spell: '114',
  market_buy_success: '115',
  ...names('open_view', 'dropBottle', 'castle_up_start', 'wakuang'),
  ...names('close_view', 'fanye', 'signok', 'collect', 'shuzigundong', 'castle_up_end', 'attacked_notice'),
  // Raids, the smith, the furnace, the wheel of prizes, and the gate through which pets come
  ...names('fire', 'shot_on', 'firegold1', 'firegold2', 'firegold3'),
  ...names('tiejiangpu', 'forge_ok', 'forge_show', 'equipUpgrade', 'equipUpgradeComplete', 'fireing'),
  ...names('fruit_click', 'fruit_star1', 'fruit_star2', 'frut_item', 'zhuandong', 'baodeng'),
  ...names('shilianchou', 'pet_call', 'pet_sign1', 'pet_sign2', 'pet_sign3'),
} as const satisfies Readonly<Record<string, string | readonly [string, string]>>;

export type SoundName = keyof typeof SoundTable;
export const FIGHT_SOUNDS = Object.keys(fights) as readonly (keyof typeof fights)[];
