import { type Call, cost, type NodeData, part, SIZE, sliced, TONE_RIM, text } from '../../resources/kit';

const [HEIGHT, LETTERS] = SIZE.button.medium;

interface Options extends NodeData {
  tone?: 'blue' | 'green';
  click: Call;
}

/** A button that also says how many gems it takes: "price". Where that can be nothing, its screen moves the words, "text". */
export const priced = (words: string, { tone = 'blue', click, width = 400, ...own }: Options) =>
  part(
    sliced(`button-${tone}`, {
      ...{ width, height: HEIGHT },
      components: { Button: { feedback: 'scale', grays: true, clicks: [click] } },
      children: [
        text(words, { name: 'text', kind: 'number', size: LETTERS, rim: TONE_RIM[tone], x: -64, y: 6 }),
        cost('062', '120', { name: 'price', size: 36, x: 102, y: 6 }),
      ],
    }),
    own,
  );
