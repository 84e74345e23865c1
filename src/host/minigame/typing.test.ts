import { expect, test } from 'vitest';
import type { MiniGame } from './MiniGame';
import { typing } from './typing';

/** A phone with its one keyboard, which closes with a delay. */
function newPhone() {
  const phone = { shown: null as string | null, isBroken: false, type(_: string) {}, close() {} };
  const game: Partial<MiniGame> = {
    showKeyboard({ defaultValue, fail }) {
      if (phone.isBroken) fail?.({ errMsg: 'no keyboard' });
      else phone.shown = defaultValue;
    },
    hideKeyboard({ fail }) {
      if (phone.shown === null) fail?.({ errMsg: 'no keyboard' });
    },
    onKeyboardInput(listener) {
      phone.type = (value) => {
        phone.shown = value;
        listener({ value });
      };
    },
    onKeyboardComplete(listener) {
      phone.close = () => {
        const value = phone.shown!;
        phone.shown = null;
        listener({ value });
      };
    },
  };
  const edit = typing(game as MiniGame);
  const heard: string[] = [];
  const write = (name: string, text = '') =>
    edit({
      ...{ text, placeholder: '', maxLength: 20, password: false, fontSize: 40 },
      box: { x: 0, y: 0, width: 1, height: 1 },
      onChange: (typed) => heard.push(`${name}: ${typed}`),
      onEnd: (typed) => heard.push(`${name}! ${typed}`),
    });
  return Object.assign(phone, { heard, write });
}

test('what is typed is told at once, and its end once', () => {
  const phone = newPhone();
  const stop = phone.write('name', 'An');
  phone.type('Ann');
  stop();
  phone.close();
  stop();
  expect(phone.heard).toEqual(['name: Ann', 'name! Ann']);
});

test('the text of one box does not get into the next one', () => {
  const phone = newPhone();
  phone.write('account');
  phone.type('ann');
  phone.write('password');
  phone.close();
  expect(phone.shown).toBe('');
  phone.type('secret');
  phone.close();
  expect(phone.heard).toEqual(['account: ann', 'account! ann', 'password: secret', 'password! secret']);
});

test('typing also ends in a box that was closed before the keyboard was free for it', () => {
  const phone = newPhone();
  phone.write('account');
  phone.write('password', 'old')();
  phone.close();
  expect([phone.heard, phone.shown]).toEqual([['password! old', 'account! '], null]);
});

test('without a keyboard typing ends at once', () => {
  const phone = newPhone();
  phone.isBroken = true;
  phone.write('name', 'Ann');
  phone.isBroken = false;
  phone.write('name', 'Bob');
  expect([phone.heard, phone.shown]).toEqual([['name! Ann'], 'Bob']);
});
