declare module 'topojson-client' {
  import type { MultiLineString, MultiPolygon } from 'geojson';

  /** The format of `world-atlas`. */
  export interface Topology {
    objects: { countries: { geometries: Country[] } };
  }
  interface Country {
    id?: string;
  }

  /** Merges several countries into one shape. */
  export function merge(topology: Topology, countries: Country[]): MultiPolygon;

  /** Returns borders without duplicates. */
  export function mesh(
    topology: Topology,
    countries: { type: 'GeometryCollection'; geometries: Country[] },
    filter: (one: Country, other: Country) => boolean,
  ): MultiLineString;
}
