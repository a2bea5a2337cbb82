import { seasons, shortSeasons } from '../../../demo/catalogue/episodes';
import { clips } from '../../../demo/catalogue/clips';
import { newsItems } from '../../../demo/catalogue/newsItems';
import { faint, vignette } from './light';
import { posters } from './posters';
import { layer, makeSheet, randomFrom, type Sheet } from './sheet';

interface Still {
  scene: string;
  /** A colour that all pictures of one series share. */
  tint?: string;
}

const tints: Record<string, string> = {
  'the-ninth-platform': '#2a5f6b',
  'thunder-and-jasmine': '#8a2f6b',
  'harbour-unit': '#2f5488',
  'small-gods-of-the-metro': '#1f8a7a',
  'orbit-school': '#5f3fc4',
  'the-orangery': '#3f7a45',
};

export const stills: Record<string, Still> = {};
for (const [art, list] of Object.entries({ ...seasons, ...Object.fromEntries(Object.entries(shortSeasons).map(([name, season]) => [name, [season]])) })) {
  list.forEach((season, at) => season.forEach(([, , , scene], index) => (stills[`${art}-${at + 1}-${index + 1}`] = { scene, tint: tints[art] })));
}
for (const { slug, scene } of newsItems) stills[`news-${slug}`] = { scene };
for (const { slug, scene } of clips) stills[`reel-${slug}`] = { scene };

/** Stills that are only ever seen lying down. */
export const onlyWide = new Set(Object.entries(seasons).flatMap(([art, list]) => list.flatMap((season, at) => season.map((_episode, index) => `${art}-${at + 1}-${index + 1}`))));

/** A scene without its title, seen from closer, so that it is a moment of the film and no poster. */
export function drawStill(name: string, width: number, height: number): Sheet {
  const { scene, tint } = stills[name]!;
  const random = randomFrom(name);
  const whole = makeSheet(name, width, height);
  posters[scene]!.paint(whole);
  const p = makeSheet(name, width, height);
  const tall = height > width;
  const zoom = tall ? 1.12 + random() * 0.12 : 1.42 + random() * 0.22;
  // Wide scenes keep their left side free for the title.
  const x = tall ? (1 - 1 / zoom) * (0.35 + random() * 0.3) : 1 - 1 / zoom;
  const y = (1 - 1 / zoom) * (0.45 + random() * 0.4);
  p.g.drawImage(whole.g.canvas, x * width, y * height, width / zoom, height / zoom, 0, 0, width, height);
  if (tint) {
    layer(p, { globalCompositeOperation: 'color', globalAlpha: 0.38 }, () => {
      p.g.fillStyle = tint;
      p.g.fillRect(0, 0, width, height);
    });
    layer(p, { globalCompositeOperation: 'soft-light' }, () => {
      p.g.fillStyle = faint(tint, 0.5);
      p.g.fillRect(0, 0, width, height);
    });
  }
  vignette(p, 0.35);
  return p;
}
