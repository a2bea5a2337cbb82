export function tidySettings(env: Record<string, string | undefined>): string[];
