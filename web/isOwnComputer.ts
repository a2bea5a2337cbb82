/** Whether a host, with a port or without, means the visitor's own computer. No back end knows a customer by it. */
export const isOwnComputer = (host: string) => /^(localhost|127(\.\d+){3}|\[::1\])(:|$)/.test(host);
