import {
  buttonGround,
  buttonWords,
  type Call,
  cost,
  type Meaning,
  type NodeData,
  part,
  SIZE,
} from '../../resources/kit';

const [HEIGHT, LETTERS] = SIZE.button.medium;

interface Options extends NodeData {
  means?: Meaning;
  click: Call;
}

/** A button with its price in gems, "price". When that can be 0, the screen has to move the words, "text". */
export const priced = (words: string, { means = 'beside', click, width = 400, ...own }: Options) =>
  part(
    buttonGround(means, {
      ...{ width, height: HEIGHT, click },
      children: [
        buttonWords(words, means, { size: LETTERS, x: -64 }),
        cost('062', '120', { name: 'price', size: 36, x: 102, y: 6 }),
      ],
    }),
    own,
  );
