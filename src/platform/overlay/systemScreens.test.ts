import { handleScreenPress, systemScreens, withOverlaysHidden } from './systemScreens';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const areOverlaysHidden = () => systemScreens.get().length > 0;

test('overlays return once a system screen has closed, even if it never reports it', async () => {
  let close = () => {};
  const photoPicker = withOverlaysHidden(() => new Promise<void>((resolve) => (close = resolve)));
  void withOverlaysHidden(() => new Promise(() => {}));
  // The second tap of a double tap, before the system screen has opened.
  handleScreenPress();
  expect(areOverlaysHidden()).toBe(true);

  jest.advanceTimersByTime(10_000);
  handleScreenPress();
  expect(areOverlaysHidden()).toBe(false);

  const shareSheet = withOverlaysHidden(async () => 'shared');
  close();
  await photoPicker;
  expect(await shareSheet).toBe('shared');
  expect(areOverlaysHidden()).toBe(false);
});
