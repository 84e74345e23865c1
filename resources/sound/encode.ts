import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE } from './Take';

/** One channel of sound as an MP3 file: six thousand bytes a second. */
export async function encode(samples: Float32Array): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: 48 });
  // Each part belongs to the encoder and changes with the next call.
  return Buffer.concat([Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())]);
}
