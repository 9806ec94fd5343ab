/** A photo or document selected on the device. */
export interface DeviceFile {
  uri: string;
  name: string;
  type: string;
}
