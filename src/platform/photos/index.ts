import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

import type { DeviceFile } from '#/platform/form';
import { withOverlaysHidden } from '#/platform/overlay';

interface Wish {
  /** How many may be chosen at once. */
  limit?: number;
  /** From 0 to 1: how much of each picture is kept. */
  quality?: number;
  /** Told of each photo that cannot be read; the others come all the same. */
  onFailure: (failure: unknown) => void;
}

/** Photos that the shopper has chosen, small enough to be sent; none where nothing was chosen. */
export async function choosePhotos({ limit = 1, ...wish }: Wish): Promise<DeviceFile[]> {
  const { assets } = await withOverlaysHidden(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
    }),
  );
  // Browsers let any number be chosen.
  return shrinkAll((assets ?? []).slice(0, limit), wish);
}

/** Asks the shopper for it; who has refused once is not asked again. */
export const requestCameraPermission = async () => (await requestCameraPermissionsAsync()).granted;

/** A photo taken now, with a camera that the app may use. */
export async function takePhoto(wish: Omit<Wish, 'limit'>): Promise<DeviceFile[]> {
  const { assets } = await withOverlaysHidden(() => launchCameraAsync({ mediaTypes: ['images'] }));
  return shrinkAll(assets ?? [], wish);
}

/** One after the other: each is held whole in memory while it is made smaller. */
async function shrinkAll(assets: ImagePickerAsset[], { quality = 1, onFailure }: Wish) {
  const photos: DeviceFile[] = [];
  for (const asset of assets) {
    await shrink(asset, quality).then((photo) => photos.push(photo), onFailure);
  }
  return photos;
}

/** The greatest width and height. */
const SIDE = 1200;

async function shrink({ uri, fileName }: ImagePickerAsset, quality: number): Promise<DeviceFile> {
  const whole = await ImageManipulator.manipulate(uri).renderAsync();
  const { width, height } = whole;
  const size = width > height ? { width: SIDE } : { height: SIDE };
  const isLarge = Math.max(width, height) > SIDE;
  const picture = isLarge
    ? await ImageManipulator.manipulate(whole).resize(size).renderAsync()
    : whole;
  const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  for (const used of new Set([whole, picture])) used.release();
  const name = (fileName ?? 'photo').replace(/\.\w+$/, '');
  return { uri: saved.uri, name: `${name}.jpg`, type: 'image/jpeg' };
}
