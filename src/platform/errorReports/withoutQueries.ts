interface Told {
  message?: string;
  description?: string;
  data?: { [name: string]: unknown };
}

const cut = <Value>(value: Value) =>
  typeof value === 'string' ? (value.replace(/(:\/\/[^\s?#]*)[?#]\S*/g, '$1').replace(/^[?#]\S*$/, '') as Value) : value;

/** What is told of a request, without the end of its address: that carries codes and tokens, of people's accounts elsewhere too. */
export function withoutQueries<Report extends Told>(report: Report): Report {
  const { message, description, data } = report;
  return {
    ...report,
    ...(message && { message: cut(message) }),
    ...(description && { description: cut(description) }),
    ...(data && { data: Object.fromEntries(Object.entries(data).map(([name, value]) => [name, cut(value)])) }),
  };
}
