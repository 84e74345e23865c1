import type { TextInput } from '../host';
import type { MiniGame } from './MiniGame';

/** The most letters where the box sets no limit, since the host needs one. */
const LONGEST = 1000;

/**
 * Opens the phone's keyboard, whose own line shows what is typed. There is only one, and it closes with a delay, so the
 * next text waits until the one before has ended.
 */
export function typing(game: MiniGame) {
  let input: TextInput | null = null;
  let waiting: TextInput | null = null;
  let text = '';

  const open = (opened: TextInput) => {
    input = opened;
    text = opened.text;
    game.showKeyboard({
      defaultValue: text,
      maxLength: Math.min(opened.maxLength, LONGEST),
      multiple: false,
      confirmHold: false,
      confirmType: 'done',
      keyboardType: 'text',
      fail: () => end(opened),
    });
  };
  const hide = (hidden: TextInput) => game.hideKeyboard({ fail: () => end(hidden) });
  const change = (value: string) => {
    if (!input || value === text) return;
    text = value;
    input.onChange(text);
  };
  const end = (ended: TextInput | null) => {
    if (!ended || ended !== input) return;
    const next = waiting;
    input = waiting = null;
    ended.onEnd(text);
    if (next) open(next);
  };
  game.onKeyboardInput(({ value }) => change(value));
  game.onKeyboardComplete(({ value }) => {
    change(value);
    end(input);
  });

  return (next: TextInput) => {
    waiting?.onEnd(waiting.text);
    waiting = input && next;
    if (input) hide(input);
    else open(next);
    return () => {
      if (input === next) hide(next);
      if (waiting !== next) return;
      waiting = null;
      next.onEnd(next.text);
    };
  };
}
