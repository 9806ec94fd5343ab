/** A photo or document selected on the device. */
export interface DeviceFile {
  /** In browsers, a base64 data URL. */
  uri: string;
  name: string;
  type: string;
}
