import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import {
  ErrorTextMesage,
  Icon,
  IconButton,
  Loader,
  palette,
  Touchable,
  useWords,
} from '#/components';
import { errorToast, logError } from '#/core/report';
import { useBusy } from '#/core/useBusy';
import type { DeviceFile } from '#/platform/form';
import { Image } from '#/platform/image';
import { choosePhotos } from '#/platform/photos';

import { useRequestTexts } from './texts';

interface ReturnPhotosProps {
  photos: DeviceFile[];
  onChange: (photos: DeviceFile[]) => void;
  errorMessage?: string;
}

/** Pictures of what goes back. One that cannot be read is left out. */
export function ReturnPhotos({ photos, onChange, errorMessage }: ReturnPhotosProps) {
  const { t_uploadProductImages } = useRequestTexts();
  const { remove } = useWords();
  const strip = useRef<ScrollView>(null);
  const [isAdding, add] = useBusy(async () => {
    const chosen = await choosePhotos({
      limit: 3,
      onFailure: (failure) => {
        logError(failure);
        errorToast();
      },
    });
    if (chosen.length > 0) onChange([...photos, ...chosen]);
  });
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
            <Image source={photo.uri} fit="cover" style={styles.tile} label={photo.name} />
            <IconButton
              icon="close"
              label={`${remove} ${place + 1}`}
              size={20}
              disabled={isAdding}
              onPress={() => onChange(photos.filter((each) => each !== photo))}
              style={styles.remove}
            />
          </View>
        ))}
        <Touchable label={t_uploadProductImages} onPress={add} style={[styles.tile, styles.add]}>
          {isAdding ? (
            <Loader size="sm" />
          ) : (
            <Icon name="camera" size={36} color={palette.grey_7} />
          )}
        </Touchable>
      </ScrollView>
      {errorMessage ? <ErrorTextMesage errorMessage={errorMessage} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  photos: { gap: 8 },
  strip: { gap: 10 },
  tile: { width: 130, height: 130, borderRadius: 4 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: palette.grey_12,
  },
  remove: { position: 'absolute', top: 0, end: 0, backgroundColor: 'rgba(255, 255, 255, 0.8)' },
});
