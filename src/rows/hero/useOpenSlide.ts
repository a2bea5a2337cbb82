import { DataContext } from '../../core/context/DataContext';
import { NavigationUtility, type Navigator } from '../../core/utilities/NavigationUtility';
import type { ContentRecord } from '../../services/records';
import { usePressGuard } from '../card/usePressGuard';

/** Opens what a slide shows. All slides of a hero share one guard. */
export function useOpenSlide(navigation: Navigator) {
  const guard = usePressGuard();
  return (item: ContentRecord, playlistId = '') =>
    guard(() => NavigationUtility.navigate(navigation, item, playlistId, false, DataContext.get()));
}
