/** A seeded generator, so that images are reproducible. */
export function seededRandom(seed: number) {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let t = state;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

const random = seededRandom(7);
const lattice = Float32Array.from({ length: 65536 }, random);
const smooth = (t: number) => t * t * (3 - 2 * t);
const wrap = (value: number, period: number) => ((value % period) + period) % period;

/** Smooth 2D noise between 0 and 1 that repeats after `periodX` and `periodY`. */
export function noise(x: number, y: number, periodX = 256, periodY = 256): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const at = (i: number, j: number) =>
    lattice[(wrap(left + i, periodX) * 251 + wrap(top + j, periodY) * 7919) & 65535]!;
  const [u, v] = [smooth(x - left), smooth(y - top)];
  const upper = at(0, 0) + (at(1, 0) - at(0, 0)) * u;
  const lower = at(0, 1) + (at(1, 1) - at(0, 1)) * u;
  return upper + (lower - upper) * v;
}

/** Sums several layers of noise, each with twice the frequency and half the amplitude. */
export function fractalNoise(x: number, y: number, period = 256, layers = 4): number {
  let [sum, weight, total] = [0, 1, 0];
  for (let layer = 0; layer < layers; layer++) {
    const scale = 2 ** layer;
    sum +=
      weight *
      noise(x * scale + layer * 17, y * scale + layer * 31, period * scale, period * scale);
    total += weight;
    weight /= 2;
  }
  return sum / total;
}
