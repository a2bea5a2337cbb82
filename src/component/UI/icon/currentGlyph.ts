/**
 * Glyphs that go by another name in today's edition of their font, or left it and have a neighbour that
 * says the same, by icon family. Themes and screens go on using the old names.
 */
const RENAMED_GLYPHS: Record<number, Record<string, string>> = {
  2: { 'md-send-sharp': 'send-sharp', 'md-person': 'person', 'ios-person-circle': 'person-circle' },
  3: { 'desktop-mac': 'monitor' },
  4: {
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
  5: { creditcard: 'credit-card' },
  6: { 'heart-o': 'heart', 'video-check': 'sc-youtube' },
  8: { 'address-book': 'file-2' },
  9: { 'address-book': 'contacts' },
  10: { 'address-book': 'log' },
  11: { 'video-check': 'film' },
  12: {
    'address-book': 'evernote',
    heart: 'plancast',
    'heart-o': 'plancast',
    money: 'bitcoin',
    question: 'quora',
    'video-check': 'youtube',
  },
};

export const currentGlyph = (family: number, glyph: string): string => RENAMED_GLYPHS[family]?.[glyph] ?? glyph;
