import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** A module's text ends with its number and the list of modules that it needs. */
function readModule(code) {
  const start = Math.max(...[',[', ',{"0":', ',{"paths":'].map((beginning) => code.lastIndexOf(beginning)));
  const [, id] = /,(\d+)$/.exec(code.slice(Math.max(0, start - 10), start)) ?? [];
  if (!id) throw new Error(`Not a module: ${code.slice(0, 80)}`);
  const { paths = {}, ...needed } = JSON.parse(code.slice(start + 1, code.lastIndexOf(');')));
  // What is fetched on demand, with the name that it is called by. The bundler gives no file to what others share.
  const fetched = Array.from(code.matchAll(/\(\w+\[(\d+)\],\s*\w+\.paths(?:,\s*"([^"]*)")?\)/g), ([, index, name = 'shared']) => ({
    id: needed[index],
    name: name.split('/').at(-1).replace(/\W/g, ''),
  }));
  const onDemand = new Set(fetched.map((each) => each.id));
  return { id: Number(id), start, code, paths, needed, fetched, needs: Object.values(needed).filter((dep) => !onDemand.has(dep)) };
}

/** Tells a module from which files it gets what it fetches. */
function withPaths(module, files) {
  const paths = { ...module.paths };
  for (const { id } of module.fetched) if (files.has(id)) paths[id] = files.get(id);
  return { ...module, code: `${module.code.slice(0, module.start + 1)}${JSON.stringify({ ...module.needed, paths })});\n` };
}

function readChunk(folder, name) {
  const parts = readFileSync(join(folder, name), 'utf8').split(/^(?=__[dr]\()/m);
  return {
    name,
    start: parts.filter((part) => !part.startsWith('__d(') && !part.startsWith('__r(')),
    modules: parts.filter((part) => part.startsWith('__d(')).map(readModule),
    runs: parts.filter((part) => part.startsWith('__r(')),
  };
}

/** No file may need a module that comes neither with it nor with the page. */
function checkWhole(chunks, withPage) {
  const known = new Set(chunks.flatMap(({ modules }) => modules.map(({ id }) => id)));
  const there = new Set(withPage.flatMap(({ modules }) => modules.map(({ id }) => id)));
  for (const { name, modules } of chunks) {
    const own = new Set(modules.map(({ id }) => id));
    const missing = modules.flatMap(({ needs }) => needs).filter((id) => known.has(id) && !own.has(id) && !there.has(id));
    if (missing.length) throw new Error(`${name} would lack the modules ${[...new Set(missing)].join(', ')}.`);
  }
}

/**
 * The bundler puts whatever two screens share into a file that every page loads before anything shows, so that
 * each new screen makes the first one slower. This leaves there only what the first screen needs, and gives
 * the rest to each of the screens that use it; a module that comes a second time is skipped by the runtime.
 */
export function splitShared(build) {
  const folder = join(build, '_expo/static/js/web');
  const chunks = readdirSync(folder).filter((name) => name.endsWith('.js') && !name.startsWith('__expo')).map((name) => readChunk(folder, name));
  const shared = chunks.find(({ name }) => name.startsWith('__common'));
  const entry = chunks.find(({ runs }) => runs.length);
  if (!shared || !entry) throw new Error('The build has no file that all pages share, or none that starts them.');

  // What is fetched on demand but shared by several screens gets a file of its own, as everything else that is fetched.
  const address = '/_expo/static/js/web/';
  const all = chunks.flatMap((chunk) => chunk.modules);
  const files = new Map();
  for (const { fetched, paths } of all) {
    for (const { id, name } of fetched) {
      if (id in paths || files.has(id)) continue;
      const file = `${name}-${createHash('md5').update(String(id)).digest('hex')}.js`;
      files.set(id, address + file);
      chunks.push({ name: file, start: [], modules: [all.find((module) => module.id === id)], runs: [] });
    }
  }
  for (const chunk of chunks) {
    chunk.modules = chunk.modules.map((module) => (module.fetched.some(({ id }) => files.has(id)) ? withPaths(module, files) : module));
  }

  const modules = new Map(chunks.flatMap((chunk) => chunk.modules).map((module) => [module.id, module]));
  const reach = (roots) => {
    const reached = new Set();
    const wait = [...roots];
    while (wait.length) {
      const { id, needs } = wait.pop();
      if (reached.has(id)) continue;
      reached.add(id);
      wait.push(...needs.map((need) => modules.get(need)).filter(Boolean));
    }
    return reached;
  };

  // The first screen comes with the file that starts the app.
  const early = reach(entry.modules);
  const later = shared.modules.filter(({ id }) => !early.has(id));
  if (!later.length) throw new Error('Everything that screens share comes with the first one: has it grown to all of them?');
  shared.modules = shared.modules.filter((module) => !later.includes(module));
  for (const chunk of chunks) {
    if (chunk === shared || chunk === entry) continue;
    const reached = reach(chunk.modules);
    const own = new Set(chunk.modules.map(({ id }) => id));
    chunk.modules = [...later.filter(({ id }) => reached.has(id) && !own.has(id)), ...chunk.modules];
  }
  // What runs ahead of the app goes into the shared file, which arrives first, with all that it needs.
  const ahead = entry.runs.splice(0, entry.runs.length - 1);
  const runsAhead = reach(ahead.map((run) => modules.get(Number(/\d+/.exec(run)[0]))));
  entry.modules = entry.modules.filter(({ id }) => !runsAhead.has(id));
  shared.modules = [...[...runsAhead].map((id) => modules.get(id)), ...shared.modules.filter(({ id }) => !runsAhead.has(id))];
  shared.runs.push(...ahead);

  checkWhole(chunks, [entry, shared]);

  // Browsers keep these files for good, so other contents need other names.
  const texts = chunks.map(({ start, modules, runs }) => [...start, ...modules.map(({ code }) => code), ...runs].join(''));
  const contents = createHash('md5').update(texts.join()).digest('hex');
  const nameFor = (name) => name.replace(/[0-9a-f]{32}/, createHash('md5').update(name + contents).digest('hex'));
  const names = chunks.map(({ name }) => [name, nameFor(name)]);
  const rename = (text) => names.reduce((changed, [before, after]) => changed.replaceAll(before, after), text);
  chunks.forEach(({ name }, index) => {
    writeFileSync(join(folder, rename(name)), rename(texts[index]));
    if (rename(name) !== name) rmSync(join(folder, name), { force: true });
  });
  const page = join(build, 'index.html');
  writeFileSync(page, rename(readFileSync(page, 'utf8')));
}
