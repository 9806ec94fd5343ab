import { device } from '#/platform/device';

/** Browsers have no other number than the one that the app gives them. */
export const installationId = device.uniqueId;
