import type { MultiLineString, MultiPolygon, Polygon, Position } from 'geojson';

import { readBaseMap } from './baseMap';

/** A picture of the land around a point: `center`, `size` and `zoom` as maps companies name them. */
export function drawStaticMap({
  center = '',
  size = '',
  zoom = '',
}: Record<string, string>): string {
  const [lat = 0, lng = 0] = center.split(',').map(Number);
  const [width = 0, height = 0] = size.split('x').map(Number);
  const pixels = 2 ** (Number(zoom) + 8) / 360;
  const stretch = 1 / Math.cos((lat * Math.PI) / 180);
  const toPicture = ([x = 0, y = 0]: Position) => [
    width / 2 + (x - lng) * pixels,
    height / 2 - (y - lat) * pixels * stretch,
  ];

  const path = (lines: Position[][]) =>
    lines
      .filter((line) => line.length > 1)
      .map((line) => `M${line.map((point) => point.map(Math.round).join(' ')).join('L')}`)
      .join('');
  const areas = (rings: Position[][]) =>
    path(rings.map((ring) => cutToSize(ring.map(toPicture), [width, height])));
  const lines = (ways: Position[][]) =>
    path(ways.map((way) => way.map(toPicture)).filter((way) => crosses(way, [width, height])));

  const [, ...land] = ground<Polygon>('sea');
  const streets = Number(zoom) > 12 ? ground<MultiLineString>('street') : [];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
<path fill="#C9DCE6" d="M0 0H${width}V${height}H0"/>
<path fill="#EFEDE8" d="${areas(land)}"/>
<path fill="none" stroke="#DDD8CC" stroke-width="3" d="${lines(ground<MultiLineString>('road'))}"/>
<path fill="#E9E6DF" d="${areas(ground<MultiPolygon>('district').flat())}"/>
<path fill="none" stroke="#fff" stroke-width="2" d="${lines(streets)}"/>
</svg>`;
}

type Drawn = Polygon | MultiPolygon | MultiLineString;

function ground<Shape extends Drawn>(kind: string): Shape['coordinates'] {
  const { geometry } = readBaseMap().features.find(({ properties }) => properties?.kind === kind)!;
  return (geometry as Shape).coordinates;
}

type Size = [width: number, height: number];

const crosses = (line: Position[], size: Size) =>
  size.every((limit, axis) => {
    const places = line.map((point) => point[axis] ?? 0);
    return Math.min(...places) < limit && Math.max(...places) > 0;
  });

/** What is left of an area inside the picture: one side after the other is cut off. */
const cutToSize = (area: Position[], size: Size) =>
  size.reduce((rest, limit, axis) => cut(cut(rest, axis, 0, 1), axis, limit, -1), area);

/** Keeps what lies beyond `limit`, or before it with -1. */
const cut = (area: Position[], axis: number, limit: number, direction: 1 | -1) =>
  area.flatMap((point, index) => {
    const former = area.at(index - 1) ?? point;
    const [here = 0, there = 0] = [point, former].map(
      (each) => ((each[axis] ?? 0) - limit) * direction,
    );
    const part = here / (here - there);
    const edge = point.map((at, way) => at + ((former[way] ?? 0) - at) * part);
    return [...(here > 0 === there > 0 ? [] : [edge]), ...(here > 0 ? [point] : [])];
  });
