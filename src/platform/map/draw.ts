import type { Feature, FeatureCollection, Point } from 'geojson';
import { type LayerSpecification, Map, Marker, setWorkerUrl } from 'maplibre-gl';

import { buildSettings } from '#/platform/buildSettings';

interface Drawing {
  language: string;
  isGrey: boolean;
  isPicture: boolean;
  span?: number;
  center: [lng: number, lat: number];
}

/** Put beside the page when the app is built. */
setWorkerUrl('/map-worker.js');

export async function drawMap(
  container: HTMLElement,
  { language, isGrey, isPicture, span = 0.01, center }: Drawing,
) {
  // Browsers bring no map of their own.
  const answer = await fetch(buildSettings.MAP_GROUND_URL);
  const data = (await answer.json()) as FeatureCollection;
  const layers = layersIn(isGrey ? greys : colours);
  const map = new Map({
    container,
    center,
    // Each level shows half as much.
    zoom: isPicture ? 12 : 14 + Math.log2(0.01 / span),
    minZoom: 5,
    interactive: !isPicture,
    maxZoom: 17,
    dragRotate: false,
    pitchWithRotate: false,
    attributionControl: false,
    locale: { 'Map.Title': language === 'ar' ? 'الخريطة' : 'Map' },
    style: { version: 8, sources: { ground: { type: 'geojson', data } }, layers },
  });
  map.touchZoomRotate.disableRotation();

  for (const feature of data.features.filter(isPoint)) {
    const element = nameOf(feature, language);
    const { kind } = feature.properties ?? {};
    const show = () => {
      element.hidden = kind === 'city' ? map.getZoom() >= 11 : map.getZoom() < 11;
    };
    show();
    map.on('zoom', show);
    new Marker({ element }).setLngLat(feature.geometry.coordinates as [number, number]).addTo(map);
  }
  return map;
}

const isPoint = (feature: Feature): feature is Feature<Point> => feature.geometry.type === 'Point';

/** The browser writes the names itself: it knows how Arabic letters join. */
function nameOf({ properties }: Feature, language: string) {
  const element = document.createElement('span');
  element.ariaHidden = 'true';
  element.textContent = properties?.[language] ?? properties?.en;
  element.style.cssText =
    'position:absolute;top:0;left:0;pointer-events:none;white-space:nowrap;color:#4D4D4D;' +
    'font:500 12px Figtree,Almarai,sans-serif;text-shadow:0 0 2px #fff,0 0 2px #fff,0 0 3px #fff';
  return element;
}

const area = (kind: string, color: string) =>
  ({
    id: kind,
    type: 'fill',
    source: 'ground',
    filter: ['==', ['get', 'kind'], kind],
    paint: { 'fill-color': color },
  }) satisfies LayerSpecification;

const lines = (kind: string, color: string, width: [far: number, near: number]) =>
  ({
    id: kind,
    type: 'line',
    source: 'ground',
    filter: ['==', ['get', 'kind'], kind],
    layout: { 'line-cap': 'round' },
    paint: {
      'line-color': color,
      'line-width': ['interpolate', ['linear'], ['zoom'], 10, width[0], 16, width[1]],
    },
  }) satisfies LayerSpecification;

const colours = {
  land: '#EFEDE8',
  sea: '#C9DCE6',
  border: '#B2B4BB',
  road: '#DDD8CC',
  district: '#E9E6DF',
  street: '#FFFFFF',
};

const greys: typeof colours = {
  land: '#F3F3F4',
  sea: '#C4C6CB',
  border: '#B2B4BB',
  road: '#D2D2D7',
  district: '#E8E8EA',
  street: '#FFFFFF',
};

const layersIn = (paint: typeof colours): LayerSpecification[] => [
  { id: 'land', type: 'background', paint: { 'background-color': paint.land } },
  area('sea', paint.sea),
  lines('border', paint.border, [1, 2]),
  lines('road', paint.road, [1.5, 14]),
  area('district', paint.district),
  lines('street', paint.street, [0.3, 9]),
];
