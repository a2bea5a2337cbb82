import { readFile } from 'node:fs/promises';
import { expect, it, vi } from 'vitest';
import { staticFiles } from './staticFiles';

vi.mock('node:fs/promises', async (load) => {
  const files = await load<typeof import('node:fs/promises')>();
  return { ...files, readFile: vi.fn(files.readFile) };
});

it('a file that could not be read for a moment is there again for the next one who asks', async () => {
  const serve = staticFiles(__dirname);
  const sent: unknown[] = [];
  const response = {
    setHeader: () => response,
    writeHead: (status: number) => (sent.push(status), response),
    end: (body: Buffer) => sent.push(String(body)),
  };
  const ask = () => serve({ method: 'GET', headers: {} } as never, response as never, '/pageFor.ts');
  vi.mocked(readFile).mockRejectedValueOnce(new Error('Too many open files'));
  await expect(ask()).rejects.toThrow('Too many');
  expect(await ask()).toBe(true);
  expect(sent).toEqual([200, expect.stringContaining('pageFor')]);
});
