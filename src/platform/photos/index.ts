import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerResult,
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
export const selectPhotos = ({ limit = 1, ...options }: PhotoOptions): Promise<DeviceFile[]> =>
  importPhotos(
    () =>
      launchImageLibraryAsync({
        mediaTypes: ['images'],
        allowsMultipleSelection: limit > 1,
        selectionLimit: limit,
      }),
    { limit, ...options },
  );

/** The system only shows the dialog once. */
export const requestCameraPermission = async () => (await requestCameraPermissionsAsync()).granted;

/** Requires the camera permission. */
export const takePhoto = (options: Omit<PhotoOptions, 'limit'>): Promise<DeviceFile[]> =>
  importPhotos(() => launchCameraAsync({ mediaTypes: ['images'] }), options);

async function importPhotos(
  openPicker: () => Promise<ImagePickerResult>,
  { limit, quality = 1, onFailure }: PhotoOptions,
) {
  const photos: DeviceFile[] = [];
  try {
    // Fails if one of the photos can’t be downloaded from the customer’s cloud.
    const { assets } = await withOverlaysHidden(openPicker);
    // Browsers ignore the limit. Resizing one photo at a time limits the memory usage.
    for (const asset of (assets ?? []).slice(0, limit)) {
      await resize(asset, quality).then((photo) => photos.push(photo), onFailure);
    }
  } catch (error) {
    onFailure(error);
  }
  return photos;
}

/** Maximum width and height in pixels. */
const MAX_SIZE = 1200;

/** Photos with up to 200 megapixels would need 800 MB of memory if they were decoded in full size. */
const decodingLimits = { maxWidth: 4096, maxHeight: 4096 };

async function resize({ uri, fileName }: ImagePickerAsset, quality: number): Promise<DeviceFile> {
  const original = await ImageManipulator.manipulate(uri, decodingLimits).renderAsync();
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
