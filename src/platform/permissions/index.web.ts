/** Pages can’t open the settings of a browser. */
export const permissions = {
  hasSettings: false,
  async openSettings() {
    throw new Error('Browser settings cannot be opened');
  },
};
