/*
 * Installs the packages, then makes the web build with them.
 */
import { buildWeb } from './buildWeb.mjs';
import { installPackages } from './tools.mjs';

installPackages();
await buildWeb();
