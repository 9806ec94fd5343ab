import { toggleZoom, applyGesture, type PinchState, clampView, initialView } from './view';

const createPinch = (x: number, y: number, spread: number): PinchState => ({ x, y, spread });
const frame = { width: 400, height: 800 };

/** The point of the content that is displayed at a point of the frame. */
const toContentPoint = (view: typeof initialView, point: { x: number; y: number }) => ({
  x: (point.x - view.x) / view.scale,
  y: (point.y - view.y) / view.scale,
});

test('the content follows the fingers while pinching', () => {
  const [from, to] = [createPinch(50, -100, 80), createPinch(70, -60, 200)];
  const zoomed = applyGesture({ scale: 1.2, x: 10, y: 5 }, from, to);
  expect(zoomed.scale).toBe(3);
  expect(toContentPoint(zoomed, to).x).toBeCloseTo(
    toContentPoint({ scale: 1.2, x: 10, y: 5 }, from).x,
  );
  expect(toContentPoint(zoomed, to).y).toBeCloseTo(
    toContentPoint({ scale: 1.2, x: 10, y: 5 }, from).y,
  );
});

test('double-tapping zooms in on the tapped point, and zooms out again', () => {
  const point = createPinch(-80, 120, 0);
  const zoomed = toggleZoom(initialView, point);
  expect(zoomed.scale).toBeGreaterThan(1);
  expect(toContentPoint(zoomed, point)).toEqual({ x: -80, y: 120 });
  expect(toggleZoom(zoomed, point)).toEqual(initialView);
});

test.each([
  ['content panned beyond an edge snaps back', { scale: 2, x: 900, y: -900 }, { x: 200, y: -400 }],
  ['content smaller than the frame fills it again', { scale: 0.8, x: 30, y: 9 }, initialView],
])('%s', (_case, view, expected) => expect(clampView(view, frame)).toMatchObject(expected));
