import type { Shared } from './contract';

/** One text with the link in it, once. */
export const withLink = ({ message, url }: Pick<Shared, 'message' | 'url'>) =>
  url && !message.includes(url) ? `${message} ${url}` : message;
