/** "  ada  king lovelace " is "AK"; somebody without a name is "A". */
export function initialsOf(name = ''): string {
  const words = name.trim().split(/\s+/).filter(Boolean);
  return (
    words
      .slice(0, 2)
      .map((word) => [...word][0]!.toUpperCase())
      .join('') || 'A'
  );
}
