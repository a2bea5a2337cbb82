/**
 * Both change env in place; tidySettings returns what it couldn't read.
 */
export function tidySettings(env: Record<string, string | undefined>): string[];
export function forgetSettings(env: Record<string, string | undefined>): void;
