import { type RefObject, useEffect, useEffectEvent } from 'react';
import { Keyboard, type ScrollView, TextInput, type View } from 'react-native';

/** Room under the field, for the message that may stand there. */
const BELOW = 40;

/** Scrolls to the field that is typed in, once the keyboard has made the list smaller. */
export function useScrollToFocusedInput(
  list: RefObject<ScrollView | null>,
  scrolled: { current: number },
) {
  function show() {
    const field = TextInput.State.currentlyFocusedInput();
    const view = list.current?.getNativeScrollRef() as View | null | undefined;
    view?.measureInWindow((_x, top, _width, height) =>
      field?.measureInWindow((_left, y, _wide, fieldHeight) => {
        const hidden = y + fieldHeight + BELOW - (top + height);
        const above = y - top;
        const by = above < 0 ? above : Math.max(0, hidden);
        if (by !== 0) list.current?.scrollTo({ y: scrolled.current + by });
      }),
    );
  }

  const whenShown = useEffectEvent(show);
  useEffect(() => {
    const watch = Keyboard.addListener('keyboardDidShow', () => whenShown());
    return () => watch.remove();
  }, []);
  return show;
}
