import { Icon } from '../../component/UI';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

type Glyph = readonly [iconType: number, iconName: string];

const PICTURE: Glyph = [2, 'image'];
const FILM: Glyph = [2, 'videocam-outline'];
const SOUND: Glyph = [0, 'file-audio-o'];

const GLYPHS: Readonly<Record<string, Glyph>> = {
  docx: [3, 'microsoft-word'],
  pptx: [3, 'microsoft-powerpoint'],
  csv: [3, 'microsoft-excel'],
  pdf: [1, 'file-pdf'],
  jpeg: PICTURE,
  jpg: PICTURE,
  png: PICTURE,
  mp4: FILM,
  wmv: FILM,
  avi: FILM,
  flv: FILM,
  mp3: SOUND,
  wav: SOUND,
  aac: SOUND,
  accdb: [7, 'database'],
};
const OTHER: Glyph = [4, 'unknowfile1'];

/** The sign of a kind of file. */
export function FileIcon({ extension }: { extension: string }) {
  const { iconColor } = useColorPalette();
  const [iconType, iconName] = Object.hasOwn(GLYPHS, extension) ? GLYPHS[extension]! : OTHER;
  return <Icon iconType={iconType} iconName={iconName} size={15} color={iconColor} />;
}
