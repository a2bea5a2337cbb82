import type { CastRecord } from '../services/records';

const has = (name: string, text: string) => name.toLowerCase().includes(text.toLowerCase());

/** Whom a text means: who bears that very name, else the first whose name contains it. */
export const findCast = (casts: readonly CastRecord[], text: string) =>
  casts.find(({ name }) => name === text) ?? casts.find(({ name }) => has(name, text));

/** Those whom the text may mean stand first. */
export const matchesFirst = (casts: readonly CastRecord[], text: string) =>
  text ? [...casts.filter(({ name }) => has(name, text)), ...casts.filter(({ name }) => !has(name, text))] : casts;
