import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { ErrorTextMesage, Icon, Loader, palette, Touchable, useCommonStrings } from '#/components';
import { errorToast, logError } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';
import type { DeviceFile } from '#/platform/form';
import { Image } from '#/platform/image';

interface PhotoStripProps {
  photos: DeviceFile[];
  onChange: (photos: DeviceFile[]) => void;
  /** Of the tile that adds more. */
  label: string;
  onAdd: () => void;
  isAdding: boolean;
  /** How many there may be. */
  limit?: number;
  /** The width and height of a picture. */
  size?: number;
  /** A tap anywhere on a picture takes it away, not only one on its mark. */
  removesOnTap?: boolean;
  errorMessage?: string;
}

/** The photos that go with what a shopper writes. */
export function PhotoStrip(props: PhotoStripProps) {
  const { photos, onChange, label, onAdd, isAdding, limit = Infinity, size = 130 } = props;
  const { remove } = useCommonStrings();
  const strip = useRef<ScrollView>(null);
  const remover = (photo: DeviceFile) => () => onChange(photos.filter((each) => each !== photo));
  const tile = { width: size, height: size, borderRadius: 4 };
  return (
    <View style={styles.photos}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => strip.current?.scrollToEnd({ animated: true })}
        contentContainerStyle={styles.strip}
      >
        {photos.map((photo, place) => (
          <View key={photo.uri}>
            <Pressable
              accessible={false}
              tabIndex={-1}
              disabled={isAdding || !props.removesOnTap}
              onPress={remover(photo)}
            >
              <Image source={photo.uri} fit="cover" style={tile} label={photo.name} />
            </Pressable>
            <Touchable
              label={`${remove} ${place + 1}`}
              disabled={isAdding}
              onPress={remover(photo)}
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
      </ScrollView>
      {props.errorMessage ? <ErrorTextMesage errorMessage={props.errorMessage} /> : null}
    </View>
  );
}

type Choose = (wish: { onFailure: (failure: unknown) => void }) => Promise<DeviceFile[]>;

/** Adds what is chosen or taken to the photos. One that cannot be read is left out. */
export const useAddPhotos = ({ photos, onChange }: Pick<PhotoStripProps, 'photos' | 'onChange'>) =>
  useAsyncAction(async (choose: Choose) => {
    const chosen = await choose({
      onFailure: (failure) => {
        logError(failure);
        errorToast();
      },
    });
    if (chosen.length > 0) onChange([...photos, ...chosen]);
  });

const styles = StyleSheet.create({
  photos: { gap: 8 },
  strip: { gap: 10 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: palette.grey_12,
  },
  // As large as a finger, while the mark leaves the picture to be seen.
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
