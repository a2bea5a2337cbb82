/*
 * Makes sounds as plain arrays of samples, lays them over each other and writes the result as a
 * wave file. Each instrument returns one Sound; callers pair it with a start time, mix adds the
 * pairs onto one track and levels it, and writeWave stores that. Noise comes from seeded counters
 * instead of Math.random, so the same arguments give the same samples.
 */
import { writeFileSync } from 'node:fs';

export const sampleRate = 44100;

/** Samples between -1 and 1, one channel. */
export type Sound = Float32Array;

/**
 * Calls sample once for each position in order of time. Drum and shaker rely on this, as their
 * noise carries over from call to call. Half a second gives 22050 samples.
 */
function make(seconds: number, sample: (time: number) => number): Sound {
  return Float32Array.from({ length: Math.floor(seconds * sampleRate) }, (_, at) => sample(at / sampleRate));
}

const turn = 2 * Math.PI;

/** A struck bell: partials that are no exact multiples, the high ones gone first. */
export function bell(pitch: number, seconds: number, volume: number): Sound {
  // Multiple of the pitch, loudness, speed of fading. By the end of the sound the first partial is
  // down to e^-2.2, about 0.11, and the last to e^-9.9, next to nothing.
  const partials = [[1, 1, 1], [2.01, 0.5, 1.7], [3.02, 0.22, 2.6], [5.1, 0.1, 4.5]] as const;
  return make(seconds, (time) => {
    const start = Math.min(1, time / 0.004);
    const end = Math.min(1, (seconds - time) / 0.15);
    let value = 0;
    for (const [multiple, loud, fade] of partials) {
      value += loud * Math.sin(turn * pitch * multiple * time) * Math.exp((-time * fade * 2.2) / seconds);
    }
    return value * start * end * volume;
  });
}

/** A plucked string: a burst of noise that goes round in a loop and loses its edge at each round. */
export function pluck(pitch: number, seconds: number, volume: number, softness = 0.5): Sound {
  // The length of the loop sets the pitch and must be whole: 440 Hz gives 100 samples, which sound
  // at 441 Hz.
  const period = Math.round(sampleRate / pitch);
  let state = Math.round(pitch * 1000);
  const noise = () => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return state / 0x3fffffff - 1;
  };
  const string = Float32Array.from({ length: period }, noise);
  // More passes make a duller pluck: softness 0 gives one, 0.5 four, 1 seven.
  for (let round = 0; round < 1 + softness * 6; round += 1) {
    for (let at = 0; at < period; at += 1) string[at] = (string[at]! + string[(at + 1) % period]!) / 2;
  }
  // What the noise has left over on one side would never fade, and would push the music off its middle.
  const middle = string.reduce((sum, value) => sum + value, 0) / period;
  string.forEach((value, at) => (string[at] = value - middle));
  const sound = new Float32Array(Math.floor(seconds * sampleRate));
  for (let at = 0; at < sound.length; at += 1) {
    const place = at % period;
    sound[at] = string[place]! * volume * Math.min(1, (sound.length - at) / 4000);
    // Replaced only after it was read, ready for the next round. The weights add up to 0.997, so
    // the string dies away slowly, its high tones faster through the averaging.
    string[place] = 0.4985 * (string[place]! + string[(place + 1) % period]!);
  }
  return sound;
}

/** A slow chord voice, slightly out of tune with itself, that swells and fades. */
export function pad(pitch: number, seconds: number, volume: number): Sound {
  return make(seconds, (time) => {
    // A negative number to the power of 0.7 is NaN; the limit of 1 keeps the sine from going below
    // zero.
    const swell = Math.sin(Math.PI * Math.min(1, time / seconds)) ** 0.7;
    const voice = (detune: number) => {
      const phase = turn * pitch * detune * time;
      return Math.sin(phase) + 0.28 * Math.sin(2 * phase) + 0.1 * Math.sin(3 * phase);
    };
    // At 220 Hz the two voices lie 0.66 Hz apart, so they beat against each other about every 1.5
    // seconds.
    return (voice(0.9985) + voice(1.0015)) * 0.5 * swell * volume * (0.9 + 0.1 * Math.sin(turn * 0.3 * time));
  });
}

export function bass(pitch: number, seconds: number, volume: number): Sound {
  return make(seconds, (time) => {
    const shape = Math.min(1, time / 0.01) * Math.exp(-time * 1.6) * Math.min(1, (seconds - time) / 0.05);
    return Math.tanh(1.6 * Math.sin(turn * pitch * time) + 0.3 * Math.sin(turn * 2 * pitch * time)) * shape * volume;
  });
}

/** A hand drum: a falling tone under a short slap. */
export function drum(pitch: number, volume: number): Sound {
  let state = 7;
  return make(0.35, (time) => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    const slap = (state / 0x3fffffff - 1) * Math.exp(-time * 90) * 0.5;
    // The 6 extra turns run out at rate 22, so the tone starts 6 * 22 = 132 Hz too high: a pitch
    // of 52 begins at 184 Hz and sinks to 52.
    return (Math.sin(turn * (pitch * time + 6 * (1 - Math.exp(-time * 22)))) * Math.exp(-time * 13) + slap) * volume;
  });
}

export function shaker(volume: number): Sound {
  let state = 99;
  let last = 0;
  return make(0.09, (time) => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    const noise = state / 0x3fffffff - 1;
    // The difference between neighbouring values takes the low part out of the noise.
    const bright = noise - last;
    last = noise;
    return bright * Math.sin(Math.PI * (time / 0.09)) ** 2 * volume;
  });
}

export interface Played {
  at: number;
  sound: Sound;
}

/** Lays the sounds on one track, with a little room around them. */
export function mix(seconds: number, played: Played[], room = 0.22): Sound {
  const track = new Float32Array(Math.floor(seconds * sampleRate));
  for (const { at, sound } of played) {
    const start = Math.floor(at * sampleRate);
    // Cuts off what would run past the track. A sound that starts after the end gives a negative
    // number, and no rounds.
    const end = Math.min(sound.length, track.length - start);
    for (let place = 0; place < end; place += 1) track[start + place]! += sound[place]!;
  }
  for (const [delay, part] of [[0.067, 0.5], [0.113, 0.4], [0.191, 0.32], [0.307, 0.25]] as const) {
    const shift = Math.floor(delay * sampleRate);
    // Reads what this same pass has already written, so each echo is echoed again, weaker by part
    // * room.
    for (let place = shift; place < track.length; place += 1) track[place]! += track[place - shift]! * part * room;
  }
  // Starting from 0.001 avoids a division by zero in silence. As the peak is divided out, volumes
  // count only against each other; the loudest sample ends near tanh(1.1) * 0.85 = 0.68.
  const peak = track.reduce((highest, value) => Math.max(highest, Math.abs(value)), 0.001);
  return track.map((value) => Math.tanh((value / peak) * 1.1) * 0.85);
}

export function writeWave(file: string, sound: Sound): void {
  const bytes = Buffer.alloc(44 + sound.length * 2);
  bytes.write('RIFF', 0);
  bytes.writeUInt32LE(36 + sound.length * 2, 4);
  bytes.write('WAVEfmt ', 8);
  bytes.writeUInt32LE(16, 16);
  bytes.writeUInt16LE(1, 20);
  bytes.writeUInt16LE(1, 22);
  bytes.writeUInt32LE(sampleRate, 24);
  bytes.writeUInt32LE(sampleRate * 2, 28);
  bytes.writeUInt16LE(2, 32);
  bytes.writeUInt16LE(16, 34);
  bytes.write('data', 36);
  bytes.writeUInt32LE(sound.length * 2, 40);
  // writeInt16LE throws on a number out of range, hence the limits before scaling.
  sound.forEach((value, at) => bytes.writeInt16LE(Math.round(Math.max(-1, Math.min(1, value)) * 32767), 44 + at * 2));
  writeFileSync(file, bytes);
}
