const ONE_DAY = 86400000;

/** Whether a day has passed since the viewer closed the prompt. A damaged time counts as none. */
export function isPopupDue(closedAt: string | null, now: number): boolean {
  const time = Number.parseInt(closedAt ?? '', 10);
  return Number.isNaN(time) || now - time >= ONE_DAY;
}
