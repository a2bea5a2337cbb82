/*
 * Composes a whole track from a style's name, a number and a length. compose looks up the style
 * and builds a band from it: tempo, seeded chance, and functions from scale steps to pitches and
 * from times to chords. The style's play turns the band into a list of timed sounds, mix lays them
 * on one track, and the end is faded out. All draws come from one chance, so their order is part
 * of the piece: one draw more or less changes every later note.
 */
import { bass, bell, drum, mix, pad, pluck, shaker, type Played, type Sound } from './instruments';

type Chance = () => number;

interface Style {
  /** Half tones above the root that a tune may use. */
  scale: number[];
  /**
   * Hertz of step 0, before compose shifts the key.
   */
  root: number;
  /** Chords as steps of the scale, one after the other. */
  chords: number[][];
  /** Seconds of one beat. */
  beat: number;
  /**
   * The list needs no order, as mix places each sound by its own time.
   */
  play: (band: Band) => Played[];
  room: number;
}

interface Band {
  seconds: number;
  beat: number;
  chance: Chance;
  /** The pitch of a step of the scale; steps past its end go on an octave higher. */
  pitch: (step: number) => number;
  /**
   * Gives steps, which still have to go through pitch.
   */
  chordAt: (time: number) => number[];
}

/**
 * Lower softness follows the raw noise more slowly, which leaves a darker and quieter sound. With
 * a swing the volume moves between 0.35 and 1 once in that many seconds; 0 keeps it steady and
 * avoids the division.
 */
function noise(seconds: number, volume: number, softness: number, swing: number): Sound {
  let state = 5;
  let last = 0;
  // The rate has to be the sampleRate of the instruments, since mix adds sample to sample.
  return Float32Array.from({ length: Math.floor(seconds * 44100) }, (_none, at) => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    last += ((state / 0x3fffffff - 1) - last) * softness;
    const time = at / 44100;
    const sway = swing === 0 ? 1 : 0.35 + 0.65 * Math.sin((time / swing) * Math.PI) ** 2;
    return last * volume * sway * Math.min(1, time / 2, (seconds - time) / 2);
  });
}

/** A tune that mostly goes to the next note and likes to come home. */
function tune({ seconds, beat, chance, pitch, chordAt }: Band, play: (pitch: number, beats: number) => Sound, rest: number, lift = 0, unit = 1): Played[] {
  const played: Played[] = [];
  let step = 7;
  // Leaves four beats before the tune and three after it; a piece too short for that gets no tune.
  for (let at = beat * 4; at < seconds - beat * 3; ) {
    // Lengths in beats, 1.5 units on average.
    const beats = [unit, unit, unit * 2, unit * 0.5, unit * 3][Math.floor(chance() * 5)]!;
    const chord = chordAt(at);
    step += [-2, -1, -1, 0, 1, 1, 2][Math.floor(chance() * 7)]!;
    // Out of 4 to 12, or one time in four, the walk jumps to a note of the chord. The jump itself
    // isn't held to that range: 9 + 5 gives 14. The last chance is drawn only when the step is in
    // range.
    if (step < 4 || step > 12 || chance() < 0.25) step = chord[Math.floor(chance() * chord.length)]! + 5;
    // A rest of 0.6 leaves about 40 of 100 notes sounding. Silent ones still take up their time
    // below.
    if (chance() > rest) played.push({ at, sound: play(pitch(step + lift), beats) });
    at += beats * beat;
  }
  return played;
}

/**
 * The length of a scale decides where its octave lies: step 5 in a scale of five, step 7 in one of
 * seven.
 */
const minorFive = [0, 3, 5, 7, 10];
const majorFive = [0, 2, 4, 7, 9];
const major = [0, 2, 4, 5, 7, 9, 11];
const minor = [0, 2, 3, 5, 7, 8, 10];
const malkauns = [0, 3, 5, 8, 10];

/**
 * Times from `from` on, `step` apart, with a full step left after the last: 10 seconds by 3 give
 * 0, 3 and 6. A start past the end gives none.
 */
const each = (seconds: number, step: number, from = 0) => Array.from({ length: Math.max(0, Math.floor((seconds - from) / step)) }, (_none, at) => from + at * step);

/**
 * A new chord comes every 8 beats, the length of a bar, and lasts 11, so that neighbours overlap.
 */
const ambient: Style['play'] = (band) => [
  ...each(band.seconds - 6, band.beat * 8).flatMap((at) => band.chordAt(at).map((step) => ({ at, sound: pad(band.pitch(step) / 2, band.beat * 11, 0.11) }))),
  ...tune(band, (pitch, beats) => bell(pitch, 2.5 + beats, 0.15), 0.3, 0, 2),
];

/**
 * Six half beats make one round of the picking pattern, as long as the 3 beats between two low
 * notes.
 */
const acoustic: Style['play'] = (band) => [
  ...each(band.seconds - 2, band.beat / 2).map((at, index) => {
    // The pick below comes up to 12 ms late, by a chance drawn for each note before the tune draws
    // its own.
    const chord = band.chordAt(at);
    return { at: at + band.chance() * 0.012, sound: pluck(band.pitch(chord[[0, 1, 2, 1, 2, 1][index % 6]! % chord.length]!), 1.6, 0.2, 0.7) };
  }),
  ...each(band.seconds - 2, band.beat * 3).map((at) => ({ at, sound: pluck(band.pitch(band.chordAt(at)[0]!) / 2, 2.4, 0.34, 1) })),
  ...tune(band, (pitch, beats) => pluck(pitch, 1 + beats * 0.6, 0.3, 0.3), 0.25),
];

/**
 * Drum and bass come in at beat 8, the shaker at 16.5, between the drum's beats. The bass is
 * louder on the half beats, where the drum is silent.
 */
const electronic: Style['play'] = (band) => [
  ...each(band.seconds - 4, band.beat * 16).map((at) => ({ at, sound: pad(band.pitch(0) / 4, band.beat * 18, 0.3) })),
  ...each(band.seconds - 1, band.beat, band.beat * 8).map((at) => ({ at, sound: drum(52, 0.62) })),
  ...each(band.seconds - 1, band.beat, band.beat * 16.5).map((at) => ({ at, sound: shaker(0.2) })),
  ...each(band.seconds - 1, band.beat / 2, band.beat * 8).map((at, index) => ({ at, sound: bass(band.pitch(band.chordAt(at)[0]!) / 4, band.beat * 0.5, index % 2 ? 0.34 : 0.16) })),
  ...tune(band, (pitch, beats) => pluck(pitch, 0.6 + beats * 0.4, 0.3, 0), 0.2, 0, 0.5),
];

/**
 * Chord notes start 25 ms apart, like a strum, and every second shaker comes 8% of a beat late.
 */
const lofi: Style['play'] = (band) => [
  { at: 0, sound: noise(band.seconds, 0.05, 0.5, 0) },
  ...each(band.seconds - 3, band.beat * 4).flatMap((at) => band.chordAt(at).map((step, index) => ({ at: at + index * 0.025, sound: bell(band.pitch(step), 2.6, 0.12) }))),
  ...each(band.seconds - 1, band.beat * 2, band.beat * 4).flatMap((at) => [
    { at, sound: drum(58, 0.5) },
    { at: at + band.beat, sound: drum(150, 0.26) },
    { at: at + band.beat * 1.62, sound: drum(58, 0.3) },
  ]),
  ...each(band.seconds - 1, band.beat / 2, band.beat * 4).map((at, index) => ({ at: at + (index % 2 ? band.beat * 0.08 : 0), sound: shaker(index % 2 ? 0.09 : 0.15) })),
  ...each(band.seconds - 2, band.beat * 4).map((at) => ({ at, sound: bass(band.pitch(band.chordAt(at)[0]!) / 2, band.beat * 2.6, 0.34) })),
  ...tune(band, (pitch, beats) => bell(pitch, 1 + beats * 0.5, 0.09), 0.45, 2),
];

/**
 * Pads come every 12 beats while chords change every 8, so some chords get no pad.
 */
const rainy: Style['play'] = (band) => [
  { at: 0, sound: noise(band.seconds, 0.3, 0.35, 0) },
  ...each(band.seconds - 8, band.beat * 12).map((at) => ({ at, sound: pad(band.pitch(band.chordAt(at)[0]!) / 4, band.beat * 15, 0.5) })),
  ...tune(band, (pitch, beats) => bell(pitch / 2, 3 + beats, 0.2), 0.5, 0, 3),
];

/**
 * The strong softening takes most of the noise's loudness, which the volume of 1.5 makes up for;
 * it swells every 7 seconds.
 */
const seaside: Style['play'] = (band) => [
  { at: 0, sound: noise(band.seconds, 1.5, 0.045, 7) },
  ...each(band.seconds - 8, band.beat * 8).flatMap((at) => band.chordAt(at).map((step) => ({ at, sound: pad(band.pitch(step) / 2, band.beat * 12, 0.08) }))),
  ...tune(band, (pitch, beats) => bell(pitch, 4 + beats, 0.06), 0.6, 0, 4),
];

/**
 * The keys are the names compose is called with; a name that isn't here makes it throw.
 */
const styles: Record<string, Style> = {
  'slow-tide': { scale: majorFive, root: 220, chords: [[0, 2, 4], [3, 5, 7], [1, 3, 6], [0, 3, 5]], beat: 0.8, play: ambient, room: 0.5 },
  'courtyard-sessions': { scale: major, root: 196, chords: [[0, 2, 4], [5, 7, 9], [3, 5, 7], [4, 6, 8]], beat: 0.52, play: acoustic, room: 0.25 },
  'neon-raga': { scale: malkauns, root: 261.6, chords: [[0, 2, 3], [0, 2, 3], [3, 5, 7], [2, 4, 5]], beat: 0.5, play: electronic, room: 0.3 },
  'lanterns-for-later': { scale: major, root: 233.1, chords: [[0, 2, 4, 6], [5, 7, 9, 11], [1, 3, 5, 7], [4, 6, 8, 10]], beat: 0.74, play: lofi, room: 0.22 },
  'the-long-verandah': { scale: majorFive, root: 174.6, chords: [[0, 2, 4], [3, 5, 7], [2, 4, 6], [0, 2, 4]], beat: 0.62, play: acoustic, room: 0.35 },
  'cold-monsoon': { scale: minorFive, root: 196, chords: [[0, 2, 4], [1, 3, 5]], beat: 0.7, play: rainy, room: 0.5 },
  'the-night-ferry': { scale: minor, root: 174.6, chords: [[0, 2, 4], [5, 7, 9], [3, 5, 7], [4, 6, 8]], beat: 1, play: seaside, room: 0.5 },
};

export const styleNames = Object.keys(styles);

/** A piece in the style of an album; the number makes it another one each time. */
export function compose(style: string, number: number, seconds: number): Sound {
  const { scale, root, chords, beat: slow, play, room } = styles[style]!;
  // The same style and number give the same piece again: 'slow-tide' number 1 starts from 7919 + 9
  // * 104729 = 950480.
  let state = number * 7919 + style.length * 104729;
  const chance = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    // At least 0 and below 1, so that a draw times a list's length, rounded down, is a valid
    // index.
    return state / 4294967296;
  };
  // Later tracks are slower: number 1 takes 0.97 of the style's beat, number 5 takes 1.09.
  const beat = slow * (0.94 + number * 0.03);
  const key = [0, -2, 3, -4, 5][number % 5]!;
  // One chord lasts a bar of 8 beats. The number shifts the first one: number 1 starts with the
  // second chord.
  const bar = beat * 8;
  const track = mix(
    seconds,
    play({
      seconds,
      beat,
      chance,
      // In 'slow-tide' number 1, step 7 is scale[2] = 4, plus 12 for the octave, minus 2 for the
      // key: 14 half tones above 220, about 494 Hz. The double remainder keeps negative steps
      // inside the scale.
      pitch: (step) => root * 2 ** ((key + scale[((step % scale.length) + scale.length) % scale.length]! + 12 * Math.floor(step / scale.length)) / 12),
      chordAt: (time) => chords[(Math.floor(time / bar) + number) % chords.length]!,
    }),
    room,
  );
  // Nobody likes a song that stops in the middle of a note.
  const fade = 3.5 * 44100;
  // Full volume until 3.5 seconds before the end; a shorter track starts out quieter.
  return track.map((value, at) => value * Math.min(1, (track.length - at) / fade));
}
