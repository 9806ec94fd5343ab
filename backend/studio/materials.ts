import * as THREE from 'three';
import { finishes } from '../data/finishes';
import * as textures from './textures';

/** Making a texture takes longer than using it: each is made once. */
function once<Key extends unknown[], Made>(make: (...key: Key) => Made) {
  const made = new Map<string, Made>();
  return (...key: Key) => {
    const name = key.join();
    if (!made.has(name)) made.set(name, make(...key));
    return made.get(name)!;
  };
}

export const colourOf = (finish: string) => finishes[finish]?.hex ?? finish;

const melange = once(textures.melange);
const weave = once(textures.weave);
const loops = once(textures.loops);
const pebbles = once(textures.pebbles);

interface Weave {
  map: THREE.Texture;
  bumpMap: THREE.Texture;
}

const cloth = (finish: string, weave: Weave, bumpScale: number) => {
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

const plain = (metres: number, threads: number, uneven: number): Weave => ({
  map: melange(uneven),
  bumpMap: weave(metres, threads),
});

export const fabric = once((finish: string) => cloth(finish, plain(0.064, 16, 0.22), 2.2));
export const linen = once((finish: string) => cloth(finish, plain(0.04, 20, 0.14), 1));
export const cotton = once((finish: string) => cloth(finish, plain(0.03, 24, 0.05), 0.5));
export const boucle = once((finish: string) => cloth(finish, loops(0.24, 32), 3));
export const terry = once((finish: string) => cloth(finish, loops(0.12, 40), 1));

export const leather = once(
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

const woods: Record<string, [dark: string, light: string]> = {
  oak: ['#a97c4b', '#dcb986'],
  walnut: ['#452c1c', '#8a6243'],
  pine: ['#c79a62', '#ecd0a0'],
  black: ['#1a1917', '#35322f'],
};

export const wood = once(
  (finish: string) =>
    new THREE.MeshStandardMaterial({
      map: textures.woodGrain(...(woods[finish] ?? woods.oak!)),
      roughness: 0.58,
    }),
);

/** Smooth paint, as on a drawer front. */
export const lacquer = once(
  (finish: string) => new THREE.MeshStandardMaterial({ color: colourOf(finish), roughness: 0.5 }),
);

export const metal = once((finish: string) => {
  const isPainted = !['brass', 'steel'].includes(finish);
  const colour = { steel: '#c9ccce', brass: '#cda45c' }[finish];
  return new THREE.MeshStandardMaterial({
    color: colour ?? colourOf(finish),
    metalness: isPainted ? 0.1 : 1,
    roughness: isPainted ? 0.45 : 0.3,
  });
});

export const marble = once(
  () =>
    new THREE.MeshPhysicalMaterial({
      map: textures.marbleVeins('#f4f1ec', '#8d8a88'),
      roughness: 0.22,
      clearcoat: 0.4,
      clearcoatRoughness: 0.15,
    }),
);

export const slate = once(
  () =>
    new THREE.MeshStandardMaterial({
      map: textures.grains('#5d6469', '#3c4246', 0.9),
      bumpMap: pebbles(0.5, 24),
      bumpScale: 3,
      roughness: 0.7,
    }),
);

/** Fired clay without glaze. */
export const clay = once(
  (finish: string) =>
    new THREE.MeshStandardMaterial({
      map: textures.grains(colourOf(finish), '#6d3a24', 0.35),
      bumpMap: pebbles(0.2),
      bumpScale: 1,
      roughness: 0.9,
    }),
);

/** Matt glaze with a few grains showing through. */
export const stoneware = once(
  (finish: string) =>
    new THREE.MeshPhysicalMaterial({
      map: textures.grains(colourOf(finish), '#8c7a63', 0.22),
      roughness: 0.5,
      clearcoat: 0.35,
      clearcoatRoughness: 0.35,
    }),
);

export const rattan = once((finish: string) => {
  const [dark, light] = finish === 'black' ? ['#161616', '#4a4a4a'] : ['#6b4a2a', '#c99d68'];
  return new THREE.MeshStandardMaterial({
    ...textures.plait(0.16, 8, dark!, light!),
    bumpScale: 6,
    roughness: 0.7,
  });
});

export const glass = once(
  () =>
    new THREE.MeshPhysicalMaterial({
      color: '#eef3f2',
      transparent: true,
      opacity: 0.22,
      roughness: 0.05,
    }),
);

/** A mirror shows the room that nobody built: soft light from a tall window. */
export const mirrorGlass = once(
  () =>
    new THREE.MeshStandardMaterial({
      roughness: 0.2,
      map: textures.canvasTexture(512, 512, (paper) => {
        const fade = paper.createLinearGradient(60, 0, 450, 512);
        fade.addColorStop(0, '#d9e0e1');
        fade.addColorStop(0.3, '#c6cfd0');
        fade.addColorStop(0.46, '#e9eeee');
        fade.addColorStop(0.58, '#e4eaea');
        fade.addColorStop(0.72, '#c4cdcf');
        fade.addColorStop(1, '#b3bdbf');
        paper.fillStyle = fade;
        paper.fillRect(0, 0, 512, 512);
      }),
    }),
);

/** A lampshade or bulb that is switched on. */
export const glow = once(
  (colour: string, strength: number) =>
    new THREE.MeshStandardMaterial({
      color: colour,
      emissive: colour,
      emissiveIntensity: strength,
      roughness: 0.9,
    }),
);

export const leaf = once(
  (colour: string) => new THREE.MeshStandardMaterial({ color: colour, roughness: 0.55 }),
);

export const printed = (map: THREE.Texture, roughness = 0.85) =>
  new THREE.MeshStandardMaterial({ map, roughness });

/** The body of a piece of furniture in the finish that the shopper chose. */
export function surface(finish: string): THREE.Material {
  if (finish === 'marble') return marble();
  if (finish in woods) return wood(finish);
  return lacquer(finish);
}

export const planks = once(
  (finish: string) =>
    new THREE.MeshStandardMaterial({
      map: textures.boards(...(woods[finish] ?? woods.oak!)),
      roughness: 0.55,
    }),
);

export const tiled = once(
  (tile: string, joint: string, metres: number) =>
    new THREE.MeshStandardMaterial({ map: textures.tiles(tile, joint, metres), roughness: 0.4 }),
);
