import { env } from '#/core/config/env';
import { COMPONENT_GOOGLE_MAP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_ADDRESS_INPUT, SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

import { defaultLocations } from './place';

const defaults = {
  adddNew: 'Add new shipping Address',
  searchPlaceholder: 'Search',
  locateme: 'Locate me',
  enableLocation: 'Enable location services so we know your current location',
  openSettings: 'Open settings',
  mapOpenSettingsError: 'Unable to open settings',
  outsideServiceErrorTitle: 'Alert',
  outsideServiceError: 'This location is outside of our service area',
  somethingWrong: 'Something went wrong, Location not selected',
  cancel: 'Cancel',
  OK: 'OK',
};
export const useMapTexts = () => useTexts(SCREEN_NAME_CHECKOUT, COMPONENT_GOOGLE_MAP, defaults);

const modalDefaults = { buttonLabel: 'CONFIRM LOCATION' };
export const useMapModalTexts = () =>
  useTexts(SCREEN_NAME_ADDRESS_INPUT, 'MAP_MODAL', modalDefaults);

const defaultConfig = {
  defaultLocations,
  debounce: 500,
  latitudeDelta: 0.01,
  staticMapKey: env.GOOGLE_STATIC_MAP_ID,
  staticMapZoomLevel: 10,
};
export const useMapConfig = () =>
  useConfig(SCREEN_NAME_CHECKOUT, COMPONENT_GOOGLE_MAP, defaultConfig);
