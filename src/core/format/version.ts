/** Compares dotted version numbers. False if one of them is invalid. */
export function isNewerVersion(one: string, other: string): boolean {
  const [left, right] = [one, other].map((version) => version.trim().split('.').map(Number));
  if (!left || !right || [...left, ...right].some(Number.isNaN)) return false;
  const firstDifference = left.findIndex((part, index) => part !== (right[index] ?? 0));
  return firstDifference >= 0 && (left[firstDifference] ?? 0) > (right[firstDifference] ?? 0);
}
