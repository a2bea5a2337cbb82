/** What `app.config.ts` said when this build was made. */
export type AppConfiguration = { extra?: Record<string, unknown> } | null | undefined;
