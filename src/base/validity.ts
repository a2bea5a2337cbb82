/** "30.12.5" is thirty days, twelve hours and five minutes; a bare number is days. */
export const validityParts = (validity: string | number = '') =>
  String(validity)
    .split('.')
    .map((part) => Number(part) || 0) as [days: number, hours?: number, minutes?: number];

/** When something ends that was bought then. Whole days keep the time of day, also over a change of the clocks. */
export function validUntil(from: string | number | Date, validity: string | number | undefined): Date {
  const [days, hours = 0, minutes = 0] = validityParts(validity);
  const end = new Date(from);
  end.setDate(end.getDate() + days);
  return new Date(end.getTime() + hours * 3600000 + minutes * 60000);
}
