/*
 * Returns the stored genres as they are, without filter or paging.
 */
import type { Routes } from '../http/router';

export const genres: Routes = {
  'GET genres': ({ state }) => state.records.genres,
};
