import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { getSpecificScreenCollection } from '#/core/settings';

/**
 * The product fields to request: those in the settings of the sections, and those that the page
 * always uses.
 */
export function getRequestedFields(country: string): string[] {
  const { componentsOrder = [], components = {} } = getSpecificScreenCollection(SCREEN_NAME_PDP);
  const sectionFields = componentsOrder.flatMap((name) => {
    const field = components[name]?.config?.field;
    return typeof field === 'string' && field ? field : [];
  });
  return [...sectionFields, ...fields, ...bannerFields.map((field) => `${field}_${country}`)];
}

const bannerFields = ['pdp_banner_link_mob', 'pdp_banner_start', 'pdp_banner_end'];

const fields = [
  'sale_badge',
  'feature_badge',
  'market_badge',
  'discount_badge',
  'url_key',
  'hello_ar_product_code',
  'allow_click_and_collect',
  'installation_type',
  'is_returnable',
  'brand',
  'color',
  'pattern_size',
  'carpet_size',
  'mattress_size',
  'dimension',
  'length_cm',
  'width_cm',
  'diameter_cm',
  'height_cm',
  'weight',
  'country_of_manufacture',
  'material',
  'warranty',
  'pack_size_meter_square',
  'uom',
  'number_of_pcs_box',
  'customized_uom',
  'tile_family',
  'grass_carpet_thickness',
  'is_fire_retardant',
  'uv_protection_period',
  'is_anti_bacterial',
  'is_pet_friendly',
  'customized_category',
  'is_customized',
];
