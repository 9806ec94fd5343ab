/*
 * Holds light settings for rooms, each a warm lamp from the window side plus a paler sky and some
 * bounce.
 */
import type { Light } from '../camera/lights';

/** Sunlight through the left window, with bright ambient light. */
export const morning: Light = {
  lamp: { from: [-3, 1.25, 1.45], colour: '#ffdfb4', strength: 5, spread: 0.035 },
  sky: { colour: '#f8f6f2', strength: 1.05 },
  bounce: 0.5,
};

/**
 * Weaker and lower than `morning`, with a wider `spread` for softer shadow edges.
 */
export const evening: Light = {
  lamp: { from: [-3, 0.95, 1.5], colour: '#ffb877', strength: 1.5, spread: 0.05 },
  sky: { colour: '#dfe3ee', strength: 0.62 },
  bounce: 0.22,
};

export const lowSun: Light = {
  lamp: { from: [-3, 1.5, 1.1], colour: '#ffcf96', strength: 3.2, spread: 0.03 },
  sky: { colour: '#eef1fb', strength: 1.1 },
  bounce: 0.4,
};
