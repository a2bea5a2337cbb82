/*
 * Draws the splash animation frame by frame in a browser page, adds a chime and has ffmpeg join
 * both into one video. The page must already hold the drawing code as window.studio.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { ffmpeg } from './ffmpeg';
import { bell, mix, writeWave } from './sound/instruments';

const frameRate = 30;
/** Nobody wants to wait for a start. */
const seconds = 1;
/** The drawing takes its time; it is shown this much faster. */
const pace = 2.2;

/** What the phone shows while the app starts. */
export async function makeSplashVideo(page: Page, target: string): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'splash-'));
  for (let frame = 0; frame < frameRate * seconds; frame += 1) {
    // The last frame, 29, shows the drawing at 29 / 30 * 2.2, about 2.13 seconds.
    const picture = await page.evaluate((time) => window.studio.drawSplashFrame(time), (frame / frameRate) * pace);
    // Three digits, counted from 0, match the %03d that ffmpeg looks for.
    writeFileSync(join(folder, `${String(frame).padStart(3, '0')}.jpg`), Buffer.from(picture, 'base64'));
  }
  // Each bell starts later and is shorter, so all three end together at 1 second.
  const chime = mix(seconds, [
    { at: 0.1, sound: bell(392, 0.9, 0.16) },
    { at: 0.22, sound: bell(493.88, 0.78, 0.14) },
    { at: 0.36, sound: bell(587.33, 0.64, 0.18) },
  ]);
  writeWave(join(folder, 'chime.wav'), chime);
  ffmpeg([
    '-framerate', String(frameRate), '-i', join(folder, '%03d.jpg'), '-i', join(folder, 'chime.wav'),
    '-c:v', 'libx264', '-preset', 'veryslow', '-crf', '24', '-pix_fmt', 'yuv420p', '-c:a', 'aac', '-b:a', '64k',
    '-movflags', '+faststart', '-shortest', target,
  ]);
  rmSync(folder, { recursive: true });
}
