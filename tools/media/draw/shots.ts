/*
 * Renders a shot as a run of small JPEG frames, placing everything in a frame by its moment in the
 * shot, so that a caller can ask for a shot in pieces. The scene and its title are painted once at
 * a larger size and kept for the latest shot only. Each frame then scales the painted scene,
 * scatters moving specks over it and, for a titled shot, adds the title and a black fade. One
 * frame sheet serves a whole call, so each step must leave full opacity behind for the next.
 */
import { letter, loadFonts } from './lettering';
import { posters } from './posters';
import { makeSheet, randomFrom, type Sheet } from './sheet';

export type Air = 'rain' | 'snow' | 'sparks' | 'dust' | 'stars' | 'none';

/** A camera that moves slowly over one scene. */
export interface Shot {
  scene: string;
  air: Air;
  seconds: number;
  tall?: boolean;
  /** Lets the title of the scene appear over it, and begins and ends in black. */
  titled?: boolean;
  /** Moves away from the scene instead of towards it. */
  back?: boolean;
}

interface Specks {
  colour: string;
  count: number;
  size: number;
  /** Picture heights a second, down and to the right. */
  fall: number;
  drift: number;
}

const airs: Record<Exclude<Air, 'none'>, Specks> = {
  rain: { colour: '#e6f7ff', count: 70, size: 0.4, fall: 1.9, drift: -0.35 },
  snow: { colour: '#ffffff', count: 60, size: 0.6, fall: 0.11, drift: 0.04 },
  sparks: { colour: '#ffcf7a', count: 34, size: 0.5, fall: -0.13, drift: 0.05 },
  dust: { colour: '#fff2d0', count: 24, size: 0.45, fall: -0.02, drift: 0.045 },
  stars: { colour: '#ffffff', count: 40, size: 0.38, fall: 0.006, drift: 0.012 },
};

function drawAir(p: Sheet, air: Air, time: number): void {
  if (air === 'none') return;
  const { colour, count, size, fall, drift } = airs[air];
  // The generator is made anew for each frame and read four times a speck; a speck keeps its path
  // only while the number and order of these reads stay the same.
  const random = randomFrom(air);
  const { g } = p;
  g.fillStyle = g.strokeStyle = colour;
  for (let at = 0; at < count; at += 1) {
    const near = 0.35 + random() * 0.65;
    // The second remainder brings negative values back into the picture: -0.35 becomes 0.65.
    const wrap = (value: number) => ((value % 1) + 1) % 1;
    const x = wrap(random() + drift * near * time + 0.012 * Math.sin(time * 1.3 + at)) * p.w;
    const y = wrap(random() + fall * near * time) * p.h;
    const twinkle = 0.55 + 0.45 * Math.sin(time * (1 + random() * 2) + at * 2.1);
    g.globalAlpha = near * (air === 'rain' ? 0.34 : 0.75 * twinkle);
    if (air === 'rain') {
      g.lineWidth = p.u * 0.12 * near;
      g.beginPath();
      g.moveTo(x, y);
      g.lineTo(x - p.u * 0.8 * near, y + p.u * 5 * near);
      g.stroke();
    } else {
      g.beginPath();
      g.arc(x, y, p.u * size * near, 0, Math.PI * 2);
      g.fill();
    }
  }
  g.globalAlpha = 1;
}

interface Prepared {
  scene: Sheet;
  title: Sheet;
}

const prepared = new Map<string, Prepared>();

async function prepare({ scene, tall }: Shot): Promise<Prepared> {
  const key = `${scene} ${tall}`;
  const known = prepared.get(key);
  if (known) return known;
  const poster = posters[scene]!;
  // Canvas text falls back to another font while its own is not loaded, so this must come before
  // the lettering.
  await loadFonts(poster.title);
  const size: [number, number] = tall ? [848, 1200] : [1280, 720];
  const made = { scene: makeSheet(scene, ...size), title: makeSheet(scene, ...size) };
  poster.paint(made.scene);
  letter(made.title, poster.title);
  prepared.clear();
  prepared.set(key, made);
  return made;
}

/**
 * Goes from 0 to 1 with a soft start and end and stays flat outside the span: ease(0.7, 1.7, 0.95)
 * is about 0.16.
 */
const ease = (from: number, to: number, time: number) => {
  const part = Math.min(1, Math.max(0, (time - from) / (to - from)));
  return part * part * (3 - 2 * part);
};

/** Draws `count` frames of a shot from a moment on, each as the base64 text of a JPEG file. */
export async function shoot(shot: Shot, from: number, count: number, rate: number): Promise<string[]> {
  const { scene, title } = await prepare(shot);
  const p = shot.tall ? makeSheet('frame', 360, 640) : makeSheet('frame', 640, 360);
  const frames: string[] = [];
  for (let frame = 0; frame < count; frame += 1) {
    const time = from + frame / rate;
    const way = shot.back ? 1 - time / shot.seconds : time / shot.seconds;
    const zoom = 1.02 + 0.1 * way;
    // The larger ratio covers the frame, and a zoom of at least 1.02 leaves some overhang on all
    // sides: 1280 by 720 becomes 652.8 by 367.2 in a frame of 640 by 360.
    const fit = Math.max(p.w / scene.w, p.h / scene.h) * zoom;
    const [wide, high] = [scene.w * fit, scene.h * fit];
    p.g.drawImage(scene.g.canvas, (p.w - wide) * (0.5 + 0.25 * way), (p.h - high) / 2, wide, high);
    drawAir(p, shot.air, time);
    if (shot.titled) {
      p.g.globalAlpha = ease(0.7, 1.7, time);
      p.g.drawImage(title.g.canvas, 0, 0, p.w, p.h);
      // In a shot of five seconds the black returns between 4.4 and 4.95, so the last frame at 24
      // a second, at 4.958, is fully black.
      p.g.globalAlpha = 1 - ease(0, 0.6, time) + ease(shot.seconds - 0.6, shot.seconds - 0.05, time);
      p.g.fillStyle = '#000000';
      p.g.fillRect(0, 0, p.w, p.h);
      p.g.globalAlpha = 1;
    }
    frames.push(p.g.canvas.toDataURL('image/jpeg', 0.9).slice('data:image/jpeg;base64,'.length));
  }
  return frames;
}
