import type { Feature, FeatureCollection, Point } from 'geojson';
import { type LayerSpecification, Map, Marker, setWorkerUrl } from 'maplibre-gl';

import { buildSettings } from '#/platform/buildSettings';

interface MapOptions {
  language: string;
  isGrayscale: boolean;
  isStatic: boolean;
  span?: number;
  center: [lng: number, lat: number];
}

/** Copied by the build script. */
setWorkerUrl('/map-worker.js');

export async function drawMap(
  container: HTMLElement,
  { language, isGrayscale, isStatic, span = 0.01, center }: MapOptions,
) {
  const response = await fetch(buildSettings.MAP_GROUND_URL);
  const data = (await response.json()) as FeatureCollection;
  const layers = createLayers(isGrayscale ? grayscale : colours);
  const map = new Map({
    container,
    center,
    // Each zoom level halves the visible area.
    zoom: isStatic ? 12 : 14 + Math.log2(0.01 / span),
    minZoom: 5,
    interactive: !isStatic,
    maxZoom: 17,
    dragRotate: false,
    pitchWithRotate: false,
    attributionControl: false,
    locale: { 'Map.Title': language === 'ar' ? 'الخريطة' : 'Map' },
    style: { version: 8, sources: { ground: { type: 'geojson', data } }, layers },
  });
  map.touchZoomRotate.disableRotation();

  for (const feature of data.features.filter(isPoint)) {
    const element = createLabel(feature, language);
    const { kind } = feature.properties ?? {};
    const updateVisibility = () => {
      element.hidden = kind === 'city' ? map.getZoom() >= 11 : map.getZoom() < 11;
    };
    updateVisibility();
    map.on('zoom', updateVisibility);
    new Marker({ element }).setLngLat(feature.geometry.coordinates as [number, number]).addTo(map);
  }
  return map;
}

const isPoint = (feature: Feature): feature is Feature<Point> => feature.geometry.type === 'Point';

/** An HTML element, because MapLibre needs a plugin to render Arabic text. */
function createLabel({ properties }: Feature, language: string) {
  const element = document.createElement('span');
  element.setAttribute('aria-hidden', 'true');
  element.textContent = properties?.[language] ?? properties?.en;
  element.style.cssText =
    'position:absolute;top:0;left:0;pointer-events:none;white-space:nowrap;color:#4D4D4D;' +
    'font:500 12px Figtree,Almarai,sans-serif;text-shadow:0 0 2px #fff,0 0 2px #fff,0 0 3px #fff';
  return element;
}

const createFillLayer = (kind: string, color: string) =>
  ({
    id: kind,
    type: 'fill',
    source: 'ground',
    filter: ['==', ['get', 'kind'], kind],
    paint: { 'fill-color': color },
  }) satisfies LayerSpecification;

const createLineLayer = (kind: string, color: string, width: [far: number, near: number]) =>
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

const grayscale: typeof colours = {
  land: '#F3F3F4',
  sea: '#C4C6CB',
  border: '#B2B4BB',
  road: '#D2D2D7',
  district: '#E8E8EA',
  street: '#FFFFFF',
};

const createLayers = (paint: typeof colours): LayerSpecification[] => [
  { id: 'land', type: 'background', paint: { 'background-color': paint.land } },
  createFillLayer('sea', paint.sea),
  createLineLayer('border', paint.border, [1, 2]),
  createLineLayer('road', paint.road, [1.5, 14]),
  createFillLayer('district', paint.district),
  createLineLayer('street', paint.street, [0.3, 9]),
];
