/*
 * Photographs a furnished room, either from one of its fixed eyes or from a point along a walk.
 * Both ways build an eye and hand it to `shoot`, which sets up a new scene and camera for each
 * picture.
 */
import * as THREE from 'three';
import { photograph } from './photograph';
import { ground } from './product';
import { rooms, type Cut, type Eye, type Room } from './rooms';
import { stage } from './stage';

export const photographRoom = (name: string, cut: Cut, size: [number, number], samples: number) => {
  const room = rooms[name]!;
  return shoot(name, room, room.eyes[cut], size, samples);
};

/** One picture of a slow walk towards the room; `share` is how far it has come. */
export function photographWalk(
  name: string,
  share: number,
  size: [number, number],
  samples: number,
) {
  const room = rooms[name]!;
  const { from, to, lens } = room.eyes.tall;
  // Starts and ends the walk gently: a share of 0.25 becomes 0.156, while 0, 0.5 and 1 stay as
  // they are.
  const eased = share * share * (3 - 2 * share);
  const [x, y, z] = from;
  // The walk ends level with the tall view sideways, but 0.1 lower and 1.3 further along z.
  const eye: Eye = {
    from: [x - 0.9 + 0.9 * eased, y - 0.1 * eased, z - 1.3 * eased],
    to: [to[0], to[1] - 0.2 * eased, to[2]],
    lens,
  };
  return shoot(name, room, eye, size, samples);
}

function shoot(
  name: string,
  { things, light, exposure }: Room,
  { from, to, lens }: Eye,
  [width, height]: [number, number],
  samples: number,
) {
  const camera = new THREE.PerspectiveCamera(lens, width / height, 0.1, 40);
  camera.position.set(...from);
  camera.lookAt(...to);
  return photograph({
    scene: new THREE.Scene().add(stage(name, things)),
    camera,
    reach: new THREE.Sphere(new THREE.Vector3(0.6, 1.2, 0.4), 5.2),
    light,
    exposure,
    width,
    height,
    ground,
    samples,
  });
}
