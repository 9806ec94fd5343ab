import type { ConfigPlugin } from 'expo/config-plugins';

/** Keep in sync with the privacy details in App Store Connect. */
const collectedData: [kinds: string[], purposes: string[], isTracking?: boolean][] = [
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

/** iOS blocks requests to the tracking hosts unless the customer allows tracking. */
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
      NSPrivacyCollectedDataTypes: collectedData.flatMap(([kinds, purposes, isTracking = false]) =>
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
