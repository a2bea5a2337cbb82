import { fetchText, SvgXml } from 'react-native-svg';
import type { DrawingProps } from './contract';

export const Drawing = (props: DrawingProps) => <SvgXml {...props} />;

/** A phone's own requests read no address that is the drawing itself. */
export const readDrawing = (uri: string): Promise<string | null> => fetchText(uri);
