/** The sections of a content page, which other pages place too. */
export { Banner } from '../banner/Banner';
export { Attachments } from './Attachments';
export { Description } from './Description';
export { Donation } from './Donation';
export { FileIcon } from './FileIcon';
export { PlayBuyComponent } from './PlayBuyComponent';
export { Recommendations } from './Recommendations';
