/** The items from `first` to before `end`, with the heights of the spacers around them. */
interface RenderWindow {
  first: number;
  end: number;
  above: number;
  below: number;
}

/** The offset of each item, and the total height. Unmeasured items count with the average height. */
export function getItemOffsets(heights: (number | undefined)[]): number[] {
  const measured = heights.filter((height) => height !== undefined);
  const average = measured.reduce((sum, height) => sum + height, 0) / (measured.length || 1);
  const offsets = [0];
  for (const height of heights) offsets.push((offsets.at(-1) ?? 0) + (height ?? average));
  return offsets;
}

function getItemsBetween(offsets: number[], from: number, to: number): RenderWindow {
  const count = offsets.length - 1;
  const getOffset = (index: number) => offsets[index] ?? 0;
  let first = 0;
  while (first < count - 1 && getOffset(first + 1) <= from) first += 1;
  let end = first;
  while (end < count && getOffset(end) < to) end += 1;
  return { ...getSpacers(offsets, first, end), first, end };
}

/** Items within this distance are rendered immediately. In viewport heights. */
const NEAR_SCREENS = 1;

/** Items within this distance are added one by one when idle, in preparation for flings. */
const FAR_SCREENS = 6;

interface ScrollState {
  /** Relative to the first item. */
  viewport: [from: number, to: number];
  isScrolling: boolean;
  /** Items of a page stay mounted. */
  isPage: boolean;
}

export function getRenderWindow(
  offsets: number[],
  rendered: Pick<RenderWindow, 'first' | 'end'>,
  { viewport: [from, to], isScrolling, isPage }: ScrollState,
): RenderWindow {
  const getItemsWithin = (screens: number) =>
    getItemsBetween(offsets, from - screens * (to - from), to + screens * (to - from));
  const near = getItemsWithin(NEAR_SCREENS);
  const hasJumped = near.first > rendered.end || near.end < rendered.first;
  if (hasJumped && !isPage) return near;

  // Removing items takes time as well, so fewer are removed while scrolling.
  const far = getItemsWithin(isScrolling ? 2 * FAR_SCREENS : FAR_SCREENS);
  const extraItems = isScrolling && !isPage ? 0 : 1;
  const retained = isPage ? rendered : { first: Math.max(rendered.first, far.first), end: far.end };
  const first = Math.min(near.first, retained.first);
  const end = Math.max(
    near.end,
    Math.min(rendered.end + extraItems, Math.max(far.end, retained.end)),
  );
  return { ...getSpacers(offsets, first, end), first, end };
}

const getSpacers = (offsets: number[], first: number, end: number) => ({
  above: offsets[first] ?? 0,
  below: (offsets.at(-1) ?? 0) - (offsets[end] ?? 0),
});

/** `threshold` is a share of the item, or with `usesViewArea` a share of the viewport. */
export function getVisibleIndexes(
  offsets: number[],
  [from, to]: [from: number, to: number],
  threshold: number,
  usesViewArea: boolean,
): number[] {
  const { first, end } = getItemsBetween(offsets, from, to);
  return Array.from({ length: end - first }, (_, index) => first + index).filter((index) => {
    const [start = 0, next = 0] = offsets.slice(index, index + 2);
    const visibleHeight = Math.min(next, to) - Math.max(start, from);
    const isFullyVisible = start >= from && next <= to;
    return (
      visibleHeight > 0 &&
      ((usesViewArea && isFullyVisible) ||
        visibleHeight / (usesViewArea ? to - from : next - start) >= threshold)
    );
  });
}
