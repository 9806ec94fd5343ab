import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { Platform } from 'react-native';

import type { DeviceFile } from '#/platform/form';
import { withOverlaysHidden } from '#/platform/overlay';

interface PhotoOptions {
  limit?: number;
  /** JPEG quality from 0 to 1. */
  quality?: number;
  /** Called for each photo that can’t be read. The others are still returned. */
  onFailure: (error: unknown) => void;
}

/** Opens the photo picker, and returns the photos resized for uploading. */
export async function selectPhotos({ limit = 1, ...options }: PhotoOptions): Promise<DeviceFile[]> {
  const { assets } = await withOverlaysHidden(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
    }),
  );
  // Browsers ignore the limit.
  return resizeAll((assets ?? []).slice(0, limit), options);
}

/** The system only shows the dialog once. */
export const requestCameraPermission = async () => (await requestCameraPermissionsAsync()).granted;

/** Requires the camera permission. */
export async function takePhoto(options: Omit<PhotoOptions, 'limit'>): Promise<DeviceFile[]> {
  const { assets } = await withOverlaysHidden(() => launchCameraAsync({ mediaTypes: ['images'] }));
  return resizeAll(assets ?? [], options);
}

/** Resizes photos one at a time to limit memory usage. */
async function resizeAll(assets: ImagePickerAsset[], { quality = 1, onFailure }: PhotoOptions) {
  const photos: DeviceFile[] = [];
  for (const asset of assets) {
    await resize(asset, quality).then((photo) => photos.push(photo), onFailure);
  }
  return photos;
}

/** Maximum width and height in pixels. */
const MAX_SIZE = 1200;

async function resize({ uri, fileName }: ImagePickerAsset, quality: number): Promise<DeviceFile> {
  const original = await ImageManipulator.manipulate(uri).renderAsync();
  const { width, height } = original;
  const size = width > height ? { width: MAX_SIZE } : { height: MAX_SIZE };
  const isLarge = Math.max(width, height) > MAX_SIZE;
  const resized = isLarge
    ? await ImageManipulator.manipulate(original).resize(size).renderAsync()
    : original;
  const saved = await resized.saveAsync({
    format: SaveFormat.JPEG,
    compress: quality,
    base64: Platform.OS === 'web',
  });
  for (const image of new Set([original, resized])) image.release();
  const name = (fileName ?? 'photo').replace(/\.\w+$/, '');
  return {
    uri: saved.base64 ? `data:image/jpeg;base64,${saved.base64}` : saved.uri,
    name: `${name}.jpg`,
    type: 'image/jpeg',
  };
}
