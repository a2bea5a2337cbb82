import { useMemo } from 'react';
import { unstable_createElement as createElement } from 'react-native-web';
import type { DrawingProps } from './contract';

const SVG = 'http://www.w3.org/2000/svg';

/** As a picture a customer's file can run no script and load nothing. It is told its colour before, for pages' styles don't reach it. */
function addressOf(xml: string, fill?: string): string | undefined {
  const { documentElement: root } = new DOMParser().parseFromString(
    /\sxmlns=/.test(xml) ? xml : xml.replace('<svg', `<svg xmlns="${SVG}"`),
    'image/svg+xml',
  );
  if (root.nodeName !== 'svg') return undefined;
  if (fill) root.setAttribute('fill', fill);
  return `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(root))}`;
}

export function Drawing({ xml, width, height, fill }: DrawingProps) {
  const src = useMemo(() => addressOf(xml, fill), [xml, fill]);
  return createElement('img', { src, alt: '', decoding: 'sync', draggable: false, style: { width, height, pointerEvents: 'none' } });
}

export async function readDrawing(uri: string): Promise<string | null> {
  const reply = await fetch(uri);
  return reply.ok ? reply.text() : null;
}
