/*
 * Paints five science fiction posters, each a title description plus a paint function that builds
 * its picture from back to front on the given sheet. Depth comes from order and masking: clips
 * keep surface detail inside a planet, ring halves are drawn on either side of it, and one scene
 * is composed on a second canvas before being cut to a silhouette. Random values taken from the
 * sheet vary the aurora, crumbs and towers. Grain goes over each finished picture, and the closing
 * record maps slugs to posters.
 */
import { outlines, person, stamp } from '../figures';
import { ridge, swell } from '../land';
import { disc, faint, glow, grain, ground, marble, ramp, shade, smoke, stars } from '../light';
import { layer } from '../sheet';
import type { Poster } from './poster';

const saturnReturn: Poster = {
  title: {
    lines: ['Saturn', 'Return'],
    font: 'Michroma',
    colour: '#fff0da',
    block: true,
    leading: 1.2,
    tall: { y: 0.87, width: 0.72 },
    wide: { y: 0.42, width: 0.27 },
  },
  paint(p) {
    ground(p, ['#05060f', '#14122b', '#40224a']);
    smoke(p, '#8a3d6b', { scale: 2.2, swirl: 1.6, from: 0.45, to: 0.85, strength: 0.5 });
    stars(p, 420, 1);
    const g = p.g;
    const x = p.w * (p.tall ? 0.52 : 0.72);
    const y = p.h * (p.tall ? 0.36 : 0.44);
    const size = p.u * (p.tall ? 25 : 24);
    // Shared by the rings and the cloud bands, so the planet's stripes stay parallel to its rings.
    const tilt = -0.35;
    glow(p, x, y, size * 2.4, '#ff9e5e', 0.45);
    // Draws one half of the ring system. With y growing downwards, angles from 0 to pi trace the
    // lower half, which is the near side. The far half is painted before the planet and the near
    // half after it, which makes the rings pass around the globe.
    const rings = (front: boolean) => {
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(tilt);
        for (let ring = 0; ring < 46; ring += 1) {
          // Leaving out three rings opens a dark gap at about 1.91 to 1.96 planet radii; the rest
          // run from 1.32 to 2.31.
          if (ring === 27 || ring === 28 || ring === 29) continue;
          const far = size * (1.32 + ring * 0.022);
          // Opacity swings between 0.2 and 0.9. The remainder by 7 is tested first: ring 7 is
          // dark, ring 9 takes the orange tone because it divides by 3, and ring 10 is cream.
          g.strokeStyle = faint(ring % 7 < 2 ? '#8a5a55' : ring % 3 ? '#f3c99a' : '#d9976e', 0.55 + 0.35 * Math.sin(ring * 1.7));
          g.lineWidth = size * 0.021;
          g.beginPath();
          g.ellipse(0, 0, far, far * 0.25, 0, front ? 0 : Math.PI, front ? Math.PI : Math.PI * 2);
          g.stroke();
        }
      });
    };
    rings(false);
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, size, 0, Math.PI * 2);
      // The clip is set in sheet coordinates before the origin moves, and it goes on trimming the
      // bands and the shadow, which are both drawn larger than the disc.
      g.clip();
      g.translate(x, y);
      g.rotate(tilt);
      for (let band = -20; band <= 20; band += 1) {
        // A remainder in JavaScript keeps the sign of its left side, so 6 is added before taking
        // it again. Band -20 gives -140 % 6 = -2, which becomes index 4 rather than a missing
        // entry.
        g.fillStyle = ['#f6d3a0', '#e9b37d', '#f2c38f', '#d89468', '#efbd86', '#c77d5a'][((band * 7) % 6 + 6) % 6]!;
        g.fillRect(-size * 1.2, band * size * 0.055 + Math.sin(band) * size * 0.01, size * 2.4, size * 0.06);
      }
      // Turning back removes the tilt before the shadow, so the light comes from the upper left of
      // the sheet and not of the planet.
      g.rotate(-tilt);
      const night = g.createRadialGradient(-size * 0.45, -size * 0.45, size * 0.35, -size * 0.3, -size * 0.3, size * 1.45);
      night.addColorStop(0, '#1a0a1a00');
      night.addColorStop(0.6, '#2a0f2a88');
      night.addColorStop(1, '#0a0412f5');
      g.fillStyle = night;
      g.fillRect(-size, -size, size * 2, size * 2);
    });
    rings(true);
    const ship = p.u * 2.4;
    layer(p, {}, () => {
      g.translate(x - size * (p.tall ? 1.1 : 1.5), y + size * 1.35);
      g.rotate(-0.5);
      // The engine glow is drawn before the hull, which keeps the ship's silhouette crisp against
      // it.
      glow(p, -ship * 1.2, 0, ship * 2.2, '#7fd8ff', 0.9);
      g.fillStyle = '#f6f1ea';
      g.fill(new Path2D(`M${-ship} ${-ship * 0.22} L${ship} ${-ship * 0.1} L${ship * 1.5} 0 L${ship} ${ship * 0.1} L${-ship} ${ship * 0.22}Z M${-ship * 0.8} ${-ship * 0.2} L${-ship * 0.2} ${-ship * 0.75} L${ship * 0.2} ${-ship * 0.15}Z M${-ship * 0.8} ${ship * 0.2} L${-ship * 0.2} ${ship * 0.75} L${ship * 0.2} ${ship * 0.15}Z`));
    });
    // Darkens the side where the title goes: the bottom on a tall sheet, the left on a wide one.
    shade(p, p.tall ? 'bottom' : 'left', '#080611', 0.75, 0.4);
    grain(p, 0.08);
  },
};

const quietOrbit: Poster = {
  title: {
    lines: ['Quiet Orbit'],
    font: 'Syncopate',
    weight: 400,
    colour: '#eaf8ff',
    tracking: 0.06,
    tall: { y: 0.17, width: 0.72, lines: ['Quiet', 'Orbit'], leading: 1.4 },
    wide: { y: 0.2, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#01030a', '#041022']);
    stars(p, 380, 1);
    const g = p.g;
    const reach = p.w * (p.tall ? 1.25 : 0.95);
    const x = p.w * (p.tall ? 0.62 : 0.56);
    // Adding the radius puts the top of the planet, not its centre, at 0.62 or 0.58 of the height,
    // so changing reach alters the curve but leaves the horizon where it is.
    const y = p.h * (p.tall ? 0.62 : 0.58) + reach;
    // Halos go from widest and faintest to narrowest and strongest. The planet painted next hides
    // all but their rims, which leaves a thin band of air along the horizon.
    for (const [grow, colour, strength] of [[1.06, '#1c6dd0', 0.22], [1.035, '#3fa2ff', 0.4], [1.014, '#a8e2ff', 0.75]] as const) {
      layer(p, { filter: `blur(${p.u * 1.3}px)` }, () => disc(p, x, y, reach * grow, faint(colour, strength)));
    }
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, reach, 0, Math.PI * 2);
      g.clip();
      g.fillStyle = ramp(p, ['#2a7fc4', '#0d3f7c', '#04142f'], y - reach, p.h);
      g.fillRect(0, 0, p.w, p.h);
      smoke(p, '#1f6b57', { scale: 3, swirl: 1.5, from: 0.55, to: 0.62, strength: 0.75 });
      smoke(p, '#ffffff', { scale: 5, flat: 2.5, swirl: 2, from: 0.48, to: 0.78, strength: 0.95 });
      const night = g.createLinearGradient(p.w, p.h * 0.5, p.w * 0.05, p.h);
      night.addColorStop(0, '#02081800');
      night.addColorStop(1, '#020818f2');
      g.fillStyle = night;
      g.fillRect(0, 0, p.w, p.h);
    });
    glow(p, p.w * 0.96, p.h * (p.tall ? 0.6 : 0.55), p.u * 42, '#fff3d4', 1);
    layer(p, {}, () => {
      g.translate(p.w * (p.tall ? 0.42 : 0.6), p.h * (p.tall ? 0.43 : 0.4));
      g.rotate(-0.28);
      g.scale(p.u * 0.25, p.u * 0.25);
      const metal = g.createLinearGradient(0, -30, 0, 30);
      metal.addColorStop(0, '#f7fbff');
      metal.addColorStop(1, '#5f7893');
      g.strokeStyle = metal;
      g.lineWidth = 6;
      g.beginPath();
      g.ellipse(0, 0, 52, 19, 0, 0, Math.PI * 2);
      g.stroke();
      g.lineWidth = 2.4;
      g.stroke(new Path2D('M-52 0 L52 0 M0 -19 L0 19 M-36 -14 L36 14 M36 -14 L-36 14'));
      g.fillStyle = metal;
      g.fillRect(-7, -42, 14, 84);
      g.fillStyle = '#d8a13a';
      // Each panel is 44 wide and centred on x 34 or -34. For side 1 and row 1 it covers 12 to 56
      // across and 33 to 46 down.
      for (const side of [-1, 1]) for (const row of [-1, 1]) g.fillRect(side * 34 - 22, row * 40 - 7, 44, 13);
      g.fillStyle = '#ffe9a8';
      // Lights follow the same 52 by 19 ellipse as the ring. Twelve steps of 1 / 1.9 radians make
      // about 6.32, nearly one full turn, so the spacing looks even all round.
      for (let light = 0; light < 12; light += 1) g.fillRect(Math.cos(light / 1.9) * 52 - 1.2, Math.sin(light / 1.9) * 19 - 1, 2.4, 2);
    });
    grain(p, 0.07);
  },
};

const zeroKelvin: Poster = {
  title: {
    lines: ['Zero', 'Kelvin'],
    font: 'Krona One',
    colour: '#f4ffff',
    leading: 1,
    block: true,
    tall: { y: 0.88, width: 0.6, height: 0.2 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#03101f', '#0a3145', '#2a7f86']);
    stars(p, 260, 0.6);
    const g = p.g;
    for (const [colour, base, high, strength] of [['#4bffc0', 0.42, 0.34, 0.5], ['#4fd0ff', 0.5, 0.26, 0.4], ['#b98bff', 0.36, 0.3, 0.35]] as const) {
      // Screen blending lets overlapping curtains brighten each other, and the blur melts the
      // separate vertical strips into one sheet of light.
      layer(p, { globalCompositeOperation: 'screen', filter: `blur(${p.u * 0.8}px)` }, () => {
        const phase = p.random() * 9;
        for (let x = 0; x < p.w; x += p.u * 0.7) {
          const across = x / p.w;
          const foot = p.h * (base + 0.06 * Math.sin(across * 7 + phase) + 0.03 * Math.sin(across * 17 + phase));
          // The squared sine cannot go negative, so the factor stays between 0.45 and 1.1. For the
          // first curtain that means strips from about 0.15 to 0.37 of the sheet's height.
          const tall = p.h * high * (0.45 + 0.4 * Math.sin(across * 11 + phase * 2) ** 2 + p.random() * 0.25);
          const fill = g.createLinearGradient(0, foot - tall, 0, foot);
          fill.addColorStop(0, faint(colour, 0));
          fill.addColorStop(0.75, faint(colour, strength * 0.55));
          fill.addColorStop(1, faint(colour, 0));
          g.fillStyle = fill;
          // Strips are 0.8 units wide but only 0.7 apart, so neighbours overlap and leave no gaps.
          g.fillRect(x, foot - tall, p.u * 0.8, tall);
        }
      });
    }
    const x = p.w * (p.tall ? 0.56 : 0.7);
    const snow = p.tall ? 0.66 : 0.74;
    ridge(p, { base: snow - 0.06, height: 0.2, fill: ['#2a6a80', '#14455a'], peaks: 3.5, rough: 6, lit: '#c8f4f266', litFrom: 'right' });
    ridge(p, { base: snow, height: 0.05, fill: ['#d7f2f2', '#7db8c4'], peaks: 1.4, rough: 4 });
    const floor = p.h * (snow + 0.005);
    for (const [dx, size] of [[0, 9], [-14, 5.5], [13, 6]] as const) {
      layer(p, { fillStyle: ramp(p, ['#eefcff', '#4a7f93'], floor - size * p.u, floor) }, () => {
        g.beginPath();
        // Going from pi to 0 in the default clockwise direction traces the upper half, a dome
        // resting on the floor line.
        g.arc(x + dx * p.u, floor, size * p.u, Math.PI, 0);
        g.fill();
      });
      layer(p, { strokeStyle: '#1c4d6255', lineWidth: p.u * 0.16 }, () => {
        for (let rib = 1; rib < 5; rib += 1) {
          g.beginPath();
          // Ribs share the dome's full height and differ in width, so all meet at the top like
          // lines of longitude. On the largest dome their half-widths are 1.8, 3.6, 5.4 and 7.2
          // units.
          g.ellipse(x + dx * p.u, floor, (size * p.u * rib) / 5, size * p.u, 0, Math.PI, 0);
          g.stroke();
        }
      });
    }
    glow(p, x, floor - p.u * 2, p.u * 15, '#ffb45c', 0.95);
    g.fillStyle = '#ffe2a4';
    g.fillRect(x - p.u * 1.3, floor - p.u * 4.4, p.u * 2.6, p.u * 4.4);
    person(p, x - p.u * 20, floor + p.u * 8, p.u * 9, { fill: '#d94a2b', dress: 'coat', walking: true });
    ridge(p, { base: 1.02, height: 0.15, fill: ['#a5d6dc', '#1d5468'], peaks: 1, rough: 3 });
    shade(p, p.tall ? 'bottom' : 'left', '#042033', 0.85, 0.4);
    grain(p, 0.08);
  },
};

const memoryMerchant: Poster = {
  title: {
    lines: ['The Memory', 'Merchant'],
    font: 'Unbounded',
    weight: 500,
    colour: '#241338',
    leading: 1.1,
    tall: { y: 0.1, width: 0.82 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#f8e9e2', '#f1cfd0']);
    const x = p.w * (p.tall ? 0.5 : 0.76);
    const size = p.h * (p.tall ? 0.79 : 0.97);
    layer(p, { globalAlpha: 0.5 }, () => disc(p, x, p.h * (p.tall ? 0.5 : 0.45), size * 0.42, '#f6b6ae'));
    // The scene inside the head needs its own canvas, because the mask below erases whatever lies
    // outside the face and would take the background with it. Equal dimensions keep coordinates
    // the same on both. It relies on document, so this painter needs a page to run in.
    const art = document.createElement('canvas');
    art.width = p.w;
    art.height = p.h;
    // A copy of the sheet with another context sends the drawing helpers to the second canvas
    // while width, height and unit stay the same.
    const inside = { ...p, g: art.getContext('2d')! };
    marble(inside, ['#150c33', '#3a1d6e', '#c23b78', '#ff8a5c', '#ffd98a'], { scale: 2.6, swirl: 2.6 });
    stars(inside, 260, 1);
    glow(inside, x + size * 0.05, p.h * 0.42, size * 0.3, '#ffe2a8', 0.7);
    disc(inside, x - size * 0.06, p.h * (p.tall ? 0.44 : 0.34), size * 0.09, ['#fff6dc', '#ffc98a']);
    ridge(inside, { base: 0.74, height: 0.16, fill: ['#3b1a5a', '#1c0c36'], peaks: 4, rough: 6 });
    swell(inside, 0.92, 0.1, ['#1a0b33', '#0c0520'], 1.3);
    person(inside, x - size * 0.02, p.h * 0.84, p.u * 10, { fill: '#0c0520', dress: 'coat', hat: true, bag: true });
    // From here a new shape keeps existing pixels only where it is opaque itself. The face must
    // therefore be the last thing drawn on this canvas, and its black serves purely as coverage.
    inside.g.globalCompositeOperation = 'destination-in';
    stamp(inside, outlines.face, x, p.h + 2, size, '#000000');
    p.g.drawImage(art, 0, 0);
    for (let at = 0; at < 34; at += 1) {
      // The power below 1 pushes values upwards, 0.5 becoming about 0.62, so more crumbs drift far
      // from the head. Those far ones are also smaller and fainter: at 1 they keep 0.4 of their
      // side and an opacity of 0.5.
      const far = p.random() ** 0.7;
      const side = p.u * (0.5 + p.random() * 2.2) * (1 - far * 0.6);
      layer(p, { fillStyle: ['#3a1d6e', '#c23b78', '#ff8a5c', '#150c33'][at % 4]!, globalAlpha: 0.9 - far * 0.4 }, () => {
        p.g.translate(x - size * 0.36 - far * p.u * (p.tall ? 8 : 16), p.h * (p.tall ? 0.36 : 0.2) + (p.random() - 0.5) * size * 0.5);
        p.g.rotate(p.random() * 3);
        p.g.fillRect(-side / 2, -side / 2, side, side);
      });
    }
    grain(p, 0.12);
  },
};

const secondSun: Poster = {
  title: {
    lines: ['Second Sun'],
    font: 'Righteous',
    colour: '#fff1cf',
    tall: { y: 0.12, width: 0.8 },
    wide: { y: 0.27, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#3a1255', '#b2306a', '#ff7b4f', '#ffc36b']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.4 : 0.66);
    disc(p, x, p.h * 0.46, p.u * 20, ['#fff2b8', '#ffb14a']);
    disc(p, x + p.u * 25, p.h * 0.34, p.u * 7.5, ['#ffe4e9', '#ff7d9a']);
    // The bars reuse a colour from the sky's gradient, so they read as slits in the sun. They
    // thicken downwards from 0.25 to 1.81 units, and at 44 wide they cross the whole 40-unit disc.
    layer(p, { fillStyle: '#ff7b4f' }, () => {
      for (let bar = 0; bar < 7; bar += 1) g.fillRect(x - p.u * 22, p.h * 0.46 + p.u * (2 + bar * 2.8), p.u * 44, p.u * (0.25 + bar * 0.26));
    });
    const towers = (colour: Parameters<typeof ramp>[1], base: number, count: number, tall: number) => {
      g.fillStyle = ramp(p, colour, p.h * (base - tall), p.h * base);
      for (let at = 0; at < count; at += 1) {
        // Each tower gets its own slot and stays in the middle 60 percent of it, which varies the
        // spacing without bunching. With 8 towers the first falls between 0.025 and 0.1 of the
        // width.
        const cx = ((at + 0.2 + p.random() * 0.6) / count) * p.w;
        const height = p.h * tall * (0.4 + p.random() * 0.6);
        const wide = p.u * (1.6 + p.random() * 3);
        g.beginPath();
        // The foot goes 4 pixels below the base line, and the swell painted after each row is
        // there to cover it.
        g.moveTo(cx - wide, p.h * base + 4);
        g.quadraticCurveTo(cx - wide * 0.25, p.h * base - height * 0.4, cx - wide * 0.2, p.h * base - height);
        g.lineTo(cx + wide * 0.2, p.h * base - height);
        g.quadraticCurveTo(cx + wide * 0.25, p.h * base - height * 0.4, cx + wide, p.h * base + 4);
        g.fill();
        g.beginPath();
        g.ellipse(cx, p.h * base - height, wide * 1.5, wide * 0.42, 0, 0, Math.PI * 2);
        // Saucer and dome share one path. Both run clockwise, so their overlap fills solid instead
        // of cutting a hole.
        g.arc(cx, p.h * base - height, wide * 0.85, Math.PI, 0);
        g.fill();
      }
    };
    towers(['#d9486a', '#ff9360'], 0.7, p.tall ? 8 : 14, 0.3);
    swell(p, 0.73, 0.05, ['#c13a63', '#8a2257'], 1.2);
    towers(['#7a1c55', '#9c2b5a'], 0.76, p.tall ? 5 : 8, 0.26);
    swell(p, 0.84, 0.1, ['#7a1c55', '#4b1148'], 0.9);
    // The returned height function places the walker, and it has to be given the same fraction
    // that sets the x position, or the feet would leave the slope.
    const dune = swell(p, 0.99, 0.14, ['#3b0e40', '#1c0626'], 0.7, 0.35);
    const stand = p.tall ? 0.66 : 0.62;
    person(p, stand * p.w, dune(stand) + p.u * 0.8, p.u * 12, { fill: '#140420', dress: 'coat', bag: true });
    grain(p, 0.12);
  },
};

export const scienceFiction: Record<string, Poster> = {
  'saturn-return': saturnReturn,
  'quiet-orbit': quietOrbit,
  'zero-kelvin': zeroKelvin,
  'the-memory-merchant': memoryMerchant,
  'second-sun': secondSun,
};
