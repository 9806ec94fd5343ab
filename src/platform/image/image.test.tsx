import { render, screen } from '@testing-library/react-native';
import { Image as ExpoImage } from 'expo-image';
import { StyleSheet } from 'react-native';

import { Image } from './index';

test('zoomable images aren’t scaled themselves, because iOS would reduce their resolution', () => {
  render(
    <Image source="https://shop.example/sofa.jpg" isZoomable style={StyleSheet.absoluteFill} />,
  );
  const { style } = screen.UNSAFE_getByType(ExpoImage).props;
  expect(StyleSheet.flatten(style)).toEqual(StyleSheet.absoluteFill);
});
