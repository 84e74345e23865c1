import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE } from './Take';

type Bitrate = 40 | 48 | 64;

/** One channel of sound as an MP3 file. */
export async function encode(samples: Float32Array, bitrate: Bitrate): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate });
  // Each part belongs to the encoder and changes with the next call.
  return Buffer.concat([Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())]);
}
