import { useEffect, useState } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { resetTo } from '../../core/context/resetTo';
import { Channel } from '../../services/clients/Channel';
import { User } from '../../services/clients/User';
import { NativeStorage } from '../../services/store/NativeStorage';

/** Tells the back end and the device of a choice, and begins home anew with the channels that belong to it. */
async function applySwitcher(id: string | null) {
  if (DataContext.get().isUserAuthorized) await new User().updateProfile({ switchers: id ? [id] : [] });
  if (id) await NativeStorage.setItem('switchers', [id]);
  else await NativeStorage.removeItem('switchers');
  await new Channel().getChannels(true);
  resetTo('home');
}

/** The one switcher that a viewer has picked, or none. A choice that fails gives way to the former one. */
export function SwitcherUtility() {
  const [selectedSwitcher, setSelectedSwitcher] = useState<string | null>(null);

  useEffect(() => {
    void NativeStorage.setItem('switcherPageShown', true);
    void NativeStorage.getItem<string[]>('switchers').then((stored) => setSelectedSwitcher(stored?.[0] ?? null));
  }, []);

  const choose = async (id: string | null, failure: string) => {
    setSelectedSwitcher(id);
    try {
      await applySwitcher(id);
    } catch (error) {
      console.error(failure, error);
      setSelectedSwitcher(selectedSwitcher);
      Toast.showError('Your choice could not be saved. Please try again.');
    }
  };

  return {
    selectedSwitcher,
    selectSwitcher: (id: string) => choose(id, 'Error submitting switcher:'),
    deselectSwitcher: () => choose(null, 'Error deselecting switcher:'),
  };
}
