/**
 * How a gateway's own checkout ended. "paid" is the gateway's word: whether it is so, the back end tells.
 * "unavailable": it does not exist on this device.
 */
export type SheetEnd = { result: 'paid' } | { result: 'closed' } | { result: 'refused'; reason?: string } | { result: 'unavailable' };

/** Opens the checkout and resolves when it has closed. The signal closes it from outside where that can be done. */
export type OpenSheet<Request> = (request: Request, signal: AbortSignal) => Promise<SheetEnd>;
