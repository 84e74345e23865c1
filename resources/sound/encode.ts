import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE } from './Take';

/** Samples of silence that the encoder adds before the sound. */
const DELAY = 576;
/** The factor by which the encoder lowers the volume. */
const SOFTER = 0.95;
/** Samples in a frame, and its bytes at 48 kilobits a second. */
const FRAME = { samples: 1152, bytes: 216 };

/** One channel of sound as an MP3 file: six thousand bytes a second. */
export async function encode(samples: Float32Array): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: 48 });
  // Copied, since the encoder uses its buffer again at the next call.
  const encoded = Buffer.from(encoder.encode([samples.map((sample) => sample / SOFTER)]));
  const sound = Buffer.concat([encoded, Buffer.from(encoder.finalize())]);
  return Buffer.concat([info(sound, samples.length), sound]);
}

/**
 * A silent frame that tells players how many samples to skip at the beginning and the end. Without it every sound begins
 * late, and music loops with a gap.
 */
function info(sound: Buffer, length: number) {
  const frames = sound.length / FRAME.bytes;
  const after = frames * FRAME.samples - DELAY - length;
  const frame = Buffer.alloc(FRAME.bytes);
  // The usual header, then the count of frames, that of bytes, a hundred places to seek to, and the quality.
  sound.copy(frame, 0, 0, 4);
  frame.write('Info', 21);
  frame.writeUInt32BE(0b1111, 25);
  frame.writeUInt32BE(frames, 29);
  frame.writeUInt32BE(sound.length + FRAME.bytes, 33);
  for (let place = 0; place < 100; place++) frame[37 + place] = Math.floor(place * 2.56);
  // Players read the rest only when this encoder is named.
  frame.write('LAME3.100', 141);
  frame.writeUIntBE((DELAY << 12) | after, 162, 3);
  frame.writeUInt32BE(sound.length + FRAME.bytes, 169);
  frame.writeUInt16BE(checksum(frame.subarray(0, 175)), 175);
  return frame;
}

/** CRC-16. */
function checksum(bytes: Uint8Array) {
  let sum = 0;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = sum & 1 ? (sum >> 1) ^ 0xa001 : sum >> 1;
  }
  return sum;
}
