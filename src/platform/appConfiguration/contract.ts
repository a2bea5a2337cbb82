/** What `app.config.ts` says: on a phone when its app was built, in a browser when the page was served. */
export type AppConfiguration = { extra?: Record<string, unknown> } | null | undefined;
