import { type RefObject, useEffect, useEffectEvent } from 'react';
import { Keyboard, type ScrollViewInstance, TextInput, type ViewInstance } from 'react-native';

/** Leaves space for a validation message below the input. */
const BOTTOM_MARGIN = 40;

/** Scrolls the focused input into view after the keyboard has opened. */
export function useScrollToFocusedInput(
  list: RefObject<ScrollViewInstance | null>,
  scrollOffset: { current: number },
) {
  function scrollToInput() {
    const input = TextInput.State.currentlyFocusedInput();
    const view = list.current?.getNativeScrollRef() as ViewInstance | null | undefined;
    view?.measureInWindow((_x, top, _width, height) =>
      input?.measureInWindow((_left, y, _inputWidth, inputHeight) => {
        const hiddenBelow = y + inputHeight + BOTTOM_MARGIN - (top + height);
        const topOffset = y - top;
        const distance = topOffset < 0 ? topOffset : Math.max(0, hiddenBelow);
        if (distance !== 0) list.current?.scrollTo({ y: scrollOffset.current + distance });
      }),
    );
  }

  const handleKeyboardShown = useEffectEvent(scrollToInput);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () => handleKeyboardShown());
    return () => subscription.remove();
  }, []);
  return scrollToInput;
}
