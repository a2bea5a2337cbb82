/** Runs in the browser. */
async function draw() {
  // The logo stays as long as the app's own does.
  const logo = new Promise((resolve) => setTimeout(resolve, 500));
  // `draw` reaches the browser as its own source text, so it may use only what it declares itself
  // or what the page has, such as `__CONFIG__`.
  const { _id, displayAppName } = (window as unknown as { __CONFIG__: { _id: string; displayAppName: string } }).__CONFIG__;
  const about = { 'app-id': _id, 'x-consumer': 'phone', 'x-platform': 'web', 'x-origin-country': 'India' };
  const read = async (path: string) => {
    const reply = await fetch(path, { headers: { ...about, 'x-client-timestamp': new Date().toISOString() } });
    const answer = await reply.json();
    return answer.data ?? answer;
  };
  const element = (name: string, text = '', attributes: Record<string, string> = {}) => {
    const made = document.createElement(name);
    made.textContent = text;
    for (const [key, value] of Object.entries(attributes)) made.setAttribute(key, value);
    return made;
  };
  const picture = (src: string, width: number) => element('img', '', { src, width: String(width) });

  // Every request to the back end names the visitor's country.
  await fetch('/country');
  const channels: { _id: string; name: string; showOnAppTopBar?: boolean }[] = await read(`/api/channels?appId=${_id}`);
  const tops = channels.filter(({ showOnAppTopBar }) => showOnAppTopBar);
  // There must be at least one channel for the top bar, since the first of them supplies all the
  // playlists.
  const { playlists } = await read(`/api/zemblo/channels/${tops[0]!._id}?delta=0&limit=35&primary=true&appId=${_id}`);

  const bar = element('nav');
  bar.append(element('b', displayAppName), ...tops.map(({ name }) => element('button', name)));
  // The first playlist gives only its first entry, for the banner; the others become rows.
  const [hero, ...rows] = playlists;
  const [film] = hero.content;
  const banner = element('header');
  banner.append(element('h1', film.title), element('p', film.description), picture(film.horizontalThumbnail, 600));
  // At most three rows of ten pictures, so with the banner's no more than 31 are drawn.
  const lists = rows.slice(0, 3).map(({ name, content }: { name: string; content: { verticalThumbnail: string }[] }) => {
    const row = element('section');
    // `scroll` waits for this label before it begins, so a page handed to it as `html` needs one.
    row.append(element('h2', name, { 'aria-label': 'Playlist name' }));
    row.append(...content.slice(0, 10).map(({ verticalThumbnail }) => picture(verticalThumbnail, 153)));
    return row;
  });
  // Everything goes in at once, beneath the logo. The logo's 500 ms began before the first
  // request, so slow answers use them up and add no second wait here.
  document.getElementById('root')!.replaceChildren(bar, banner, ...lists);
  await logo;
  document.getElementById('app-loader')?.remove();
}

/**
 * This can stay outside `draw` because `plainPage` writes it into the page as a style of its own.
 */
const STYLE = `
  #root { display: block; overflow: auto; color: #fff; font: 16px sans-serif; }
  header { display: flex; height: 330px; } section { white-space: nowrap; overflow: hidden; } img { object-fit: cover; }
`;

/** The app's own page with a few lines of hand-written code in place of the app: the same requests, much the same picture. */
export const plainPage = (html: string) =>
  html
    .replace(/<script type="module".*?<\/script>|<link rel="modulepreload".*?>/g, '')
    .replace('</body>', () => `<style>${STYLE}</style><script>(${draw.toString()})()</script></body>`);
