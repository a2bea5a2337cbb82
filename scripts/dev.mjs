/*
 * Starts the server through `serve`, with `--dev` as its argument.
 */
import { serve } from './serve.mjs';

await serve(() => ['--dev']);
