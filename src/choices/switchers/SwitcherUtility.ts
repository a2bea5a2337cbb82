import { useEffect } from 'react';
import { NativeStorage } from '../../services/store/NativeStorage';
import { useChoice } from '../useChoice';

/** The one switcher that a viewer has picked, or none. A choice that fails gives way to the former one. */
export function SwitcherUtility() {
  const choice = useChoice('switchers');
  useEffect(() => void NativeStorage.setItem('switcherPageShown', true), []);

  const choose = async (ids: string[]) => {
    if (!(await choice.save(ids))) choice.undo();
  };
  return {
    /** Nothing while they are asked for. */
    switchers: choice.state === 'loading' ? undefined : choice.options,
    selectedSwitcher: choice.picked[0],
    selectSwitcher: (id: string) => choose([id]),
    deselectSwitcher: () => choose([]),
  };
}
