import type { MapStyleElement } from 'react-native-maps';

type Rule = [feature: string | undefined, element: string, color: string];

const rules: Rule[] = [
  [undefined, 'geometry', '#F3F3F4'],
  [undefined, 'labels.text.fill', '#6B6B70'],
  [undefined, 'labels.text.stroke', '#F8F8F9'],
  ['administrative.land_parcel', 'labels.text.fill', '#B9B9BE'],

  ['poi', 'geometry', '#E8E8EA'],
  ['poi', 'labels.text.fill', '#808086'],
  ['poi.park', 'geometry', '#DFDFE2'],
  ['poi.park', 'labels.text.fill', '#96969C'],

  ['road', 'geometry', '#FFFFFF'],
  ['road.arterial', 'labels.text.fill', '#808086'],
  ['road.highway', 'geometry', '#D2D2D7'],
  ['road.highway', 'labels.text.fill', '#5E5E63'],
  ['road.local', 'labels.text.fill', '#96969C'],

  ['transit.line', 'geometry', '#DCDCE0'],
  ['transit.station', 'geometry', '#E4E4E7'],

  ['water', 'geometry', '#C4C6CB'],
  ['water', 'labels.text.fill', '#8E9096'],
];

/** Hides icons, so that the pin stands out. */
export const grayscaleMapStyle: MapStyleElement[] = [
  { elementType: 'labels.icon', stylers: [{ visibility: 'off' }] },
  ...rules.map(([featureType, elementType, color]) => ({
    featureType,
    elementType,
    stylers: [{ color }],
  })),
];
