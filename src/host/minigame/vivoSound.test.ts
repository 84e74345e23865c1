import { expect, test, vi } from 'vitest';
import { PlayerOnVivo } from './vivoSound';

test("a player of VIVO's tells of each end once, and of none that was stopped", () => {
  const asked: (() => void)[] = [];
  const seek = vi.fn();
  const player = {
    ...{ src: '', loop: false, volume: 1, currentTime: 0, play() {}, stop() {}, seek },
    onEnded: (listener: () => void) => void asked.push(listener),
  };
  const sound = new PlayerOnVivo(player);
  const ended = vi.fn();
  sound.onEnded(ended);
  sound.onError(ended);
  Object.assign(sound, { src: 'a', startTime: 2 });
  sound.play();
  expect([player.src, seek.mock.calls]).toEqual(['a', [[2]]]);
  sound.play();
  // The host may still call the listeners of earlier sounds.
  for (const listener of asked) listener();
  expect(ended).toHaveBeenCalledOnce();
  sound.play();
  sound.stop();
  for (const listener of asked) listener();
  expect(ended).toHaveBeenCalledOnce();
  sound.destroy();
});
