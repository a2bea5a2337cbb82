import { useEffect, useState } from 'react';
import { Drawing, readDrawing } from '../../../platform/drawing';
import { Picture } from '../../../platform/picture';

interface Props {
  uri: string;
  width: number;
  height: number;
  fill: string;
}

/** The same few icons stand in many places: each file is fetched once. */
const drawings = new Map<string, Promise<string | null>>();

function fetchDrawing(uri: string) {
  let drawing = drawings.get(uri);
  if (!drawing) {
    drawing = readDrawing(uri);
    drawings.set(uri, drawing);
    drawing.catch(() => drawings.delete(uri));
  }
  return drawing;
}

export function SVGDrawing({ uri, width, height, fill }: Props) {
  const [drawn, setDrawn] = useState<{ uri: string; xml: string | null }>();

  useEffect(() => {
    let shown = true;
    const set = (xml: string | null) => shown && setDrawn({ uri, xml });
    fetchDrawing(uri).then(set, () => set(null));
    return () => {
      shown = false;
    };
  }, [uri]);

  if (drawn?.uri !== uri) return null;
  // A host that lets no page read its files still lets it show them.
  if (!drawn.xml) return <Picture uri={uri} tint={fill} fit="contain" style={{ width, height }} />;
  return <Drawing xml={drawn.xml} width={width} height={height} fill={fill} />;
}
