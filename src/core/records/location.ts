export interface PlusCode {
  compound_code?: string;
  global_code?: string;
}

export interface AddressComponent {
  long_name: string;
  short_name: string;
  types: string[];
}

/** What the location service knows of one place. */
export interface PlaceDetails {
  types?: string[];
  geometry?: { location?: { lat: number; lng: number } };
  plus_code?: PlusCode;
  address_components?: AddressComponent[];
  formatted_address?: string;
}

/** The answer for a point on the map; the first result is its address. */
export interface GeocodeResponse {
  results?: PlaceDetails[];
  plus_code?: PlusCode;
  status?: string;
}

/** GeoJSON of the areas with express delivery; coordinates are longitude, latitude. */
export interface ExpressDeliveryAreas {
  type?: 'FeatureCollection';
  features?: ExpressDeliveryArea[];
}

export interface ExpressDeliveryArea {
  type?: 'Feature';
  geometry:
    | { type: 'Polygon'; coordinates: number[][][] }
    | { type: 'MultiPolygon'; coordinates: number[][][][] };
  properties: {
    id?: string | number;
    /** The emirate. */
    e?: string;
    /** 1 for a remote area. */
    r?: number;
    /** 1 inside the city's limits. */
    c?: number;
  };
}
