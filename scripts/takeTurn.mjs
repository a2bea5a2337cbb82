import { createHash } from 'node:crypto';
import { readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

function isRunning(id) {
  try {
    return process.kill(id, 0);
  } catch (error) {
    return error.code === 'EPERM';
  }
}

/** When a process began, where the system tells. A container that starts again gives out the same ids. */
function startOf(id) {
  try {
    return readFileSync(`/proc/${id}/stat`, 'utf8')
      .replace(/^.*\) /s, '')
      .split(' ')[19];
  } catch {
    return '';
  }
}

const nameOf = (id) => `${id} ${startOf(id)}`;

/** Whoever was cut off has left its file behind. */
const isLeft = (file) => {
  try {
    const name = readFileSync(file, 'utf8');
    // It is there a moment before its name, and without one for good where the disk was full.
    if (!name) return Date.now() - statSync(file).mtimeMs > 1000;
    const id = Number.parseInt(name);
    return !isRunning(id) || name !== nameOf(id);
  } catch {
    return false;
  }
};

/**
 * Waits for other commands that work on the same folder: two at the same moment would do everything twice, and spoil each
 * other's. Returns what to call at the end.
 */
export function takeTurn(folder) {
  const file = join(tmpdir(), `vantor-${createHash('sha256').update(folder).digest('hex').slice(0, 16)}`);
  for (let hasSaid = false; ;) {
    try {
      writeFileSync(file, nameOf(process.pid), { flag: 'wx' });
      return () => rmSync(file, { force: true });
    } catch (error) {
      if (error.code !== 'EEXIST') throw error;
    }
    if (isLeft(file)) {
      rmSync(file, { force: true });
      continue;
    }
    if (!hasSaid) console.log('\u2022 Waiting for another command that is preparing the same');
    hasSaid = true;
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 200);
  }
}
