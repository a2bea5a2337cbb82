type Environment = 'development' | 'qa' | 'staging' | 'production';

/** What people write together with a system's name: "devapi", "apistag", "qa2". */
const BESIDE = '(?:api|app|web|tv|ott|cdn|admin|\\d+)*';

/** A word of a host's name, and not the end of it. Other words may begin in the same way, as "devotion" and "qatar" do. */
const word = (name: string) => new RegExp(`(?:^|[.-])${BESIDE}(?:${name})${BESIDE}[.-]`);

const ENVIRONMENTS: [Environment, RegExp][] = [
  ['development', word('dev|develop|development')],
  ['qa', word('qa')],
  ['staging', word('stag|stage|staging')],
];

const hostOf = (address: string) => /^\w+:\/\/([^/?#:]+)/.exec(address)?.[1] ?? address;

export function environmentOf(address: string): Environment {
  const host = hostOf(address).toLowerCase();
  return ENVIRONMENTS.find(([, word]) => word.test(host))?.[0] ?? 'production';
}
