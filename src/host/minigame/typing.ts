import type { TextInput } from '../host';
import type { MiniGame } from './MiniGame';

/** Opens the phone's keyboard, whose own line shows what is typed. */
export function typing(game: MiniGame) {
  let input: TextInput | null = null;
  let text = '';

  const change = (value: string) => {
    if (!input || value === text) return;
    text = value;
    input.onChange(text);
  };
  const end = () => {
    const ended = input;
    input = null;
    ended?.onEnd(text);
  };
  game.onKeyboardInput(({ value }) => change(value));
  game.onKeyboardComplete(({ value }) => {
    change(value);
    end();
  });

  return (next: TextInput) => {
    end();
    input = next;
    text = next.text;
    game.showKeyboard({
      defaultValue: text,
      maxLength: Math.min(next.maxLength, LONGEST),
      multiple: false,
      confirmHold: false,
      confirmType: 'done',
      keyboardType: 'text',
    });
    return () => {
      if (input !== next) return;
      game.hideKeyboard({});
      end();
    };
  };
}

/** The host wants a number. */
const LONGEST = 1000;
