import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Platform } from 'react-native';

import { Map } from '#/platform/map';

const centre = { latitude: 25.2, longitude: 55.3 };

test.each([false, true])('maps limit the zoom in both directions (static: %s)', (isStatic) => {
  render(createElement(Map, { centre, isStatic, isGrayscale: isStatic, language: 'en' }));
  // iPhones replace a missing limit with 0, and crash.
  expect(screen.root.props.maxZoom).toBeGreaterThan(screen.root.props.minZoom);
});

test('Android opens maps at a position instead of a region, which needs a measured map', () => {
  render(createElement(Map, { centre, span: 0.01, language: 'en' }));
  const { initialRegion, initialCamera } = screen.root.props;
  if (Platform.OS === 'ios')
    expect(initialRegion).toMatchObject({ ...centre, latitudeDelta: 0.01 });
  else {
    expect(initialRegion).toBeUndefined();
    // Also requires a heading and a pitch.
    expect(initialCamera).toEqual({
      center: centre,
      zoom: expect.any(Number),
      heading: 0,
      pitch: 0,
    });
    expect(initialCamera.zoom).toBeCloseTo(15.5, 0);
  }
});

test('a static map doesn’t disable touches in its native view, which iOS reuses', () => {
  render(createElement(Map, { centre, isStatic: true, language: 'en' }));
  expect(screen.root.props.pointerEvents ?? 'auto').toBe('auto');
});

test('maps stay light on phones in dark mode, as the rest of the app does', () => {
  render(createElement(Map, { centre, language: 'en' }));
  expect(screen.root.props.userInterfaceStyle).toBe('light');
});
