// A phone has all of its code at once.
export {};
