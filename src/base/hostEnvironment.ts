export type HostEnvironment = 'development' | 'qa' | 'staging' | 'feature' | 'production';

/** The web host that counts as the development environment. */
export const DEFAULT_HOST = 'localhost';

/** Which of the back end's environments a web host belongs to. */
export function hostEnvironment(host: string): HostEnvironment {
  if (host.includes('.dev.') || host === DEFAULT_HOST) return 'development';
  if (host.includes('.qa.')) return 'qa';
  if (host.includes('.stag.')) return 'staging';
  return host.includes('.feature.') ? 'feature' : 'production';
}
