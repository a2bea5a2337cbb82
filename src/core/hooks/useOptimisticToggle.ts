import { useRef, useState } from 'react';

/**
 * A switch that moves the moment it is pressed, and back when `change` answers that it didn't happen. A press
 * while another is on its way is left out. Once `known` changes, by that press or from elsewhere, it counts again.
 */
export function useOptimisticToggle(known: boolean, change: (on: boolean) => Promise<boolean>): [boolean, () => Promise<void>] {
  const [pressed, setPressed] = useState<{ isOn: boolean; isOnItsWay: boolean }>();
  const [seen, setSeen] = useState(known);
  const isChanging = useRef(false);
  if (seen !== known) {
    setSeen(known);
    if (!pressed?.isOnItsWay) setPressed(undefined);
  }
  const isOn = pressed?.isOn ?? known;

  const toggle = async () => {
    if (isChanging.current) return;
    isChanging.current = true;
    setPressed({ isOn: !isOn, isOnItsWay: true });
    const happened = await change(!isOn).catch(() => false);
    setPressed({ isOn: happened ? !isOn : isOn, isOnItsWay: false });
    isChanging.current = false;
  };
  return [isOn, toggle];
}
