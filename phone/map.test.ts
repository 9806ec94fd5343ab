import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';

import { Map } from '#/platform/map';

test.each([false, true])('maps limit the zoom in both directions (static: %s)', (isStatic) => {
  const centre = { latitude: 25.2, longitude: 55.3 };
  render(createElement(Map, { centre, isStatic, isGrayscale: isStatic, language: 'en' }));
  // iPhones replace a missing limit with 0, and crash.
  expect(screen.root.props.maxZoom).toBeGreaterThan(screen.root.props.minZoom);
});
