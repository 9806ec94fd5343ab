interface CodeEntry {
  code: string;
  /** The digit at the cursor is selected, so typing replaces it, except after a deletion. */
  cursor: { start: number; end: number };
}

export const getCursorAt = (code: string, cell: number) => ({
  start: Math.min(cell, code.length),
  end: Math.min(cell + 1, code.length),
});

/** Keeps the cursor inside the code, which may have been cleared after it was rejected. */
export const limitCursor = ({ code, cursor }: CodeEntry) =>
  cursor.end > code.length ? getCursorAt(code, code.length) : cursor;

/** Applies a change of the hidden field to the code, and moves the cursor. */
export function applyCodeInput(
  { code, cursor }: CodeEntry,
  text: string,
  cells: number,
): CodeEntry {
  const digits = text.replace(/\D/g, '');
  const selected = cursor.end - cursor.start;
  // A code that is pasted or autofilled replaces the digits entered before.
  const isFullCode = digits.length - (code.length - selected) >= cells;
  const entered = digits.slice(isFullCode ? cursor.start : 0).slice(0, cells);
  const next = Math.max(0, cursor.start + selected + entered.length - code.length);
  const isDeletion = entered.length < code.length;
  // Several digits can be inserted where others were deleted.
  const isInsertion = selected === 0 && entered.length < cells;
  return {
    code: entered,
    cursor: isDeletion || isInsertion ? { start: next, end: next } : getCursorAt(entered, next),
  };
}
