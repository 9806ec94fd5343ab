import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { FeatureCollection, Position } from 'geojson';

const { features }: FeatureCollection = JSON.parse(
  readFileSync(join(__dirname, '../../media/map.json'), 'utf8'),
);

const ground = [
  drawFeature('sea', 'fill="#C9DCE6" fill-rule="evenodd"'),
  drawFeature('road', 'fill="none" stroke="#DDD8CC"'),
  drawFeature('district', 'fill="#E9E6DF"'),
].join('\n');
/** Zoomed out, they would cover the districts. */
const streets = drawFeature('street', 'fill="none" stroke="#fff"');

/** The coordinates of the path are longitudes and latitudes. */
function drawFeature(name: string, attributes: string): string {
  const feature = features.find(({ properties }) => properties?.kind === name)!;
  const { coordinates } = feature.geometry as { coordinates: Position[][] | Position[][][] };
  const lines = (name === 'district' ? coordinates.flat() : coordinates) as Position[][];
  const path = lines.map((points) => `M${points.join(' ')}`).join('');
  return `<path d="${path}" ${attributes}/>`;
}

/** Draws a static map as SVG. */
export function drawStaticMap({ center = '', size = '', zoom = '' }: Record<string, string>) {
  const [lat = 0, lng = 0] = center.split(',').map(Number);
  const [width = 0, height = 0] = size.split('x').map(Number);
  const degreesPerPixel = 360 / 2 ** (Number(zoom) + 8);
  const east = width * degreesPerPixel;
  const north = height * degreesPerPixel * Math.cos((lat * Math.PI) / 180);
  const [x, y] = [lng - east / 2, -lat - north / 2];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"
viewBox="${x} ${y} ${east} ${north}" preserveAspectRatio="none">
<rect x="${x}" y="${y}" width="${east}" height="${north}" fill="#EFEDE8"/>
<g transform="scale(1 -1)" stroke-width="${2 * degreesPerPixel}">${ground}${Number(zoom) > 12 ? streets : ''}</g>
</svg>`;
}
