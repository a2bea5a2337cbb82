/*
 * Answers its single GET route with an empty list, whatever is asked.
 */
import type { Routes } from '../http/router';

export const boss: Routes = {
  'GET boss/advt-configs': () => [],
};
