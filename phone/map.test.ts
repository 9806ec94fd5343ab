import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';

import { Map } from '#/platform/map';

const centre = { latitude: 25.2, longitude: 55.3 };

test.each([false, true])('maps limit the zoom in both directions (static: %s)', (isStatic) => {
  render(createElement(Map, { centre, isStatic, isGrayscale: isStatic, language: 'en' }));
  // iPhones replace a missing limit with 0, and crash.
  expect(screen.root.props.maxZoom).toBeGreaterThan(screen.root.props.minZoom);
});

test('a static map doesn’t disable touches in its native view, which iOS reuses', () => {
  render(createElement(Map, { centre, isStatic: true, language: 'en' }));
  expect(screen.root.props.pointerEvents ?? 'auto').toBe('auto');
});

test('maps stay light on phones in dark mode, as the rest of the app does', () => {
  render(createElement(Map, { centre, language: 'en' }));
  expect(screen.root.props.userInterfaceStyle).toBe('light');
});
