const WEB_ADDRESS = /^(https?):\/\/(?:[^/?#@]*@)?(\[[^\]]*\]|[^/?#:]+)(?::(\d+))?(?=[/?#]|$)/i;
const THIS_MACHINE = /^(localhost|127\.\d+\.\d+\.\d+|\[::1\])$/i;

function read(address: string) {
  const [, scheme = '', host = '', port] = WEB_ADDRESS.exec(address) ?? [];
  return { scheme: scheme.toLowerCase(), host: host.toLowerCase(), port };
}

/**
 * The origin of a page that may be shown inside the app; nothing for an address that is none: one that would run a
 * script or open a file. Without encryption only this machine and `home` are trusted, the host that the app has from us.
 */
export function pageOrigin(address: string | undefined, home = ''): string | undefined {
  const { scheme, host, port } = read(address?.trim() ?? '');
  const isTrusted = scheme === 'https' || (scheme === 'http' && (THIS_MACHINE.test(host) || host === read(home).host));
  if (!isTrusted) return undefined;
  const isUsual = !port || port === (scheme === 'https' ? '443' : '80');
  return `${scheme}://${host}${isUsual ? '' : `:${port}`}`;
}
