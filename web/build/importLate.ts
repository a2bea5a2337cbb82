/** Files of code that are here, or on their way. */
const asked = new Map<string, Promise<unknown>>();

async function get(file: string): Promise<void> {
  const address = `/${file}`;
  // The page has these fetched from its start.
  if (document.querySelector(`[href="${address}"], [src="${address}"]`)) return;
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`${file} did not come: ${reply.status}`);
  await reply.arrayBuffer();
}

function getOnce(file: string): Promise<unknown> {
  let coming = asked.get(file);
  if (!coming) {
    coming = get(file);
    asked.set(file, coming);
    coming.catch(() => asked.delete(file));
  }
  return coming;
}

/**
 * Stands around every `import()` of a build, in place of the bundler's own. When Firefox could not import a file once, it says
 * so for as long as the page is open, also of all files that need it: under another address these would be second copies,
 * with a state of their own. So a file is imported when it lies in the browser's store, with all that it needs. Safari's
 * private windows have no store: there each file comes twice, but Safari asks again by itself.
 */
export async function __vitePreload<Module>(load: () => Promise<Module>, files: string[] = []): Promise<Module> {
  await Promise.all(files.map(getOnce));
  return load();
}
