import { drawMark } from './mark';
import { layer, makeSheet, type Sheet } from './sheet';

/** Plain, since a gradient makes these files ten times larger. */
const ground = '#1c0e11';

function fillGround(p: Sheet, colour = ground): void {
  p.g.fillStyle = colour;
  p.g.fillRect(0, 0, p.w, p.h);
}

function icon(): Sheet {
  const p = makeSheet('icon', 1024, 1024);
  fillGround(p);
  drawMark(p, 512, 500, 760);
  return p;
}

/** Android cuts any shape out of the middle two thirds. */
function adaptiveIcon(): Sheet {
  const p = makeSheet('adaptive', 1024, 1024);
  drawMark(p, 512, 505, 560);
  return p;
}

function splash(): Sheet {
  const p = makeSheet('splash', 1024, 1024);
  drawMark(p, 512, 512, 520);
  return p;
}

function favicon(): Sheet {
  const p = makeSheet('favicon', 96, 96);
  drawMark(p, 48, 45, 128);
  return p;
}

/** The name of the service beside the mark, three times as wide as high, for headers on any ground. */
function logo(): Sheet {
  const p = makeSheet('logo', 600, 200);
  drawMark(p, 78, 97, 186);
  p.g.fillStyle = '#f0764a';
  p.g.font = '500 104px Outfit';
  p.g.letterSpacing = '-2px';
  p.g.fillText('verandah', 158, 134);
  return p;
}

/** The mark alone, where a logo has to be square or round. */
function mark(): Sheet {
  const p = makeSheet('mark', 256, 256);
  drawMark(p, 128, 118, 300);
  return p;
}

/** What is seen in the list of open apps while the app hides its screen. */
function cover(): Sheet {
  const p = makeSheet('cover', 540, 960);
  fillGround(p, '#000000');
  drawMark(p, 270, 480, 240);
  return p;
}

function placeholder(width: number, height: number): Sheet {
  const p = makeSheet('placeholder', width, height);
  fillGround(p, '#2a1b1b');
  drawMark(p, width / 2, height / 2, Math.min(width, height) * 0.6);
  layer(p, { globalAlpha: 0.86 }, () => fillGround(p, '#2a1b1b'));
  return p;
}

export const brand: Record<string, () => Sheet> = {
  'icon.png': icon,
  'adaptive-icon.png': adaptiveIcon,
  'splash.png': splash,
  'favicon.png': favicon,
  'logo.png': logo,
  'mark.png': mark,
  'black_screen.webp': cover,
  'placeholder-horizontal.webp': () => placeholder(640, 360),
  'placeholder-vertical.webp': () => placeholder(424, 600),
};

/** One frame of the video that plays while the app starts; `time` in seconds. */
export function splashFrame(time: number): Sheet {
  const p = makeSheet('splash video', 720, 1280);
  const ease = (from: number, to: number) => {
    const part = Math.min(1, Math.max(0, (time - from) / (to - from)));
    return part * part * (3 - 2 * part);
  };
  p.g.fillStyle = '#000';
  p.g.fillRect(0, 0, p.w, p.h);
  const away = ease(2.15, 2.5);
  const breath = 0.5 + 0.5 * ease(0.3, 1.3);
  layer(p, { globalAlpha: ease(0.1, 1.1) * (1 - away) }, () => {
    const glow = p.g.createRadialGradient(360, 620, 0, 360, 620, 620 * breath);
    glow.addColorStop(0, '#5a2024');
    glow.addColorStop(0.5, '#220d10');
    glow.addColorStop(1, '#000');
    p.g.fillStyle = glow;
    p.g.fillRect(0, 0, p.w, p.h);
  });
  layer(p, { globalAlpha: 1 - away }, () => drawMark(p, 360, 620, 330 * (1 + 0.05 * ease(0.9, 2.5)), ease(0, 1.3)));
  return p;
}
