import { useEffect, useState } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { resetTo } from '../../core/context/resetTo';
import { Channel } from '../../services/clients/Channel';
import { User } from '../../services/clients/User';
import { NativeStorage } from '../../services/store/NativeStorage';

const toggle = (ids: string[], id: string) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]);

const storedCities = async () => (await NativeStorage.getItem<string[]>('cities')) ?? [];

/** The cities that a viewer picks in an open panel. It begins with what is stored at that moment. */
export function CityUtils() {
  const [selectedCities, setSelectedCities] = useState<string[]>([]);
  /** Those whose state differs from the one that the panel began with. */
  const [freshlySelectedCity, setFreshlySelectedCity] = useState<string[]>([]);
  const [saving, setSaving] = useState(false);

  useEffect(() => {
    void storedCities().then(setSelectedCities);
  }, []);

  const selectCities = (id: string) => {
    setSelectedCities((ids) => toggle(ids, id));
    setFreshlySelectedCity((ids) => toggle(ids, id));
  };

  /** Sends and stores the choice; the whole app follows it. After a failure it can be saved again. */
  const handleSubmit = async () => {
    if (saving) return;
    setSaving(true);
    try {
      if (!selectedCities.length && !(await storedCities()).length) return;
      const { isUserAuthorized, setOpenCity } = DataContext.get();
      if (isUserAuthorized) await new User().updateProfile({ cities: selectedCities });
      await NativeStorage.setItem('cities', selectedCities);
      setFreshlySelectedCity([]);
      await new Channel().getChannels(true);
      resetTo('home');
      setOpenCity(false);
    } catch (error) {
      console.error('Error in handlesubmit', error);
      Toast.showError('Your cities could not be saved. Please try again.');
    } finally {
      setSaving(false);
    }
  };

  return { selectedCities, selectCities, handleSubmit, canSave: freshlySelectedCity.length > 0 && !saving };
}
