/** Whether a Node is as new as the `engines` of a package want it: "^20.19.4 || >=24.3.0". */
export function suitsNode(range, version) {
  const given = version.split('.').map(Number);
  return range.split('||').some((part) => {
    const [, sign, ...oldest] = /(\^|>=)(\d+)\.(\d+)\.(\d+)/.exec(part);
    const differsAt = oldest.findIndex((number, at) => Number(number) !== given[at]);
    return differsAt < 0 || (given[differsAt] > oldest[differsAt] && (differsAt > 0 || sign === '>='));
  });
}
