const SAME_MOMENT = 1000;

let last = { text: '', at: 0 };

/** What is shown in two places at once, such as below a field and in a toast, is read once. */
export function isRepeated(text: string) {
  const { text: before, at } = last;
  last = { text, at: Date.now() };
  return text === before && last.at - at < SAME_MOMENT;
}
