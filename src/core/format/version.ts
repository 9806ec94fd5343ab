/** Whether one dotted version comes after another; a text that is no version comes after none. */
export function isNewerVersion(one: string, other: string): boolean {
  const [left, right] = [one, other].map((version) => version.trim().split('.').map(Number));
  if (!left || !right || [...left, ...right].some(Number.isNaN)) return false;
  const place = left.findIndex((number, index) => number !== (right[index] ?? 0));
  return place >= 0 && (left[place] ?? 0) > (right[place] ?? 0);
}
