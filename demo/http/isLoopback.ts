/** Whether a connection comes from this machine, or through something that runs on it. */
export const isLoopback = (address = '') => /^(::1|(::ffff:)?127\.)/.test(address);
