/**
 * Pages that were opened in an iframe, such as 3-D Secure, stay in the browser history. This makes
 * the back navigation of the app skip them.
 */
export function skipFrameHistory() {
  const { navigation, history } = window as Partial<Window> & Pick<Window, 'history'>;
  // Older browsers don’t support the Navigation API.
  if (!navigation) return;
  const go = history.go.bind(history);
  history.go = (steps = 0) => {
    const currentIndex = navigation.currentEntry?.index ?? 0;
    const target = navigation.entries()[currentIndex + steps];
    if (!steps || !target) return go(steps);
    const { committed, finished } = navigation.traverseTo(target.key);
    // Rejected if another navigation interrupts this one.
    for (const promise of [committed, finished]) promise?.catch(() => {});
  };
}
