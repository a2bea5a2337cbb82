/*
 * Looks up a file extension in a fixed table and draws its glyph in white, which needs a dark
 * ground behind it.
 */
import { Icon } from '../../component/UI/icon/Icon';
import type { IconFamily } from '../../platform/iconFonts';

type Glyph = readonly [iconType: IconFamily, iconName: string];

const PICTURE: Glyph = ['Ionicons', 'image'];
const FILM: Glyph = ['Ionicons', 'videocam-outline'];
const SOUND: Glyph = ['FontAwesome', 'file-audio-o'];

/**
 * Keys are lower case and matched exactly, so "pdf" finds its sign while "PDF" gets `OTHER`. A
 * Map, unlike a plain object, has no inherited names such as "constructor" to find by accident.
 */
const GLYPHS = new Map<string, Glyph>(
  Object.entries({
    docx: ['MaterialCommunityIcons', 'microsoft-word'],
    pptx: ['MaterialCommunityIcons', 'microsoft-powerpoint'],
    csv: ['MaterialCommunityIcons', 'microsoft-excel'],
    pdf: ['FontAwesome5', 'file-pdf'],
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
    accdb: ['Feather', 'database'],
  }),
);
const OTHER: Glyph = ['AntDesign', 'unknowfile1'];

/** The sign of a kind of file. */
export function FileIcon({ extension }: { extension: string }) {
  const [iconType, iconName] = GLYPHS.get(extension) ?? OTHER;
  return <Icon iconType={iconType} iconName={iconName} size={15} color="#ffffff" />;
}
