/**
 * Whatever is opened within a frame, such as the pages of a payment, stays a step of the browser's
 * history when the frame has gone. The way back of the app leads over its own steps alone.
 */
export function skipFrameHistory() {
  const { navigation, history } = window as Partial<Window> & Pick<Window, 'history'>;
  // Older browsers cannot tell the steps apart.
  if (!navigation) return;
  const go = history.go.bind(history);
  history.go = (steps = 0) => {
    const here = navigation.currentEntry?.index ?? 0;
    const there = navigation.entries()[here + steps];
    if (!steps || !there) return go(steps);
    const { committed, finished } = navigation.traverseTo(there.key);
    // The shopper may go elsewhere meanwhile.
    for (const end of [committed, finished]) end?.catch(() => {});
  };
}
