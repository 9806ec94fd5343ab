import type { HapticKind, HapticOptions } from './index';

export const haptics = {
  trigger(_kind: HapticKind, _options?: HapticOptions) {},
};
