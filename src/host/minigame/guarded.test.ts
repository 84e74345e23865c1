import { expect, test, vi } from 'vitest';
import { hush } from '../test/hush';
import { guarded } from './guarded';

hush();

interface Phone {
  pay(options: { fail(error: unknown): void }): void;
  log(text: string): string;
  onWindowResize?(): void;
}

test('a call is taken from the first place that has it, and a missing or failing one does not stop the game', () => {
  const older = {
    name: 'older',
    log(text: string) {
      return `${this.name}: ${text}`;
    },
  };
  const phone = guarded<Phone>({}, older, { log: () => 'newer' });
  expect([phone.log('a'), phone.onWindowResize]).toEqual(['older: a', undefined]);
  const pay = () => {
    throw new Error('no shop');
  };
  for (const broken of [phone, guarded<Phone>({ pay })]) {
    const fail = vi.fn();
    broken.pay({ fail });
    expect(fail).toHaveBeenCalledExactlyOnceWith(expect.any(Error));
  }
});
