/** A picture or document that the shopper picked on the device. */
export interface DeviceFile {
  uri: string;
  name: string;
  type: string;
}
