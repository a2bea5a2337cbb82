import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { createNews } from '../../../base/createSource';
import { Contained } from '../Contained';
import { Message, type Toast } from './Message';

let toast: Toast | undefined;
/** The app itself, and each window that has opened over it; the newest last. */
const places: object[] = [];
const { tell, subscribe } = createNews();

export function putToast(next: Toast | undefined) {
  toast = next;
  tell();
}

const close = () => putToast(undefined);

/** Where a message may be drawn. A window covers whatever stands below it: the topmost place has the message. */
export function ToastPlace() {
  const [place] = useState(() => ({}));
  useLayoutEffect(() => {
    places.push(place);
    tell();
    return () => {
      places.splice(places.indexOf(place), 1);
      tell();
    };
  }, [place]);
  const look = () => (places.at(-1) === place ? toast : undefined);
  const shown = useSyncExternalStore(subscribe, look, look);
  return <Contained of={shown}>{Boolean(shown?.text) && <Message {...shown!} onClose={close} />}</Contained>;
}
