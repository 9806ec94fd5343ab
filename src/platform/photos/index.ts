import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

import type { DeviceFile } from '#/platform/form';
import { withoutOverlays } from '#/platform/overlay';

interface Wish {
  /** How many may be chosen at once. */
  limit?: number;
  /** From 0 to 1: how much of each picture is kept. */
  quality?: number;
  /** Told of each photo that cannot be read; the others come all the same. */
  onFailure?: (failure: unknown) => void;
}

/** Photos that the shopper has chosen, small enough to be sent; none where nothing was chosen. */
export async function choosePhotos({ limit = 1, ...wish }: Wish = {}): Promise<DeviceFile[]> {
  const { assets } = await withoutOverlays(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
    }),
  );
  // Browsers let any number be chosen.
  return shrinkAll((assets ?? []).slice(0, limit), wish);
}

/** A photo taken now. A browser without a camera lets a file be chosen. */
export async function takePhoto(wish: Omit<Wish, 'limit'> = {}): Promise<DeviceFile[]> {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) return [];
  const { assets } = await withoutOverlays(() => launchCameraAsync({ mediaTypes: ['images'] }));
  return shrinkAll(assets ?? [], wish);
}

async function shrinkAll(assets: ImagePickerAsset[], { quality = 1, onFailure }: Wish) {
  const photos = await Promise.all(
    assets.map((asset) => shrink(asset, quality).catch((failure) => void onFailure?.(failure))),
  );
  return photos.filter((photo) => photo !== undefined);
}

/** The greatest width and height. */
const SIDE = 1200;

async function shrink({ uri, fileName }: ImagePickerAsset, quality: number): Promise<DeviceFile> {
  let picture = await ImageManipulator.manipulate(uri).renderAsync();
  const { width, height } = picture;
  if (Math.max(width, height) > SIDE) {
    const size = width > height ? { width: SIDE } : { height: SIDE };
    picture = await ImageManipulator.manipulate(uri).resize(size).renderAsync();
  }
  const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  const name = (fileName ?? 'photo').replace(/\.\w+$/, '');
  return { uri: saved.uri, name: `${name}.jpg`, type: 'image/jpeg' };
}
