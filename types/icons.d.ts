/**
 * Types the icon modules: two values ready on import, the whole list behind a promise.
 */
declare module 'virtual:icons/*' {
  import type { IconFont } from '../src/platform/iconFonts/contract';

  export const named: IconFont<string>[];
  export const names: Record<string, string>;
  export const whole: () => Promise<{ default: IconFont<string>[] }>;
}
