declare module 'topojson-client' {
  import type { MultiLineString, MultiPolygon } from 'geojson';

  /** Countries as they stand in `world-atlas`. */
  export interface Topology {
    objects: { countries: { geometries: Country[] } };
  }
  interface Country {
    id?: string;
  }

  /** One shape of several countries. */
  export function merge(topology: Topology, countries: Country[]): MultiPolygon;

  /** The lines between shapes, each of them once. */
  export function mesh(
    topology: Topology,
    countries: { type: 'GeometryCollection'; geometries: Country[] },
    filter: (one: Country, other: Country) => boolean,
  ): MultiLineString;
}
