import { useEffect, useState } from 'react';
import { Drive } from '../../services/clients/Drive';
import type { ChoiceRecord } from '../../services/records';

/** What the back end offers to switch between; nothing while it is asked, an empty list when it has none. */
export function useSwitchers(): ChoiceRecord[] | undefined {
  const [switchers, setSwitchers] = useState<ChoiceRecord[]>();
  useEffect(() => {
    new Drive().getAllSwitchers().then(setSwitchers, () => setSwitchers([]));
  }, []);
  return switchers;
}
