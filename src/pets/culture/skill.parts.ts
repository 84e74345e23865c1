/*
 * Lays out the skills page: a scrolling list and the one card that serves as the pattern for its
 * rows. The card is inactive, as it is only handed to the list by SkillPage. Its node names match
 * the fields that SkillRow reads, and the button sits directly under the card because raise looks
 * for the skill's id on the button's parent.
 */
import { COLOR, call, card, list, type NodeData, part, picture, richText, text, ui } from '../../../resources/kit';
import { PAGE, raisePet } from './page.parts';

const ROW = { width: PAGE.width - 36, height: 200 };
const LEFT = -ROW.width / 2;
/**
 * The picture ends at LEFT + 162, so the words begin 16 after it.
 */
const WORDS = LEFT + 178;
/**
 * The coin and cost share this column with the lock. They never meet, because SkillRow shows the
 * price for known skills and the lock for unknown ones.
 */
const PRICE = { x: 322, y: 58 };

/** One skill of the pet: what it does at its level and what the next one costs, or when it will be learnt. */
const template = card({
  name: 'skill',
  look: 'inset',
  ...{ ...ROW, active: false },
  components: { SkillRow: {} },
  children: [
    {
      name: 'icon',
      children: [
        { name: 'picture', width: 140, height: 140, x: LEFT + 92, y: 3, components: { Sprite: {} } },
        text('', { name: 'name', kind: 'heading', size: 36, align: 'left', x: WORDS, y: 56, width: 420, height: 50 }),
        part(richText('', { name: 'desc', width: 410, x: WORDS, y: -24 }), {
          components: { RichText: { fontSize: 30, lineHeight: 42 } },
        }),
        picture('064', { name: 'gold', width: 48, height: 48, x: PRICE.x - 78, y: PRICE.y }),
        text('', {
          name: 'cost',
          kind: 'heading',
          size: 32,
          align: 'left',
          x: PRICE.x - 46,
          y: PRICE.y,
          width: 150,
          height: 44,
        }),
        {
          name: 'locked',
          x: PRICE.x,
          children: [
            picture(ui('lock'), { width: 64, height: 64, y: 34 }),
            text('', { name: 'lock', kind: 'hint', size: 30, color: COLOR.soft, y: -40, width: 150 }),
          ],
        },
      ],
    },
    raisePet('TID_PET_SKILL_UP', call('raise'), { size: 'medium', width: 200, x: PRICE.x, y: -30 }),
  ],
});

/** What the pet can do. */
export const skillPage: NodeData = {
  name: 'o4',
  ...PAGE,
  components: { SkillPage: {} },
  children: [
    list({ name: 'scrollView', ...PAGE, height: PAGE.height - 8, padding: 14, gap: 12, components: { ListView: {} } }),
    template,
  ],
};
