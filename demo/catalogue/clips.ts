/**
 * Lists short upright clips as plain data, each with its words, its maker, a count of views and
 * what is needed to draw it: a scene and something drifting through the air. The file imports
 * nothing, so it can be read without loading the rest of the catalogue.
 */
interface Clip {
  /**
   * Names the clip itself, not its drawing: rain-on-tin moves over the scene monsoon-letters. Each
   * clip has a different one.
   */
  slug: string;
  title: string;
  about: string;
  /**
   * The maker’s name as it is shown, not an id. Several clips may share one, as three do with The
   * Night Walker.
   */
  creator: string;
  views: number;
  /** The drawing that the clip moves over, and what is in its air. */
  scene: string;
  /**
   * A closed set, so a new kind has to be added here before a clip can use it.
   */
  air: 'rain' | 'snow' | 'sparks' | 'dust' | 'stars';
}

/** Upright clips of some seconds. Kept free of everything else, since they are filmed from it too. */
export const clips: Clip[] = [
  { slug: 'rain-on-tin', title: 'Rain on a tin roof', about: 'Twelve seconds of the only sound you need. 🌧️', creator: 'Tin Roof Studio', views: 812400, scene: 'monsoon-letters', air: 'rain' },
  { slug: 'lantern-night', title: 'The night of four thousand lanterns', about: 'Everybody writes one wish. Nobody reads them.', creator: 'The Night Walker', views: 640210, scene: 'lanterns-for-later', air: 'sparks' },
  { slug: 'paper-boat', title: 'The boat that made it to the bridge', about: 'Fold, fold, fold, let go.', creator: 'Lila Makes Things', views: 390870, scene: 'paper-boats', air: 'dust' },
  { slug: 'chai-high', title: 'Chai, poured from very high up', about: 'The secret is not looking.', creator: 'Kitchen of Ammini', views: 955300, scene: 'chai-at-four', air: 'dust' },
  { slug: 'kites-at-five', title: 'Kites at five o’clock', about: 'The whole street is on the roof.', creator: 'Tin Roof Studio', views: 274600, scene: 'kite-season', air: 'dust' },
  { slug: 'saturn-tonight', title: 'Where to find Saturn tonight', about: 'Left of the water tank. You’re welcome.', creator: 'Small Orbit', views: 501990, scene: 'saturn-return', air: 'stars' },
  { slug: 'loom-close', title: 'A loom, up close', about: 'Nine hundred years old, still in tune.', creator: 'Paper & Thread', views: 188320, scene: 'the-last-handloom', air: 'dust' },
  { slug: 'birch-snow', title: 'First snow in the birch wood', about: 'Sound on. There is almost none.', creator: 'The Night Walker', views: 333480, scene: 'the-glass-forest', air: 'snow' },
  { slug: 'jelly-lunch', title: 'Jellyfish for your lunch break', about: 'Breathe in when it opens. Breathe out when it closes.', creator: 'Small Orbit', views: 720150, scene: 'the-ocean-at-night', air: 'stars' },
  { slug: 'last-metro', title: 'The last metro has its own god', about: 'He says mind the gap.', creator: 'The Night Walker', views: 246770, scene: 'the-ninth-platform', air: 'dust' },
];
