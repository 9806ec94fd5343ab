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

test('only images whose size is needed are decoded in full size, which can crash Android', () => {
  const source = 'https://shop.example/sofa.jpg';
  render(<Image source={source} onLoad={jest.fn()} />);
  expect(screen.UNSAFE_getByType(ExpoImage).props.allowDownscaling).toBe(true);
  screen.rerender(<Image source={source} onNaturalSize={jest.fn()} />);
  expect(screen.UNSAFE_getByType(ExpoImage).props.allowDownscaling).toBe(false);
});
