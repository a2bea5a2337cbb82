import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Contained } from '../Contained';
import { currentToast } from './currentToast';
import { Message } from './Message';

/** The app itself, and each window that has opened over it; the newest last. */
const places: object[] = [];

/** Where a message may be drawn. A window covers whatever stands below it: the topmost place has the message. */
export function ToastPlace() {
  const [place] = useState(() => ({}));
  useLayoutEffect(() => {
    places.push(place);
    currentToast.tell();
    return () => {
      places.splice(places.indexOf(place), 1);
      currentToast.tell();
    };
  }, [place]);
  const look = () => (places.at(-1) === place ? currentToast.get() : undefined);
  const shown = useSyncExternalStore(currentToast.subscribe, look, look);
  return <Contained of={shown}>{Boolean(shown?.text) && <Message {...shown!} onClose={currentToast.hide} />}</Contained>;
}
