/** Why a payment was refused, in words. Android's checkout hands over the gateway's whole answer in their place. */
export function reasonOf(description: unknown): string | undefined {
  if (typeof description !== 'string') return undefined;
  if (!description.trim().startsWith('{')) return description;
  try {
    const said: unknown = JSON.parse(description)?.error?.description;
    return typeof said === 'string' ? said : undefined;
  } catch {
    return undefined;
  }
}
