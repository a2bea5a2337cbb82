import type { ReactNode } from 'react';
import { Icon } from '../../component/UI/icon/Icon';
import { DataContext } from '../../core/context/DataContext';
import { useIconColour } from '../../core/hooks/ThemeHooks';
import { useOffers } from '../useOffers';

const onPressCity = () => {
  const { openCity, setOpenCity } = DataContext.get();
  setOpenCity(!openCity);
};

interface Props {
  /** Draws what opens the panel, in place of the location icon. */
  customCity?: (onPressCity: () => void) => ReactNode;
}

/** A desktop header's way to the cities. */
export function CitiesPopUp({ customCity }: Props) {
  const offered = useOffers('cities');
  const iconColor = useIconColour();
  if (!offered) return null;
  if (customCity) return customCity(onPressCity);
  return (
    <Icon iconType="Entypo" iconName="location" size={25} color={iconColor} accessibilityLabel="Choose your cities" onPress={onPressCity} />
  );
}
