import { openLayers } from './layers';
import { handleScreenTouch, systemScreens, withOverlaysHidden } from './systemScreens';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const areOverlaysHidden = () => systemScreens.get().length > 0;

test('overlays return once a system screen has closed, even if it never reports it', async () => {
  let close = () => {};
  const photoPicker = withOverlaysHidden(() => new Promise<void>((resolve) => (close = resolve)));
  void withOverlaysHidden(() => new Promise(() => {}));
  // The second tap of a double tap, before the system screen has opened.
  handleScreenTouch();
  expect(areOverlaysHidden()).toBe(true);

  jest.advanceTimersByTime(10_000);
  handleScreenTouch();
  expect(areOverlaysHidden()).toBe(false);

  const shareSheet = withOverlaysHidden(async () => 'shared');
  close();
  await photoPicker;
  expect(await shareSheet).toBe('shared');
  expect(areOverlaysHidden()).toBe(false);
});

test('a touch doesn’t press a button below a hidden overlay', () => {
  openLayers.set([{ id: 'review', onBack: () => {} }]);
  expect(handleScreenTouch()).toBe(false);
  void withOverlaysHidden(() => new Promise(() => {}));
  expect(handleScreenTouch()).toBe(true);

  jest.advanceTimersByTime(10_000);
  expect(handleScreenTouch()).toBe(true);
  expect(handleScreenTouch()).toBe(false);

  openLayers.set([]);
  void withOverlaysHidden(() => new Promise(() => {}));
  expect(handleScreenTouch()).toBe(false);
});
