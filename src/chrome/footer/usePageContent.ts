import { useConfiguration } from '../../core/hooks/ThemeHooks';
import type { ConfigurationRecord } from '../../services/records';

/** The text of one of the customer's pages. A page without one is shown nowhere. */
export function usePageContent(key: string): string | undefined {
  const content = useConfiguration()?.[key as keyof ConfigurationRecord];
  return typeof content === 'string' && content ? content : undefined;
}
