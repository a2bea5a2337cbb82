import { dataStore } from '../../src/core/context/dataStore';
import { deriveLook } from '../../src/core/theme/deriveTheme';
import type { ConfigurationRecord, ThemeConfig } from '../../src/services/records';

/** Whose app it is from here on: their theme, and what else their configuration says. */
export function wear(theme: Partial<ThemeConfig> = {}, configuration: Partial<ConfigurationRecord> = {}) {
  dataStore.mount();
  dataStore.set(deriveLook({ _id: 'app', ...configuration, theme } as ConfigurationRecord, 'web'));
}
