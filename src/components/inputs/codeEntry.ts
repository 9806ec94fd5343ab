interface CodeEntry {
  code: string;
  /** A digit under the cursor is selected, so that typing replaces it. */
  cursor: { start: number; end: number };
}

export const placeCursor = (code: string, cell: number) => ({
  start: Math.min(cell, code.length),
  end: Math.min(cell + 1, code.length),
});

/** What a change of the hidden field makes of the code, and where the cursor goes on. */
export function applyCodeInput(
  { code, ...entry }: CodeEntry,
  text: string,
  cells: number,
): CodeEntry {
  // A refused code may have been taken out meanwhile.
  const cursor = entry.cursor.end > code.length ? placeCursor(code, code.length) : entry.cursor;
  const digits = text.replace(/\D/g, '');
  const selected = cursor.end - cursor.start;
  // A whole code takes the place of what was begun.
  const isWhole = digits.length - (code.length - selected) >= cells;
  const entered = digits.slice(isWhole ? cursor.start : 0).slice(0, cells);
  const next = Math.max(0, cursor.start + selected + entered.length - code.length);
  const deleted = entered.length < code.length;
  return {
    code: entered,
    cursor: deleted ? { start: next, end: next } : placeCursor(entered, next),
  };
}
