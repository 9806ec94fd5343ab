const REPEAT_MS = 1000;

let last = { text: '', at: 0 };

/** Detects a text that appears twice at the same time, such as below a field and in a toast. */
export function isRepeated(text: string) {
  const { text: previousText, at } = last;
  last = { text, at: Date.now() };
  return text === previousText && last.at - at < REPEAT_MS;
}
