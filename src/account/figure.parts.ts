import { type Call, call, headToggle, type NodeData, part, picture, row, stepper, text, ui } from '../../resources/kit';

/** The man's head and the woman's, to choose between: "boy" and "girl" in "toggleContainer". */
export const sexes = ({ gap, ...own }: NodeData & { gap: number }): NodeData =>
  part(
    {
      name: 'toggleContainer',
      components: { ToggleGroup: {} },
      children: row(
        [
          headToggle('heads/1', { name: 'boy', checked: true, check: call('onBoy') }),
          headToggle('heads/4', { name: 'girl', check: call('onGirl') }),
        ],
        { gap },
      ),
    },
    own,
  );

/** Hair, eyes and mouth one below the other, and a dice for all three: "figure". */
export const looks = (own: NodeData): NodeData =>
  part(
    {
      name: 'figure',
      children: [
        ...['TID_HAIR', 'TID_EYE', 'TID_MOUTH'].flatMap((words, index) =>
          stepper(words, {
            number: index + 1,
            sub: call('onSub', index + 1),
            add: call('onAdd', index + 1),
            x: -130,
            y: (1 - index) * 116,
          }),
        ),
        dice('TID_RANDOM_LOOKS', call('randomFigure'), { name: 'randFigure', x: 320 }),
      ],
    },
    own,
  );

const dice = (words: string, click: Call, own: NodeData): NodeData =>
  part(
    {
      width: 220,
      height: 280,
      components: { Button: { feedback: 'scale', clicks: [click] } },
      children: [
        picture(ui('dice'), { width: 160, height: 160, y: 30 }),
        text(words, { kind: 'heading', size: 34, y: -90, width: 240, height: 46 }),
      ],
    },
    own,
  );
