import type { ConfigPlugin } from 'expo/config-plugins';

/** What the app collects, why, and whether adverts may follow by it: the store asks for the same. */
const collected: [kinds: string[], purposes: string[], isTracking?: boolean][] = [
  [
    ['Name', 'EmailAddress', 'PhoneNumber', 'PreciseLocation', 'PurchaseHistory'],
    ['AppFunctionality', 'DeveloperAdvertising'],
    true,
  ],
  [
    ['UserID', 'DeviceID', 'ProductInteraction', 'SearchHistory'],
    ['AppFunctionality', 'Analytics', 'DeveloperAdvertising'],
    true,
  ],
  [
    ['PhysicalAddress', 'PaymentInfo', 'PhotosorVideos', 'CustomerSupport', 'OtherUserContent'],
    ['AppFunctionality'],
  ],
  [
    ['CrashData', 'PerformanceData'],
    ['AppFunctionality', 'Analytics'],
  ],
];

/** iPhones let nothing through to the hosts of adverts, unless the shopper allows it. */
const withPrivacyManifest: ConfigPlugin<{ trackingHosts: string[] }> = (
  config,
  { trackingHosts },
) => ({
  ...config,
  ios: {
    ...config.ios,
    privacyManifests: {
      NSPrivacyTracking: true,
      NSPrivacyTrackingDomains: trackingHosts,
      NSPrivacyCollectedDataTypes: collected.flatMap(([kinds, purposes, isTracking = false]) =>
        kinds.map((kind) => ({
          NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${kind}`,
          NSPrivacyCollectedDataTypeLinked: true,
          NSPrivacyCollectedDataTypeTracking: isTracking,
          NSPrivacyCollectedDataTypePurposes: purposes.map(
            (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
          ),
        })),
      ),
    },
  },
});

export default withPrivacyManifest;
