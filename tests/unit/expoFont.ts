/**
 * Reports any font as loaded at once and fetches none.
 */
export const isLoaded = () => true;
export const loadAsync = async () => undefined;
