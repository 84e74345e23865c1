import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { effects } from '../../resources/sound/effects';
import { type Kind, LOUDNESS, loudness } from '../../resources/sound/loudness';
import { songs } from '../../resources/sound/songs';
import { RATE } from '../../resources/sound/Take';
import { SoundTable } from '../../src/core/tables/SoundTable';
import { openBrowser } from '../chromium';
import { RESOURCES } from '../files';

/** Measures every sound as a browser decodes it, by its kind. */
const browser = await openBrowser();
const page = await browser.newPage();

async function decoded(file: string) {
  const bytes = readFileSync(join(RESOURCES, `sound/${file}.mp3`)).toString('base64');
  const samples = await page.evaluate(
    async ([source, rate]) => {
      const { buffer } = Uint8Array.from(atob(source), (letter) => letter.charCodeAt(0));
      const sound = await new OfflineAudioContext(1, 1, rate).decodeAudioData(buffer);
      const whole = new Uint8Array(sound.getChannelData(0).buffer);
      let text = '';
      for (let at = 0; at < whole.length; at += 30_000) text += String.fromCharCode(...whole.subarray(at, at + 30_000));
      return btoa(text);
    },
    [bytes, RATE] as const,
  );
  return new Float32Array(new Uint8Array(Buffer.from(samples, 'base64')).buffer);
}

const kindOf = (file: string): Kind => (file in songs ? 'music' : effects[file]!.kind);
const row = (name: string, ...values: (string | number)[]) =>
  console.log(
    name.padEnd(24),
    ...values.map((value) => (typeof value === 'number' ? value.toFixed(1) : value).padStart(9)),
  );

const sounds = Object.entries(SoundTable).flatMap(([name, files]) =>
  [files].flat().map((file, index, all) => ({ name: all.length > 1 ? `${name} ${index + 1}` : name, file })),
);
row('sounds, in LUFS', 'phone', 'earphones', 'peak', 'begins', 'seconds');
for (const [kind, wanted] of Object.entries(LOUDNESS)) {
  row(`${kind}: ${wanted}`);
  for (const { name, file } of sounds.filter((sound) => kindOf(sound.file) === kind)) {
    const samples = await decoded(file);
    const begins = samples.findIndex((sample) => Math.abs(sample) > 0.002) / RATE;
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
    row(
      `  ${name}`,
      loudness(samples, 'phone'),
      loudness(samples, 'earphones'),
      peak.toFixed(2),
      `${Math.round(1000 * begins)} ms`,
      (samples.length / RATE).toFixed(2),
    );
  }
}
await browser.close();
