/*
 * Opens connections through the shared `connect`, with nothing added.
 */
import { connect } from './connect';
import type { OpenSocket } from './contract';

export const openSocket = connect satisfies OpenSocket;
