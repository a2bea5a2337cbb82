import { Suspense, use, useEffect, useState, type ReactNode } from 'react';

/** How long a screen that lost the focus goes on drawing, so that it can stop its film and settle. */
const SETTLING = 300;

const never = new Promise<never>(() => undefined);

function Still({ frozen, children }: { frozen: boolean; children: ReactNode }) {
  if (frozen) use(never);
  return children;
}

/**
 * Draws nothing anew while it is not `active`: what changes meanwhile is drawn once, when it is active
 * again. State and effects stay, so a hidden screen still hears of focus and news. A screen that has never
 * been active isn't mounted at all.
 */
export function Frozen({ active, children }: { active: boolean; children: ReactNode }) {
  const [resting, setResting] = useState(!active);
  useEffect(() => {
    const timer = setTimeout(() => setResting(!active), active ? 0 : SETTLING);
    return () => clearTimeout(timer);
  }, [active]);

  return (
    <Suspense fallback={null}>
      <Still frozen={resting && !active}>{children}</Still>
    </Suspense>
  );
}
