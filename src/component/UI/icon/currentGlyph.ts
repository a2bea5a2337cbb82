import { memberOf } from '../../../base/memberOf';
import type { IconFamily } from '../../../platform/iconFonts/contract';

/**
 * Glyphs that go by another name in today's edition of their font, or left it and have a neighbour that
 * says the same, by icon family. Themes and screens go on using the old names.
 */
const RENAMED_GLYPHS: Partial<Record<IconFamily, Record<string, string>>> = {
  Ionicons: { 'md-send-sharp': 'send-sharp', 'md-person': 'person', 'ios-person-circle': 'person-circle' },
  MaterialCommunityIcons: { 'desktop-mac': 'monitor' },
  AntDesign: {
    'aliwangwang-o1': 'aliwangwang',
    CodeSandbox: 'code-sandbox',
    addusergroup: 'usergroup-add',
    bells: 'bell',
    camerao: 'camera',
    caretleft: 'caret-left',
    carryout: 'carry-out',
    checkcircle: 'check-circle',
    enviromento: 'environment',
    exclamationcircle: 'exclamation-circle',
    exclamationcircleo: 'exclamation-circle',
    hearto: 'heart',
    iconfontdesktop: 'desktop',
    'indent-right': 'unordered-list',
    infocirlceo: 'info-circle',
    play: 'play-circle',
    questioncircleo: 'question-circle',
    rocket1: 'rocket',
    search1: 'search',
    sharealt: 'share-alt',
    unknowfile1: 'file-unknown',
    videocamera: 'video-camera',
  },
  Entypo: { creditcard: 'credit-card' },
  EvilIcons: { 'heart-o': 'heart', 'video-check': 'sc-youtube' },
  Fontisto: { 'address-book': 'file-2' },
  MaterialIcons: { 'address-book': 'contacts' },
  Octicons: { 'address-book': 'log' },
  SimpleLineIcons: { 'video-check': 'film' },
  Zocial: {
    'address-book': 'evernote',
    heart: 'plancast',
    'heart-o': 'plancast',
    money: 'bitcoin',
    question: 'quora',
    'video-check': 'youtube',
  },
};

export const currentGlyph = (family: IconFamily, glyph: string): string => memberOf(RENAMED_GLYPHS[family], glyph) ?? glyph;
