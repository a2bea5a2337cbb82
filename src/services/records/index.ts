export type * from './configuration';
export type * from './content';
export type * from './orders';
export type * from './people';
export type * from './playlists';
export type * from './replies';
