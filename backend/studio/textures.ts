/*
 * Paints textures pixel by pixel or with canvas drawing calls. Pattern functions compute a colour
 * or a grey value for each (u, v), and `createPatternTexture` writes these to a canvas and scales
 * the tile for texture coordinates in metres. Functions that return `map` and `bumpMap` derive
 * both from one height function, so shading and relief line up. `canvasTexture` stands apart: it
 * makes a single picture for coordinates from 0 to 1.
 */
import * as THREE from 'three';
import { fractalNoise, seededRandom, noise } from './noise';

/** A repeating pattern. `metres` is the edge length of one tile. */
interface Pattern {
  metres: number;
  pixels?: number;
  /**
   * Set for textures that hold colours. Heights must stay unmarked, or they would be converted
   * from sRGB and come out too low.
   */
  isColour?: boolean;
}

/** Generates a repeating texture. `paint` receives u and v from 0 to 1. */
function createPatternTexture(
  { metres, pixels = 512, isColour = false }: Pattern,
  paint: (u: number, v: number) => THREE.Color | number,
) {
  const canvas = new OffscreenCanvas(pixels, pixels);
  const context = canvas.getContext('2d')!;
  const image = context.createImageData(pixels, pixels);
  for (let y = 0, at = 0; y < pixels; y++) {
    for (let x = 0; x < pixels; x++, at += 4) {
      // u and v stop one pixel short of 1, because 1 is the first pixel of the next tile.
      const value = paint(x / pixels, y / pixels);
      const [r, g, b] =
        typeof value === 'number' ? [value, value, value] : [value.r, value.g, value.b];
      // The image data clamps to 0 to 255, so colours mixed beyond their range are cut off and
      // don't wrap around.
      image.data[at] = r * 255;
      image.data[at + 1] = g * 255;
      image.data[at + 2] = b * 255;
      image.data[at + 3] = 255;
    }
  }
  context.putImageData(image, 0, 0);
  return createRepeatingTexture(canvas, metres, isColour);
}

function createRepeatingTexture(canvas: OffscreenCanvas, metres: number, isColour: boolean) {
  const texture = new THREE.CanvasTexture(canvas);
  texture.wrapS = texture.wrapT = THREE.RepeatWrapping;
  // One repeat per `metres` of surface: with 1.1, a coordinate of 1.1 ends the first tile.
  texture.repeat.set(1 / metres, 1 / metres);
  if (isColour) texture.colorSpace = THREE.SRGBColorSpace;
  return texture;
}

/** Keeps sRGB values as they are, so that colours are mixed in sRGB. */
const parseColor = (hex: string) => new THREE.Color().setStyle(hex, THREE.LinearSRGBColorSpace);

export function woodGrain(dark: string, light: string) {
  // `mixed` is reused for every pixel, which works because its channels are read before the next
  // call.
  const [from, to, mixed] = [parseColor(dark), parseColor(light), new THREE.Color()];
  return createPatternTexture({ metres: 1.1, pixels: 1024, isColour: true }, (u, v) => {
    // Bends the coordinate that the layers below use, so they wander together. The last arguments
    // of the noise calls equal the factors on u and v; change them in pairs.
    const bent = v + 0.035 * fractalNoise(u * 4, v * 4, 4, 3);
    // The factor 9 is a whole number, so the rings complete full cycles within the tile and meet
    // at its edge.
    const figure = Math.sin((bent * 9 + 2.2 * noise(u * 2, bent * 5, 2, 5)) * Math.PI * 2);
    const streaks = noise(u * 4, bent * 60, 4, 60);
    const fibres = noise(u * 14, bent * 220, 14, 220);
    const pores = noise(u * 40, v * 420, 40, 420) > 0.86 ? -0.22 : 0;
    // Varies around 0.5. With figure, streaks and fibres at 1 the sum is 1.02, hence the clamp
    // below.
    const tone = 0.5 + 0.13 * figure + 0.42 * (streaks - 0.5) + 0.36 * (fibres - 0.5) + pores;
    return mixed.copy(from).lerp(to, Math.min(1, Math.max(0, tone)));
  });
}

/** A plain weave with `across` threads in each direction. */
export const weave = (metres: number, across: number) =>
  createPatternTexture({ metres }, (u, v) => {
    const [x, y] = [u * across, v * across];
    // Alternates like a chessboard. An even `across` is needed for the alternation to carry on
    // over the tile's edge.
    const isOver = (Math.floor(x) + Math.floor(y)) % 2 === 0;
    // A half-round profile of the thread: 0 at its edges, 0.87 a quarter of the way in, 1 in the
    // middle.
    const round = (t: number) => Math.sqrt(Math.max(0, 1 - (2 * (t % 1) - 1) ** 2));
    const thread = isOver ? round(x) * (0.7 + 0.3 * round(y)) : round(y) * (0.7 + 0.3 * round(x));
    return 0.15 + 0.7 * thread + 0.15 * noise(x * 3, y * 3, across * 3, across * 3);
  });

/** Bouclé loops, darker where they overlap. */
export function loops(metres: number, count: number) {
  // Seeded with `count`, so the same count gives the same arrangement.
  const random = seededRandom(count);
  const centres = Array.from({ length: count * count }, (_, index) => ({
    x: ((index % count) + random()) / count,
    y: (Math.floor(index / count) + random()) / count,
    size: (0.85 + 0.3 * random()) / count,
  }));
  // Measures across the tile's edge where that is shorter: 0.02 and 0.98 are 0.04 apart.
  const wrappedDistance = (a: number, b: number) => Math.min(Math.abs(a - b), 1 - Math.abs(a - b));
  const height = (u: number, v: number) => {
    const [column, row] = [Math.floor(u * count), Math.floor(v * count)];
    let top = 0;
    for (let i = -1; i <= 1; i++) {
      for (let j = -1; j <= 1; j++) {
        // Wraps row and column to the opposite side. Adding `count` first avoids a negative
        // remainder: with 16, row 0 and j = -1 give row 15.
        const index = ((row + j + count) % count) * count + ((column + i + count) % count);
        const { x, y, size } = centres[index]!;
        const distance = Math.hypot(wrappedDistance(u, x), wrappedDistance(v, y)) / size;
        // Each loop is a dome, and the highest one at this point wins.
        top = Math.max(top, Math.sqrt(Math.max(0, 1 - distance * distance)));
      }
    }
    return top;
  };
  const pattern = { metres, pixels: 512 };
  return {
    map: createPatternTexture({ ...pattern, isColour: true }, (u, v) => 0.8 + 0.2 * height(u, v)),
    bumpMap: createPatternTexture(pattern, height),
  };
}

/** White with slight variations in grey, to multiply with the fabric’s colour. */
export const melange = (strength: number) =>
  createPatternTexture({ metres: 0.35, pixels: 512, isColour: true }, (u, v) => {
    // Two noises stretched in opposite directions, like threads running both ways.
    const yarn = 0.5 * noise(u * 24, v * 180, 24, 180) + 0.5 * noise(u * 180, v * 24, 180, 24);
    return 1 - strength * (0.55 * yarn + 0.45 * fractalNoise(u * 6, v * 6, 6));
  });

/**
 * Grey values for relief, not colour. A higher `fine` puts more and smaller bumps in the same
 * tile.
 */
export const pebbles = (metres: number, fine = 48) =>
  createPatternTexture({ metres }, (u, v) => fractalNoise(u * fine, v * fine, fine, 3));

export function marbleVeins(baseColor: string, vein: string) {
  const [from, to, mixed] = [parseColor(baseColor), parseColor(vein), new THREE.Color()];
  return createPatternTexture({ metres: 1.3, pixels: 1024, isColour: true }, (u, v) => {
    // Shifts the coordinates by noise, so that the veins bend. The offsets 9 and 5 make the two
    // shifts differ.
    const [x, y] = [
      u + 0.16 * fractalNoise(u * 3, v * 3, 3),
      v + 0.16 * fractalNoise(u * 3 + 9, v * 3 + 5, 3),
    ];
    // Reaches 1 where the noise crosses 0.5. The high power below leaves only a thin line: noise
    // of 0.45 gives 0.9, and 0.9 to the 26th is about 0.06.
    const ridge = 1 - Math.abs(2 * fractalNoise(x * 3, y * 3, 3, 4) - 1);
    const thin = 1 - Math.abs(2 * fractalNoise(x * 7 + 3, y * 7, 7, 3) - 1);
    const haze = fractalNoise(u * 4, v * 4, 4);
    const strength = 0.75 * ridge ** 26 + 0.3 * thin ** 30 + 0.16 * haze;
    return mixed.copy(from).lerp(to, Math.min(1, strength));
  });
}

/** Stone or clay. `speckle` is the contrast of the grains. */
export function grains(baseColor: string, grain: string, speckle = 0.5) {
  const [from, to, mixed] = [parseColor(baseColor), parseColor(grain), new THREE.Color()];
  return createPatternTexture({ metres: 0.5, isColour: true }, (u, v) => {
    const fine = noise(u * 170, v * 170, 170, 170);
    // Fine noise above 0.8 jumps to 0.7, while the rest stays at 0.16 or less, which makes
    // distinct specks.
    return mixed
      .copy(from)
      .lerp(to, speckle * (0.5 * fractalNoise(u * 5, v * 5, 5) + (fine > 0.8 ? 0.7 : 0.2 * fine)));
  });
}

/** Flat woven cane. */
export function plait(metres: number, across: number, dark: string, light: string) {
  const strand = (u: number, v: number) => {
    const [x, y] = [u * across, v * across];
    const isOver = (Math.floor(x) + Math.floor(y)) % 2 === 0;
    // Swaps the axes in every other cell, so that the strand on top changes direction.
    const [along, over] = isOver ? [x, y] : [y, x];
    const edge = Math.min(over % 1, 1 - (over % 1));
    const arch = Math.sin((along % 1) * Math.PI);
    // The edge factor reaches full brightness a seventh of the way into the strand and leaves dark
    // grooves. The arch dims the ends, where the strand dips under.
    return Math.min(1, edge * 7) * (0.45 + 0.55 * arch);
  };
  const [from, to, mixed] = [parseColor(dark), parseColor(light), new THREE.Color()];
  return {
    map: createPatternTexture({ metres, isColour: true }, (u, v) =>
      mixed.copy(from).lerp(to, strand(u, v) * (0.75 + 0.25 * noise(u * 30, v * 30, 30, 30))),
    ),
    bumpMap: createPatternTexture({ metres }, strand),
  };
}

/** A texture that isn’t repeated, such as a poster, rug or card. */
export function canvasTexture(
  width: number,
  height: number,
  draw: (context: OffscreenCanvasRenderingContext2D) => void,
) {
  const canvas = new OffscreenCanvas(width, height);
  draw(canvas.getContext('2d')!);
  const texture = new THREE.CanvasTexture(canvas);
  texture.colorSpace = THREE.SRGBColorSpace;
  // Samples the picture without mipmaps, which would soften it when seen small.
  texture.minFilter = THREE.LinearFilter;
  return texture;
}

/** Floorboards, each in a slightly different tone. */
export function boards(dark: string, light: string) {
  const [from, to, mixed] = [parseColor(dark), parseColor(light), new THREE.Color()];
  // Eight rows on 1.28 metres make boards 0.16 wide. They run along u, the direction that metric
  // coordinates give to the longest edge.
  const rows = 8;
  return createPatternTexture({ metres: 1.28, pixels: 1024, isColour: true }, (u, v) => {
    const row = Math.floor(v * rows);
    // Staggers the end joints: rows 0 to 3 get 0, 0.381, 0.762 and 0.143.
    const start = (row * 0.381) % 1;
    const across = (v * rows) % 1;
    // Both gaps are about 3 mm: 0.02 of a 0.16 board lengthwise, and 0.0012 of 1.28 on either side
    // of the end joint. Adding 1 keeps the remainder positive.
    const isGap = across < 0.02 || Math.abs(((u - start + 1) % 1) - 0.5) > 0.4988;
    const shift = row * 0.37;
    const streaks = noise(u * 5 + shift * 40, v * 90, 5, 90);
    const fibres = noise(u * 18 + shift * 90, v * 300, 18, 300);
    const figure = Math.sin(
      (v * 22 + 1.6 * fractalNoise(u * 6 + row * 5, v * 6, 6, 2)) * Math.PI * 2,
    );
    const rowTone = 0.3 * (((row * 0.618) % 1) - 0.5);
    const tone = 0.52 + rowTone + 0.07 * figure + 0.3 * (streaks - 0.5) + 0.3 * (fibres - 0.5);
    // A negative amount goes past `dark`, away from `light`, so gaps differ from even the darkest
    // board.
    return mixed.copy(from).lerp(to, isGap ? -0.35 : Math.min(1, Math.max(0, tone)));
  });
}

export function tiles(tile: string, joint: string, metres: number) {
  const [from, to, mixed] = [parseColor(tile), parseColor(joint), new THREE.Color()];
  // `metres` is the size of one tile, and the texture covers four by four so that their tones can
  // differ.
  const count = 4;
  return createPatternTexture({ metres: metres * count, pixels: 1024, isColour: true }, (u, v) => {
    const [x, y] = [(u * count) % 1, (v * count) % 1];
    // The joint takes 0.012 of the tile on each side, so 4.8 mm between tiles of 0.2.
    const isJoint = Math.min(x, 1 - x, y, 1 - y) < 0.012;
    // Rounding down gives every pixel of a tile the same noise value, and so one tone.
    const tileTone = 0.12 * noise(Math.floor(u * count) * 3.7, Math.floor(v * count) * 5.3);
    return mixed
      .copy(from)
      .lerp(to, isJoint ? 1 : tileTone + 0.2 * (fractalNoise(u * 24, v * 24, 24, 3) - 0.3));
  });
}
