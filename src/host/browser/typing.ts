import type { TextInput } from '../host';
import type { BrowserScreen } from './BrowserScreen';
import { holdSize } from './holdSize';
import { wantType } from './type';

/** Puts a real input element over the game, so that every keyboard, paste and input method works. */
export function editText(screen: BrowserScreen, input: TextInput) {
  const field = document.createElement('input');
  const { box, fontSize, maxLength } = input;
  let text = input.text;
  let open = true;

  Object.assign(field, {
    value: text,
    placeholder: input.placeholder,
    type: input.password ? 'password' : 'text',
    autocomplete: 'off',
    enterKeyHint: 'done',
  });
  Object.assign(field.style, {
    position: 'absolute',
    left: `${box.x}px`,
    top: `${box.y}px`,
    width: `${box.width}px`,
    height: `${box.height}px`,
    font: `${fontSize}px "Noto Sans SC", sans-serif`,
    color: '#4a3426',
    // That of the field in the game. Browsers that make pages dark would change the letters alone.
    background: '#fffdf6 padding-box',
    border: 'solid transparent',
    borderWidth: `${box.height / 10}px 0`,
    boxSizing: 'border-box',
    outline: 'none',
    padding: '0',
  });

  const end = () => {
    if (!open) return;
    open = false;
    letGo();
    field.remove();
    input.onEnd(text);
  };
  const change = () => {
    // An emoji can be two letters long, and is not cut in half.
    if (field.value.length > maxLength) field.value = field.value.slice(0, maxLength).replace(/[\ud800-\udbff]$/, '');
    if (field.value === text) return;
    text = field.value;
    wantType(text, false);
    input.onChange(text);
  };
  // Letters that an input method is still composing do not count yet.
  field.addEventListener('input', (event) => {
    if (!(event as InputEvent).isComposing) change();
  });
  field.addEventListener('compositionend', change);
  field.addEventListener('keydown', (event) => {
    if (event.key === 'Enter' && !event.isComposing) end();
  });
  field.addEventListener('blur', () => {
    if (open) change();
    end();
  });

  screen.frame.append(field);
  const letGo = holdSize(screen.frame, field);
  field.focus();
  return end;
}
