import { toggleZoom, applyGesture, type PinchState, clampView, initialView } from './view';

const fingers = (x: number, y: number, spread: number): PinchState => ({ x, y, spread });
const frame = { width: 400, height: 800 };

/** The place of the picture that is drawn at a place of the frame. */
const under = (view: typeof initialView, at: { x: number; y: number }) => ({
  x: (at.x - view.x) / view.scale,
  y: (at.y - view.y) / view.scale,
});

test('what is under the fingers stays there while they spread and move', () => {
  const [from, to] = [fingers(50, -100, 80), fingers(70, -60, 200)];
  const near = applyGesture({ scale: 1.2, x: 10, y: 5 }, from, to);
  expect(near.scale).toBe(3);
  expect(under(near, to).x).toBeCloseTo(under({ scale: 1.2, x: 10, y: 5 }, from).x);
  expect(under(near, to).y).toBeCloseTo(under({ scale: 1.2, x: 10, y: 5 }, from).y);
});

test('two taps show their place from near, two more the whole picture', () => {
  const at = fingers(-80, 120, 0);
  const near = toggleZoom(initialView, at);
  expect(near.scale).toBeGreaterThan(1);
  expect(under(near, at)).toEqual({ x: -80, y: 120 });
  expect(toggleZoom(near, at)).toEqual(initialView);
});

test.each([
  ['beyond an edge, it comes back to it', { scale: 2, x: 900, y: -900 }, { x: 200, y: -400 }],
  ['smaller than its frame, it fills it again', { scale: 0.8, x: 30, y: 9 }, initialView],
])('%s', (_case, pulled, view) => expect(clampView(pulled, frame)).toMatchObject(view));
