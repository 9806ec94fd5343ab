import type { TextInputChangeEvent, TextInputInstance } from 'react-native';

/** Undefined for email addresses, whose caret browsers don’t expose. */
export const getCaret = ({ currentTarget }: TextInputChangeEvent): number | undefined =>
  (currentTarget as unknown as HTMLInputElement).selectionEnd ?? undefined;

export function moveCaret(input: TextInputInstance, text: string, position: number) {
  const element = input as unknown as HTMLInputElement;
  // If the change was rejected, React only restores the text later, which would move the caret.
  element.value = text;
  element.setSelectionRange(position, position);
}
