import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, Icon, Loader, palette, Touchable, useCommonStrings } from '#/components';
import { errorToast, logError } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';
import type { DeviceFile } from '#/platform/form';
import { Image } from '#/platform/image';
import { HorizontalScrollView, useScrollToEnd } from '#/platform/list';
import { Pressable } from '#/platform/press';

interface PhotoStripProps {
  photos: DeviceFile[];
  onChange: (photos: DeviceFile[]) => void;
  /** Label of the button that adds photos. */
  label: string;
  onAdd: () => void;
  isAdding: boolean;
  limit?: number;
  /** Width and height of each photo. */
  size?: number;
  /** Tapping a photo removes it, not only its close button. */
  removesOnTap?: boolean;
  errorMessage?: string;
}

/** Photos attached to a review or return request. */
export function PhotoStrip(props: PhotoStripProps) {
  const { photos, onChange, label, onAdd, isAdding, limit = Infinity, size = 130 } = props;
  const { remove } = useCommonStrings();
  const scrollToEnd = useScrollToEnd();
  const createRemoveHandler = (photo: DeviceFile) => () =>
    onChange(photos.filter((each) => each !== photo));
  const tile = { width: size, height: size, borderRadius: 4 };
  return (
    <View style={styles.photos}>
      <HorizontalScrollView {...scrollToEnd} contentContainerStyle={styles.strip}>
        {photos.map((photo, index) => (
          <View key={photo.uri}>
            <Pressable
              accessible={false}
              tabIndex={-1}
              disabled={isAdding || !props.removesOnTap}
              onPress={createRemoveHandler(photo)}
            >
              <Image source={photo.uri} fit="cover" style={tile} label={photo.name} />
            </Pressable>
            <Touchable
              label={`${remove} ${index + 1}`}
              disabled={isAdding}
              onPress={createRemoveHandler(photo)}
              style={styles.remove}
            >
              <View style={styles.mark}>
                <Icon name="close" size={20} />
              </View>
            </Touchable>
          </View>
        ))}
        {photos.length < limit && (
          <Touchable label={label} onPress={onAdd} style={[tile, styles.add]}>
            {isAdding ? (
              <Loader size="sm" />
            ) : (
              <Icon name="camera" size={36} color={palette.grey_7} />
            )}
          </Touchable>
        )}
      </HorizontalScrollView>
      {props.errorMessage ? <ErrorTextMesage errorMessage={props.errorMessage} /> : null}
    </View>
  );
}

type PickPhotos = (options: { onFailure: (error: unknown) => void }) => Promise<DeviceFile[]>;

/** Adds the selected photos, without those that can’t be read. */
export const useAddPhotos = ({ photos, onChange }: Pick<PhotoStripProps, 'photos' | 'onChange'>) =>
  useAsyncAction(async (pickPhotos: PickPhotos) => {
    const newPhotos = await pickPhotos({
      onFailure: (error) => {
        logError(error);
        errorToast();
      },
    });
    if (newPhotos.length > 0) onChange([...photos, ...newPhotos]);
  });

const styles = StyleSheet.create({
  photos: { gap: 8 },
  strip: { flexGrow: 1, gap: 10 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: palette.grey_12,
  },
  // Full touch target around a small icon.
  remove: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    alignItems: 'flex-end',
    padding: 4,
  },
  mark: { padding: 3, borderRadius: 13, backgroundColor: 'rgba(255, 255, 255, 0.8)' },
});
