import type { MultiLineString, MultiPolygon, Polygon, Position } from 'geojson';

import { readBaseMap } from './baseMap';

/** Draws a static map as SVG. */
export function drawStaticMap({
  center = '',
  size = '',
  zoom = '',
}: Record<string, string>): string {
  const [lat = 0, lng = 0] = center.split(',').map(Number);
  const [width = 0, height = 0] = size.split('x').map(Number);
  const pixelsPerDegree = 2 ** (Number(zoom) + 8) / 360;
  const latitudeScale = 1 / Math.cos((lat * Math.PI) / 180);
  const toPixels = ([x = 0, y = 0]: Position) => [
    width / 2 + (x - lng) * pixelsPerDegree,
    height / 2 - (y - lat) * pixelsPerDegree * latitudeScale,
  ];

  const path = (lines: Position[][]) =>
    lines
      .filter((line) => line.length > 1)
      .map((line) => `M${line.map((point) => point.map(Math.round).join(' ')).join('L')}`)
      .join('');
  const areas = (rings: Position[][]) =>
    path(rings.map((ring) => clipToImage(ring.map(toPixels), [width, height])));
  const lines = (polylines: Position[][]) =>
    path(
      polylines
        .map((polyline) => polyline.map(toPixels))
        .filter((polyline) => isVisible(polyline, [width, height])),
    );

  const [, ...land] = getCoordinates<Polygon>('sea');
  const streets = Number(zoom) > 12 ? getCoordinates<MultiLineString>('street') : [];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
<path fill="#C9DCE6" d="M0 0H${width}V${height}H0"/>
<path fill="#EFEDE8" d="${areas(land)}"/>
<path fill="none" stroke="#DDD8CC" stroke-width="3" d="${lines(getCoordinates<MultiLineString>('road'))}"/>
<path fill="#E9E6DF" d="${areas(getCoordinates<MultiPolygon>('district').flat())}"/>
<path fill="none" stroke="#fff" stroke-width="2" d="${lines(streets)}"/>
</svg>`;
}

type MapGeometry = Polygon | MultiPolygon | MultiLineString;

function getCoordinates<Shape extends MapGeometry>(kind: string): Shape['coordinates'] {
  const { geometry } = readBaseMap().features.find(({ properties }) => properties?.kind === kind)!;
  return (geometry as Shape).coordinates;
}

type Size = [width: number, height: number];

const isVisible = (line: Position[], size: Size) =>
  size.every((limit, axis) => {
    const coordinates = line.map((point) => point[axis] ?? 0);
    return Math.min(...coordinates) < limit && Math.max(...coordinates) > 0;
  });

/** Clips a polygon to the image, one side after the other. */
const clipToImage = (area: Position[], size: Size) =>
  size.reduce((clipped, limit, axis) => clip(clip(clipped, axis, 0, 1), axis, limit, -1), area);

/** Keeps the part of a polygon above `limit`, or below it with direction -1. */
const clip = (area: Position[], axis: number, limit: number, direction: 1 | -1) =>
  area.flatMap((point, index) => {
    const previous = area.at(index - 1) ?? point;
    const [distance = 0, previousDistance = 0] = [point, previous].map(
      (each) => ((each[axis] ?? 0) - limit) * direction,
    );
    const ratio = distance / (distance - previousDistance);
    const intersection = point.map(
      (at, dimension) => at + ((previous[dimension] ?? 0) - at) * ratio,
    );
    return [
      ...(distance > 0 === previousDistance > 0 ? [] : [intersection]),
      ...(distance > 0 ? [point] : []),
    ];
  });
