/*
 * Builds the web app for the chosen device and serves it.
 */
import { buildWeb } from './buildWeb.mjs';
import { serve } from './serve.mjs';

await serve(async (device) => ['--build', await buildWeb(device)]);
