/*
 * Prepares a browser for drawing pictures with the title fonts. openStudio first sees that the
 * fonts are on disk, then starts the browser while Vite bundles the drawing code, and turns the
 * fonts into one style sheet. Every page it hands out gets that style and code; closing the studio
 * closes the browser with all its pages.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { chromium, type Browser, type Page } from '@playwright/test';
import { build } from 'vite';
import { titleFonts } from './draw/titleFonts';

/** Fonts are only needed for drawing; the app never loads them, so they stay out of its packages. */
const fontFolder = join(tmpdir(), 'title-fonts');

/** Without one, Playwright looks for its own. */
function findChromium(): string | undefined {
  const folders = String(process.env.PATH).split(delimiter);
  // An empty CHROMIUM_PATH counts as none, and the first match in PATH wins.
  return process.env.CHROMIUM_PATH || folders.map((folder) => join(folder, 'chromium')).find((file) => existsSync(file));
}

/**
 * Fonts stay in the temporary folder between runs, so npm is called only when one is missing.
 */
function installFonts(): void {
  const missing = titleFonts.filter((name) => !existsSync(join(fontFolder, 'node_modules/@fontsource', name)));
  if (missing.length === 0) return;
  console.log(`Fetching ${missing.length} title fonts`);
  mkdirSync(fontFolder, { recursive: true });
  writeFileSync(join(fontFolder, 'package.json'), '{"private":true}');
  // The package.json was just written without dependencies, so all fonts are named, not only the
  // missing ones.
  execFileSync('npm', ['install', '--silent', '--no-audit', '--no-fund', ...titleFonts.map((name) => `@fontsource/${name}`)], {
    cwd: fontFolder,
    stdio: 'inherit',
  });
}

/**
 * Reads the installed packages, so installFonts has to come first. The fonts go into the style as
 * data, and the page needs no files.
 */
function fontFaces(): string {
  return titleFonts
    .flatMap((name) => {
      const folder = join(fontFolder, 'node_modules/@fontsource', name);
      const { family } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8')) as { family: string };
      return readdirSync(join(folder, 'files'))
        .map((file) => /-(latin|devanagari)-(\d+)-(normal|italic)\.woff2$/.exec(file))
        .filter((match) => match !== null)
        .map(([, script, weight, style]) => {
          const data = readFileSync(join(folder, 'files', `${name}-${script}-${weight}-${style}.woff2`)).toString('base64');
          // Both scripts share a family name; the range keeps the Devanagari file from being used
          // for Latin letters.
          const range = script === 'devanagari' ? 'unicode-range:U+0900-097F,U+200C-200D,U+25CC;' : '';
          return `@font-face{font-family:"${family}";font-weight:${weight};font-style:${style};${range}src:url(data:font/woff2;base64,${data})}`;
        });
    })
    .join('\n');
}

/**
 * Keeps the bundle in memory. As an iife named 'studio' it puts its exports on window.studio once
 * a page runs it.
 */
async function drawingCode(): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      minify: false,
      lib: { entry: join(__dirname, 'draw/index.ts'), formats: ['iife'], name: 'studio' },
    },
  });
  const [bundle] = Array.isArray(result) ? result : [result];
  // Also rules out the watcher that build may return by its type.
  if (!bundle || !('output' in bundle)) throw new Error('The drawing code did not build');
  return bundle.output[0].code;
}

/** A browser whose pages hold the title fonts and the drawing code. */
export async function openStudio(): Promise<{ page: () => Promise<Page>; close: () => Promise<void> }> {
  installFonts();
  const [browser, code] = await Promise.all([
    chromium.launch({
      executablePath: findChromium(),
      args: ['--no-sandbox', '--font-render-hinting=none'],
    }) as Promise<Browser>,
    drawingCode(),
  ]);
  const style = fontFaces();
  return {
    async page() {
      const page = await browser.newPage();
      page.on('pageerror', (error) => console.error(error));
      // 0 turns the time limit off, so slow drawing isn't broken off.
      page.setDefaultTimeout(0);
      await page.setContent(`<style>${style}</style>`, { waitUntil: 'commit' });
      await page.addScriptTag({ content: code });
      return page;
    },
    close: () => browser.close(),
  };
}
