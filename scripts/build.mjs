import { buildWeb } from './buildWeb.mjs';
import { installPackages, loadSettings } from './tools.mjs';

loadSettings();
installPackages();
await buildWeb();
