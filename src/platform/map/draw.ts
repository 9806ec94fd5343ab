import type { Feature, FeatureCollection, Point } from 'geojson';
import { type LayerSpecification, Map, Marker, setWorkerUrl } from 'maplibre-gl';

interface Drawing {
  ground: string;
  language: string;
  center: [lng: number, lat: number];
}

/** Put beside the page when the app is built. */
setWorkerUrl('/map-worker.js');

export async function drawMap(container: HTMLElement, { ground, language, center }: Drawing) {
  const answer = await fetch(ground);
  const data = (await answer.json()) as FeatureCollection;
  const map = new Map({
    container,
    center,
    zoom: 14,
    minZoom: 5,
    maxZoom: 17,
    dragRotate: false,
    pitchWithRotate: false,
    attributionControl: false,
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

const layers: LayerSpecification[] = [
  { id: 'land', type: 'background', paint: { 'background-color': '#EFEDE8' } },
  area('sea', '#C9DCE6'),
  lines('border', '#B2B4BB', [1, 2]),
  lines('road', '#DDD8CC', [1.5, 14]),
  area('district', '#E9E6DF'),
  lines('street', '#FFFFFF', [0.3, 9]),
];
