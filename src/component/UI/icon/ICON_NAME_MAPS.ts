/** What a theme and the menus call an icon, whatever the family. */
export type IconName =
  | 'home' | 'search' | 'myList' | 'more' | 'package' | 'reels' | 'donate' | 'comment' | 'share'
  | 'transactions' | 'user' | 'termsAndConditions' | 'aboutUs' | 'help' | 'contentPolicy' | 'privacyPolicy'
  | 'refundPolicy' | 'login' | 'logout' | 'thirdPartyIframe' | 'eye' | 'heart' | 'heartOutline' | 'playIcon'
  | 'info' | 'profile' | 'faqs' | 'grievanceManagement' | 'language' | 'download' | 'notifications'
  | 'upload' | 'devices' | 'location' | 'support' | 'savedReels' | 'gift' | 'giftTransaction' | 'epg'
  | 'laptop' | 'phone' | 'chrome' | 'firefox' | 'edge' | 'channel_1' | 'delete' | 'like' | 'unlike';

/**
 * The glyph that stands for each logical name, one map an icon family (0 to 12). A name that is missing has
 * no glyph that would fit. The names are those of each font's first edition: see `currentGlyph`.
 */
export const ICON_NAME_MAPS: Partial<Record<IconName, string>>[] = [
  // 0: Font Awesome 4
  {
    home: 'industry', search: 'search', myList: 'th-large', more: 'list', package: 'shopping-bag',
    reels: 'heartbeat', donate: 'money', comment: 'comment', share: 'share', transactions: 'money',
    user: 'user', termsAndConditions: 'newspaper-o', aboutUs: 'vcard', help: 'question-circle',
    contentPolicy: 'address-book', privacyPolicy: 'book', refundPolicy: 'refresh', login: 'sign-in',
    logout: 'sign-out', thirdPartyIframe: 'gamepad', eye: 'eye', heart: 'heart', heartOutline: 'heart-o',
    playIcon: 'play', info: 'info-circle', profile: 'user', faqs: 'question',
    grievanceManagement: 'question-circle-o', language: 'language', download: 'download',
    notifications: 'bell-o', upload: 'upload', devices: 'laptop', location: 'map-marker', support: 'phone',
    savedReels: 'video-camera', gift: 'bank', giftTransaction: 'th-list', epg: 'tv',
  },
  // 1: Font Awesome 5
  {
    home: 'home', search: 'search', myList: 'align-center', more: 'ellipsis-v', package: 'cart-arrow-down',
    reels: 'fire', donate: 'donate', comment: 'comment', share: 'share', transactions: 'receipt',
    user: 'user-alt', termsAndConditions: 'book', aboutUs: 'users-cog', help: 'question-circle',
    contentPolicy: 'address-book', privacyPolicy: 'book', refundPolicy: 'exchange-alt',
    login: 'sign-in-alt', logout: 'sign-out-alt', thirdPartyIframe: 'gamepad', eye: 'eye', heart: 'heart',
    heartOutline: 'heart', playIcon: 'play', info: 'info-circle', profile: 'male', faqs: 'question',
    grievanceManagement: 'question-circle', language: 'language', download: 'cloud-download-alt',
    notifications: 'bell', upload: 'upload', devices: 'laptop', location: 'map-marker-alt',
    support: 'headset', savedReels: 'video', gift: 'hand-holding-usd', giftTransaction: 'money-check',
    epg: 'tv',
  },
  // 2: Ionicons
  {
    home: 'home', search: 'search', myList: 'grid', more: 'menu', package: 'briefcase',
    reels: 'flame-sharp', donate: 'cash-outline', comment: 'chatbubbles-outline', share: 'md-send-sharp',
    transactions: 'logo-usd', user: 'md-person', termsAndConditions: 'book', aboutUs: 'people',
    help: 'information-circle', contentPolicy: 'shield', privacyPolicy: 'bookmarks-sharp',
    refundPolicy: 'swap-horizontal', login: 'log-in', logout: 'log-out', thirdPartyIframe: 'bonfire',
    eye: 'eye', heart: 'heart', heartOutline: 'heart-outline', playIcon: 'play',
    info: 'information-circle-outline', profile: 'body-outline', faqs: 'help-sharp',
    grievanceManagement: 'help-sharp', language: 'language', download: 'download',
    notifications: 'notifications', upload: 'cloud-upload', devices: 'laptop-outline',
    location: 'location-sharp', support: 'call', savedReels: 'videocam', gift: 'wallet-sharp',
    giftTransaction: 'receipt', epg: 'tv-outline', laptop: 'laptop-outline',
    phone: 'phone-portrait-outline', chrome: 'logo-chrome', firefox: 'logo-firefox', edge: 'logo-edge',
  },
  // 3: Material Community Icons
  {
    home: 'home-heart', search: 'movie-search', myList: 'grid', more: 'format-line-spacing',
    package: 'cart-outline', reels: 'video-vintage', donate: 'cash-plus', comment: 'comment',
    share: 'share', transactions: 'cash-100', user: 'account', termsAndConditions: 'checkbook',
    aboutUs: 'account-multiple-check', help: 'help-network-outline', contentPolicy: 'archive-outline',
    privacyPolicy: 'book', refundPolicy: 'cash-refund', login: 'login', logout: 'logout',
    thirdPartyIframe: 'controller-classic-outline', eye: 'eye', heart: 'heart',
    heartOutline: 'heart-outline', playIcon: 'play', info: 'information-outline', profile: 'account',
    faqs: 'chat-question', grievanceManagement: 'progress-question', language: 'furigana-vertical',
    download: 'download', notifications: 'bell-outline', upload: 'upload', devices: 'laptop',
    location: 'map-marker-radius-outline', support: 'headset', savedReels: 'video-outline',
    gift: 'hand-coin', giftTransaction: 'receipt', epg: 'desktop-mac',
  },
  // 4: Ant Design
  {
    home: 'home', search: 'search1', myList: 'menu-fold', more: 'indent-right', package: 'CodeSandbox',
    reels: 'videocamera', donate: 'wallet', comment: 'aliwangwang-o1', share: 'sharealt',
    transactions: 'wallet', user: 'man', termsAndConditions: 'carryout', aboutUs: 'addusergroup',
    help: 'infocirlceo', contentPolicy: 'export', privacyPolicy: 'laptop', refundPolicy: 'swap',
    login: 'login', logout: 'logout', thirdPartyIframe: 'rocket1', eye: 'eye', heart: 'heart',
    heartOutline: 'hearto', playIcon: 'play', info: 'infocirlceo', profile: 'user', faqs: 'question',
    grievanceManagement: 'questioncircleo', language: 'zhihu', download: 'download', notifications: 'bells',
    upload: 'upload', devices: 'laptop', location: 'enviromento', support: 'phone', savedReels: 'camerao',
    gift: 'laptop', giftTransaction: 'profile', epg: 'iconfontdesktop', channel_1: 'switcher',
    delete: 'delete', like: 'like',
  },
  // 5: Entypo
  {
    home: 'home', search: 'magnifying-glass', myList: 'grid', more: 'list', package: 'shop', reels: 'video',
    donate: 'wallet', comment: 'message', share: 'share', transactions: 'ticket', user: 'user',
    termsAndConditions: 'news', aboutUs: 'slideshare', help: 'text', contentPolicy: 'new-message',
    privacyPolicy: 'book', refundPolicy: 'swap', login: 'login', logout: 'log-out',
    thirdPartyIframe: 'folder-video', eye: 'eye', heart: 'heart', heartOutline: 'heart-outlined',
    playIcon: 'controller-play', info: 'info-with-circle', profile: 'emoji-happy', faqs: 'help',
    grievanceManagement: 'help', language: 'language', download: 'download', notifications: 'bell',
    upload: 'upload', devices: 'laptop', location: 'location', support: 'phone', savedReels: 'video-camera',
    gift: 'creditcard', giftTransaction: 'list', epg: 'tv',
  },
  // 6: Evil Icons
  {
    home: 'archive', search: 'search', myList: 'chart', more: 'gear', package: 'cart', reels: 'sc-vimeo',
    donate: 'credit-card', comment: 'comment', share: 'sc-telegram', transactions: 'calendar', user: 'user',
    termsAndConditions: 'navicon', aboutUs: 'trophy', help: 'question', contentPolicy: 'credit-card',
    privacyPolicy: 'tag', refundPolicy: 'retweet', login: 'external-link', logout: 'minus',
    thirdPartyIframe: 'play', eye: 'eye', heart: 'heart', heartOutline: 'heart', playIcon: 'play',
    info: 'question', profile: 'user', faqs: 'question', grievanceManagement: 'question',
    language: 'pencil', download: 'arrow-down', notifications: 'bell', upload: 'arrow-up', devices: 'lock',
    location: 'location', support: 'comment', savedReels: 'sc-instagram', gift: 'credit-card',
    giftTransaction: 'navicon', epg: 'eye', channel_1: 'video-check', like: 'heart', unlike: 'heart-o',
  },
  // 7: Feather
  {
    home: 'home', search: 'search', myList: 'grid', more: 'more-horizontal', package: 'package',
    reels: 'airplay', donate: 'dollar-sign', comment: 'message-square', share: 'navigation',
    transactions: 'dollar-sign', user: 'user', termsAndConditions: 'book-open', aboutUs: 'users',
    help: 'help-circle', contentPolicy: 'file-text', privacyPolicy: 'book', refundPolicy: 'refresh-cw',
    login: 'log-in', logout: 'log-out', thirdPartyIframe: 'star', eye: 'eye', heart: 'heart',
    heartOutline: 'heart', playIcon: 'play', info: 'info', profile: 'user', faqs: 'message-circle',
    grievanceManagement: 'message-circle', language: 'pen-tool', download: 'download-cloud',
    notifications: 'bell', upload: 'upload', devices: 'smartphone', location: 'map-pin',
    support: 'phone-call', savedReels: 'video', gift: 'gift', giftTransaction: 'align-justify', epg: 'tv',
    channel_1: 'film', like: 'thumbs-up', unlike: 'thumbs-down',
  },
  // 8: Fontisto
  {
    home: 'home', search: 'search', myList: 'center-align', more: 'more-v', package: 'shopping-bag',
    reels: 'fire', donate: 'dollar', comment: 'comment', share: 'share', transactions: 'credit-card',
    user: 'person', termsAndConditions: 'file-1', aboutUs: 'smiling', help: 'tty',
    contentPolicy: 'address-book', privacyPolicy: 'prescription', refundPolicy: 'mastercard', login: 'key',
    logout: 'eject', thirdPartyIframe: 'picture', eye: 'eye', heart: 'heart', heartOutline: 'heart-alt',
    playIcon: 'play', info: 'info', profile: 'person', faqs: 'quora', grievanceManagement: 'quora',
    language: 'language', download: 'download', notifications: 'bell', upload: 'upload', devices: 'tv',
    location: 'map-marker-alt', support: 'phone', savedReels: 'instagram', gift: 'inr',
    giftTransaction: 'nav-icon-a', epg: 'tv',
  },
  // 9: Material Icons
  {
    home: 'home', search: 'search', myList: 'format-align-center', more: 'more-vert', package: 'payment',
    reels: 'local-fire-department', donate: 'money', comment: 'comment', share: 'share',
    transactions: 'receipt', user: 'person', termsAndConditions: 'book', aboutUs: 'people',
    help: 'support-agent', contentPolicy: 'address-book', privacyPolicy: 'book',
    refundPolicy: 'view-agenda', login: 'login', logout: 'logout', thirdPartyIframe: 'av-timer',
    eye: 'face', heart: 'favorite', heartOutline: 'favorite-border', playIcon: 'play-arrow',
    info: 'info-outline', profile: 'account-box', faqs: 'question-answer',
    grievanceManagement: 'question-answer', language: 'g-translate', download: 'file-download',
    notifications: 'notifications', upload: 'file-upload', devices: 'devices', location: 'location-pin',
    support: 'support-agent', savedReels: 'videocam', gift: 'card-giftcard', giftTransaction: 'compare',
    epg: 'live-tv',
  },
  // 10: Octicons
  {
    home: 'home', search: 'search', myList: 'three-bars', more: 'kebab-horizontal', package: 'briefcase',
    reels: 'flame', donate: 'note', comment: 'comment', share: 'share-android', transactions: 'credit-card',
    user: 'person-fill', termsAndConditions: 'book', aboutUs: 'info', help: 'code-of-conduct',
    contentPolicy: 'address-book', privacyPolicy: 'organization', refundPolicy: 'webhook', login: 'sign-in',
    logout: 'sign-out', thirdPartyIframe: 'smiley', eye: 'eye', heart: 'heart-fill', heartOutline: 'heart',
    playIcon: 'play', info: 'info', profile: 'feed-person', faqs: 'question',
    grievanceManagement: 'question', language: 'typography', download: 'desktop-download',
    notifications: 'bell', upload: 'upload', devices: 'device-desktop', location: 'location',
    support: 'code-of-conduct', savedReels: 'device-camera-video', gift: 'gift',
    giftTransaction: 'list-ordered', epg: 'device-desktop',
  },
  // 11: Simple Line Icons
  {
    home: 'home', search: 'magnifier', myList: 'grid', more: 'settings', package: 'handbag', reels: 'fire',
    donate: 'wallet', comment: 'bubble', share: 'share', transactions: 'present', user: 'user',
    termsAndConditions: 'note', aboutUs: 'notebook', help: 'organization', contentPolicy: 'book-open',
    privacyPolicy: 'envelope-letter', refundPolicy: 'refresh', login: 'login', logout: 'logout',
    thirdPartyIframe: 'heart', eye: 'eye', heart: 'heart', heartOutline: 'heart', playIcon: 'control-play',
    info: 'info', profile: 'star', faqs: 'question', grievanceManagement: 'question',
    language: 'social-behance', download: 'cloud-download', notifications: 'bell', upload: 'cloud-upload',
    devices: 'screen-desktop', location: 'location-pin', support: 'earphones-alt',
    savedReels: 'camrecorder', gift: 'credit-card', giftTransaction: 'check', epg: 'screen-desktop',
    channel_1: 'video-check', like: 'like', unlike: 'dislike',
  },
  // 12: Zocial
  {
    home: 'yelp', search: 'stripe', myList: 'buffer', more: 'flickr', package: 'cart', reels: 'googleplay',
    donate: 'money', comment: 'blogger', share: 'viadeo', transactions: 'dropbox', user: 'reddit',
    termsAndConditions: 'windows', aboutUs: 'print', help: 'gmail', contentPolicy: 'address-book',
    privacyPolicy: 'paypal', refundPolicy: 'openid', login: 'persona', logout: 'lanyrd',
    thirdPartyIframe: 'lanyrd', eye: 'podcast', heart: 'plancast', heartOutline: 'plancast',
    playIcon: 'googleplay', info: 'instapaper', profile: 'reddit', faqs: 'question',
    grievanceManagement: 'question', language: 'lastfm', devices: 'android', location: 'statusnet',
    support: 'call', savedReels: 'instagram', gift: 'dwolla', giftTransaction: 'buffer', epg: 'podcast',
    channel_1: 'video-check', like: 'heart', unlike: 'heart-o',
  },
];
