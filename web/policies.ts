import { createHash } from 'node:crypto';
import { settings } from './settings';

const originOf = (address = '') => (URL.canParse(address) ? new URL(address).origin : undefined);
const listed = (...sources: (string | undefined)[]) => [...new Set(sources)].filter(Boolean).join(' ');

/** Nobody else may show the signed-in app under a page of their own, where presses could be led astray. */
const FRAMED_BY = `frame-ancestors ${listed("'self'", originOf(settings.signIn.embeddingOrigin))}`;

/** A gateway's script fetches more from its neighbours. */
const gateway = originOf(settings.payment.razorpayScriptUrl);
const SCRIPTS = listed("'self'", gateway, gateway?.replace(/\/\/[\w-]+\.(?=[\w-]+\.)/, '//*.'), 'https://*.googletagmanager.com');

const hashOf = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;

/** For the app's page. Scripts run from the app's own files and from those who take the money, `inline` being the only other. */
export const appPolicy = (inline?: string) =>
  [
    `script-src ${listed(SCRIPTS, inline && hashOf(inline))}`,
    // The player for streams starts its worker from a text.
    "worker-src 'self' blob:",
    "object-src 'none'",
    "base-uri 'none'",
    FRAMED_BY,
  ].join('; ');

/** For pages that need nothing else. */
export const framePolicy = FRAMED_BY;

/** For what others have written: it runs, but never as a part of the app, even when somebody opens it by itself. */
export const strangerPolicy = `sandbox allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox; ${FRAMED_BY}`;
