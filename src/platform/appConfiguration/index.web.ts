import type { AppConfiguration } from './contract';

/** The bundler writes the configuration in this variable's place. */
const written = process.env.APP_MANIFEST;

export const appConfiguration: AppConfiguration = written ? JSON.parse(written) : undefined;
