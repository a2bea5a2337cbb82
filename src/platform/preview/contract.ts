/** Names a part of the app that no route leads to and that is to be looked at. Only a phone in a browser is asked. */
export type Preview = () => string | null;
