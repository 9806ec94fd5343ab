interface PlusCode {
  compound_code?: string;
  global_code?: string;
}

interface AddressComponent {
  long_name: string;
  short_name: string;
  types: string[];
}

export interface PlaceDetails {
  types?: string[];
  geometry?: { location?: { lat: number; lng: number } };
  plus_code?: PlusCode;
  address_components?: AddressComponent[];
  formatted_address?: string;
}

/** Reverse geocoding response. The first result is the address. */
export interface GeocodeResponse {
  results?: PlaceDetails[];
  plus_code?: PlusCode;
  status?: string;
}

/** GeoJSON, with coordinates in the order longitude, latitude. */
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
    /** 1 within city limits. */
    c?: number;
  };
}
