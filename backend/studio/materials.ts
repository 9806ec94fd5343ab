/*
 * Makes the Three.js materials for the models from a finish name or a colour. A typical factory
 * resolves the finish through colourOf or the woods table, adds generated textures and sits behind
 * memoize, so equal arguments return the same object. Meshes therefore share materials, and
 * changing one in place changes each mesh that uses it. Some textures have a cache of their own,
 * below that of the materials.
 */
import * as THREE from 'three';
import { finishes } from '../data/finishes';
import * as textures from './textures';

/** Textures are expensive to generate, so materials are cached by their arguments. */
function memoize<Key extends unknown[], Result>(create: (...key: Key) => Result) {
  const cache = new Map<string, Result>();
  return (...key: Key) => {
    // The arguments are joined with commas, so 0.12 and 40 give the key "0.12,40". They have to
    // turn into distinct strings, which suits names and numbers but not plain objects.
    const name = key.join();
    if (!cache.has(name)) cache.set(name, create(...key));
    return cache.get(name)!;
  };
}

/**
 * Whatever isn't a known finish passes through unchanged, so callers may also hand over a hex code
 * such as '#f3efe7'.
 */
export const colourOf = (finish: string) => finishes[finish]?.hex ?? finish;

/**
 * Caching these apart from the materials lets finishes of one cloth share textures: fabric in two
 * colours uses a single weave.
 */
const melange = memoize(textures.melange);
const weave = memoize(textures.weave);
const loops = memoize(textures.loops);
const pebbles = memoize(textures.pebbles);

interface Weave {
  map: THREE.Texture;
  bumpMap: THREE.Texture;
}

const cloth = (finish: string, weave: Weave, bumpScale: number) => {
  // Three.js multiplies the map by this colour, which is how one shared pattern serves many
  // finishes. The sheen is the same colour moved a fifth of the way to white. It needs a clone,
  // because lerp changes its object and would lighten the cloth itself.
  const colour = new THREE.Color(colourOf(finish));
  return new THREE.MeshPhysicalMaterial({
    ...weave,
    color: colour,
    bumpScale,
    roughness: 0.95,
    sheen: 0.2,
    sheenRoughness: 0.6,
    sheenColor: colour.clone().lerp(new THREE.Color('#fff'), 0.2),
  });
};

const plainWeave = (size: number, threadCount: number, unevenness: number): Weave => ({
  map: melange(unevenness),
  bumpMap: weave(size, threadCount),
});

/**
 * The last number is the bump scale, so the relief weakens from 2.2 for fabric to 1 for linen and
 * 0.5 for cotton.
 */
export const fabric = memoize((finish: string) => cloth(finish, plainWeave(0.064, 16, 0.22), 2.2));
export const linen = memoize((finish: string) => cloth(finish, plainWeave(0.04, 20, 0.14), 1));
export const cotton = memoize((finish: string) => cloth(finish, plainWeave(0.03, 24, 0.05), 0.5));
export const boucle = memoize((finish: string) => cloth(finish, loops(0.24, 32), 3));
export const terry = memoize((finish: string) => cloth(finish, loops(0.12, 40), 1));

export const leather = memoize(
  (finish: string) =>
    new THREE.MeshPhysicalMaterial({
      color: colourOf(finish),
      map: melange(0.1),
      bumpMap: pebbles(0.12),
      bumpScale: 1.6,
      roughness: 0.46,
      clearcoat: 0.12,
      clearcoatRoughness: 0.5,
    }),
);

/**
 * The keys also decide in surface which finishes count as wood.
 */
const woods: Record<string, [dark: string, light: string]> = {
  oak: ['#a97c4b', '#dcb986'],
  walnut: ['#452c1c', '#8a6243'],
  pine: ['#c79a62', '#ecd0a0'],
  black: ['#1a1917', '#35322f'],
};

/**
 * An unlisted finish falls back to oak. The material has no colour of its own, so the two tones in
 * the map show unaltered.
 */
export const wood = memoize(
  (finish: string) =>
    new THREE.MeshStandardMaterial({
      map: textures.woodGrain(...(woods[finish] ?? woods.oak!)),
      roughness: 0.58,
    }),
);

export const lacquer = memoize(
  (finish: string) => new THREE.MeshStandardMaterial({ color: colourOf(finish), roughness: 0.5 }),
);

export const metal = memoize((finish: string) => {
  // Brass and steel are rendered as bare metal. Other finishes count as paint: the colour lookup
  // below gives undefined for them, and colourOf takes over.
  const isPainted = !['brass', 'steel'].includes(finish);
  const colour = { steel: '#c9ccce', brass: '#cda45c' }[finish];
  return new THREE.MeshStandardMaterial({
    color: colour ?? colourOf(finish),
    metalness: isPainted ? 0.1 : 1,
    roughness: isPainted ? 0.45 : 0.3,
  });
});

/**
 * Without arguments there is a single cache entry, so callers share one marble material.
 */
export const marble = memoize(
  () =>
    new THREE.MeshPhysicalMaterial({
      map: textures.marbleVeins('#f4f1ec', '#8d8a88'),
      roughness: 0.22,
      clearcoat: 0.4,
      clearcoatRoughness: 0.15,
    }),
);

export const slate = memoize(
  () =>
    new THREE.MeshStandardMaterial({
      map: textures.grains('#5d6469', '#3c4246', 0.9),
      bumpMap: pebbles(0.5, 24),
      bumpScale: 3,
      roughness: 0.7,
    }),
);

/** Unglazed clay. */
export const clay = memoize(
  (finish: string) =>
    new THREE.MeshStandardMaterial({
      map: textures.grains(colourOf(finish), '#6d3a24', 0.35),
      bumpMap: pebbles(0.2),
      bumpScale: 1,
      roughness: 0.9,
    }),
);

/** Matt glaze with visible grains. */
export const stoneware = memoize(
  (finish: string) =>
    new THREE.MeshPhysicalMaterial({
      map: textures.grains(colourOf(finish), '#8c7a63', 0.22),
      roughness: 0.5,
      clearcoat: 0.35,
      clearcoatRoughness: 0.35,
    }),
);

export const rattan = memoize((finish: string) => {
  // Finishes other than black get the brown pair.
  const [dark, light] = finish === 'black' ? ['#161616', '#4a4a4a'] : ['#6b4a2a', '#c99d68'];
  return new THREE.MeshStandardMaterial({
    ...textures.plait(0.16, 8, dark!, light!),
    bumpScale: 6,
    roughness: 0.7,
  });
});

/**
 * The opacity takes effect because transparent is set as well; Three.js draws the material as
 * opaque otherwise.
 */
export const glass = memoize(
  () =>
    new THREE.MeshPhysicalMaterial({
      color: '#eef3f2',
      transparent: true,
      opacity: 0.22,
      roughness: 0.05,
    }),
);

/** Reflects soft light from a tall window that isn’t part of the scene. */
export const mirrorGlass = memoize(
  () =>
    new THREE.MeshStandardMaterial({
      roughness: 0.2,
      map: textures.canvasTexture(512, 512, (context) => {
        // The gradient runs aslant from the top left to the bottom right of the canvas, with its
        // lightest band between 0.46 and 0.58.
        const gradient = context.createLinearGradient(60, 0, 450, 512);
        gradient.addColorStop(0, '#d9e0e1');
        gradient.addColorStop(0.3, '#c6cfd0');
        gradient.addColorStop(0.46, '#e9eeee');
        gradient.addColorStop(0.58, '#e4eaea');
        gradient.addColorStop(0.72, '#c4cdcf');
        gradient.addColorStop(1, '#b3bdbf');
        context.fillStyle = gradient;
        context.fillRect(0, 0, 512, 512);
      }),
    }),
);

/**
 * One colour serves as base and as emission, while strength scales just the emission. Both are
 * part of the cache key, so two strengths give two materials.
 */
export const glow = memoize(
  (colour: string, strength: number) =>
    new THREE.MeshStandardMaterial({
      color: colour,
      emissive: colour,
      emissiveIntensity: strength,
      roughness: 0.9,
    }),
);

export const leaf = memoize(
  (colour: string) => new THREE.MeshStandardMaterial({ color: colour, roughness: 0.55 }),
);

/**
 * Stays uncached because textures turn into the same string, and a key made from one couldn't tell
 * two pictures apart.
 */
export const printed = (map: THREE.Texture, roughness = 0.85) =>
  new THREE.MeshStandardMaterial({ map, roughness });

/** The material of a furniture body in the given finish. */
export function surface(finish: string): THREE.Material {
  if (finish === 'marble') return marble();
  // Black is a key of woods, so a black body becomes dark wood, whereas white ends up as lacquer.
  if (finish in woods) return wood(finish);
  return lacquer(finish);
}

export const planks = memoize(
  (finish: string) =>
    new THREE.MeshStandardMaterial({
      map: textures.boards(...(woods[finish] ?? woods.oak!)),
      roughness: 0.55,
    }),
);

export const tiled = memoize(
  (tile: string, joint: string, size: number) =>
    new THREE.MeshStandardMaterial({ map: textures.tiles(tile, joint, size), roughness: 0.4 }),
);
