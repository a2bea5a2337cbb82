/** As the store knows the installed app. A page in a browser has neither. */
export interface AppVersion {
  build: string | null;
  version: string | null;
}
