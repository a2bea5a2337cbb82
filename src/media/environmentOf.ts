type Environment = 'development' | 'qa' | 'staging' | 'production';

/** Whole words of a host name: "dev.example.com" and "api-dev.example.com", but not "devotion.example". */
const ENVIRONMENTS: [Environment, RegExp][] = [
  ['development', /(^|[.-])dev([.-]|$)/],
  ['qa', /(^|[.-])qa([.-]|$)/],
  ['staging', /(^|[.-])stag/],
];

const hostOf = (address: string) => /^\w+:\/\/([^/?#:]+)/.exec(address)?.[1] ?? address;

export function environmentOf(address: string): Environment {
  const host = hostOf(address).toLowerCase();
  return ENVIRONMENTS.find(([, word]) => word.test(host))?.[0] ?? 'production';
}
