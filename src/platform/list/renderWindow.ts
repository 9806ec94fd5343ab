/** A part of a list: from `first` to before `end`, with the room of the items around it. */
interface Span {
  first: number;
  end: number;
  above: number;
  below: number;
}

/** Where each item starts, and last where all of them end. Unknown heights are taken as average. */
export function getItemOffsets(heights: (number | undefined)[]): number[] {
  const known = heights.filter((height) => height !== undefined);
  const average = known.reduce((sum, height) => sum + height, 0) / (known.length || 1);
  const starts = [0];
  for (const height of heights) starts.push((starts.at(-1) ?? 0) + (height ?? average));
  return starts;
}

/** The items that reach between two places. */
function spanOf(starts: number[], from: number, to: number): Span {
  const count = starts.length - 1;
  const startOf = (index: number) => starts[index] ?? 0;
  let first = 0;
  while (first < count - 1 && startOf(first + 1) <= from) first += 1;
  let end = first;
  while (end < count && startOf(end) < to) end += 1;
  return { ...roomAround(starts, first, end), first, end };
}

/** Items as near to the screen as this are drawn at once; in lengths of the list. */
const NEAR = 1;

/** Up to here they are drawn one after the other while nothing moves, for the flings to come. */
const FAR = 6;

interface Scene {
  /** What is seen of the items. */
  viewport: [from: number, to: number];
  isMoving: boolean;
  /** Items that were drawn stay. */
  isPage: boolean;
}

/** What to draw after `drawn`. */
export function getRenderWindow(
  starts: number[],
  rendered: Pick<Span, 'first' | 'end'>,
  { viewport: [from, to], isMoving, isPage }: Scene,
): Span {
  const around = (lengths: number) =>
    spanOf(starts, from - lengths * (to - from), to + lengths * (to - from));
  const near = around(NEAR);
  const hasJumped = near.first > rendered.end || near.end < rendered.first;
  if (hasJumped && !isPage) return near;

  // Removing items takes time too, so they stay longer while the list moves.
  const far = around(isMoving ? 2 * FAR : FAR);
  const oneMore = isMoving && !isPage ? 0 : 1;
  const kept = isPage ? rendered : { first: Math.max(rendered.first, far.first), end: far.end };
  const first = Math.min(near.first, kept.first);
  const end = Math.max(near.end, Math.min(rendered.end + oneMore, Math.max(far.end, kept.end)));
  return { ...roomAround(starts, first, end), first, end };
}

const roomAround = (starts: number[], first: number, end: number) => ({
  above: starts[first] ?? 0,
  below: (starts.at(-1) ?? 0) - (starts[end] ?? 0),
});

/** The items of which a share is to be seen: a share of the item, or of what is seen at all. */
export function getVisibleIndexes(
  starts: number[],
  [from, to]: [from: number, to: number],
  threshold: number,
  usesViewArea: boolean,
): number[] {
  const { first, end } = spanOf(starts, from, to);
  return Array.from({ length: end - first }, (_, place) => first + place).filter((index) => {
    const [start = 0, next = 0] = starts.slice(index, index + 2);
    const seen = Math.min(next, to) - Math.max(start, from);
    const isWhole = start >= from && next <= to;
    return (
      seen > 0 &&
      ((usesViewArea && isWhole) || seen / (usesViewArea ? to - from : next - start) >= threshold)
    );
  });
}
