import type { Preview } from './contract';

export const previewed: Preview = () =>
  process.env.EXPO_PUBLIC_DEVICE ? new URLSearchParams(window.location.search).get('preview') : null;
