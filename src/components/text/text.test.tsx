import { screen } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';

import { renderWithProviders } from '../testing';
import { scaleText, Text } from './Text';
import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

const getStyle = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test.each<[string, VelmoraTextProps, object]>([
  ['en', {}, { fontFamily: 'Gilroy-Regular', fontSize: 18, color: '#333333', textAlign: 'left' }],
  ['ar', {}, { fontFamily: 'Almarai-Regular' }],
  ['', {}, { fontFamily: 'Almarai-Regular' }],
  ['en', { bold: true, mediumText: true }, { fontFamily: 'Gilroy-Medium' }],
  ['ar', { bold: true, mediumText: true }, { fontFamily: 'Almarai-Bold', fontWeight: '600' }],
  ['en', { bold: true, light: true }, { fontFamily: 'Gilroy-Light' }],
  ['en', { strike: true, underline: true }, { textDecorationLine: 'underline' }],
  ['en', { center: true, right: true }, { textAlign: 'right' }],
  ['en', { variant: 'T13', lineHeight: 'L18' }, { fontSize: 13, lineHeight: 18 }],
  ['ar', { variant: 'T13', lineHeight: 'L18' }, { lineHeight: 18, paddingTop: 4, marginTop: -4 }],
  [
    'en',
    {
      variant: 'T13',
      color: 'red',
      marginTop: 4,
      style: [{ fontSize: 9, color: 'blue' }, { marginTop: 8 }],
    },
    { fontSize: 9, color: 'blue', marginTop: 8 },
  ],
])('VelmoraText in language "%s" with %j has the expected style', (language, props, expected) => {
  renderWithProviders(<VelmoraText {...props}>Sofa</VelmoraText>, language);
  expect(getStyle('Sofa')).toMatchObject(expected);
  expect(screen.getByText('Sofa').props.allowFontScaling).toBe(false);
});

test.each([
  ['2204, Sheikh Zayed Road', 'ltr'],
  ['Sheikh Zayed Road، مكتب 2204', 'rtl'],
  ['501234567', 'rtl'],
])('in the Arabic app, the direction of "%s" is %s', (text, writingDirection) => {
  renderWithProviders(<VelmoraText>{text}</VelmoraText>, 'ar');
  expect(getStyle(text)).toMatchObject({ writingDirection });
});

test.each([
  ['AED 150 للطلبات التي تقل عن AED 299', true],
  ['للطلبات التي تقل عن AED 299', false],
  ['Sheikh Zayed Road', false],
])('on Android, a right-to-left mark before "%s": %s', (text, isMarked) => {
  const os = jest.replaceProperty(Platform, 'OS', 'android');
  renderWithProviders(<VelmoraText>{text}</VelmoraText>, 'ar');
  os.restore();
  expect(screen.queryByText(`\u200F${text}`) !== null).toBe(isMarked);
});

test('the last of several flags determines the style of legacy text', () => {
  renderWithProviders(
    <>
      <Text h1 small>
        small
      </Text>
      <Text h1 size={12} color="#3AAF92" black>
        black
      </Text>
      <Text light family="Lato-Bold" color="gray">
        light
      </Text>
    </>,
  );
  const size = (points: number) => scaleText({ fontSize: points }).fontSize;
  expect(getStyle('small')).toMatchObject({ fontSize: size(10) });
  expect(getStyle('black')).toMatchObject({ fontSize: size(12), color: '#222222' });
  expect(getStyle('light')).toMatchObject({ fontFamily: 'OpenSans-Light', color: '#77869E' });
});

test.each([
  [{}, 375, { fontSize: 14, lineHeight: 17 }],
  [{}, 360, { fontSize: 13, lineHeight: 16 }],
  [{}, 414, { fontSize: 15, lineHeight: 19 }],
  [{ fontSize: 10 }, 768, { fontSize: 20, lineHeight: 25 }],
])('legacy text with %j is scaled to a window %i points wide', (style, width, expected) => {
  expect(scaleText(style, width / 375)).toEqual(expected);
});
