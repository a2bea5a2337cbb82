import { useConfiguration } from '../../core/hooks/ThemeHooks';
import type { ConfigurationRecord } from '../../services/records';

/** The text of one of the customer's pages; `true` while it is still to be fetched. A page without one is shown nowhere. */
export function usePageContent(key: string): string | true | undefined {
  const content = useConfiguration()?.[key as keyof ConfigurationRecord];
  if (content === true) return true;
  return typeof content === 'string' && content ? content : undefined;
}
