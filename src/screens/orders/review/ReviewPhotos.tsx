import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Icon,
  type IconName,
  CameraPermissionNotice,
  Touchable,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { logError } from '#/core/report';
import { device } from '#/platform/device';
import type { DeviceFile } from '#/platform/form';
import { selectPhotos, requestCameraPermission, takePhoto } from '#/platform/photos';

import { PhotoStrip, useAddPhotos } from '../claims/PhotoStrip';
import { useReviewTexts } from './texts';

interface ReviewPhotosProps {
  photos: DeviceFile[];
  onChange: (photos: DeviceFile[]) => void;
}

const quality = 0.5;

export function ReviewPhotos(props: ReviewPhotosProps) {
  const texts = useReviewTexts();
  const [isChoosing, setChoosing] = useState(false);
  const [isAdding, add] = useAddPhotos(props);
  const [isCameraDenied, setCameraDenied] = useState(false);
  const addFrom = (source: typeof takePhoto) =>
    add((options) => source({ quality, ...options }).finally(() => setChoosing(false)));

  async function addFromCamera() {
    if (await requestCameraPermission()) addFrom(takePhoto);
    else setCameraDenied(true);
  }

  return (
    <View style={styles.photos}>
      <VelmoraText variant="T14" mediumText>
        {texts.uploadImage}
      </VelmoraText>
      <PhotoStrip
        {...props}
        label={texts.uploadImage}
        limit={3}
        size={90}
        removesOnTap
        isAdding={isAdding}
        onAdd={() => setChoosing(true)}
      />
      <VelmoraBottomSheet
        visible={isChoosing}
        header={texts.uploadImage}
        closeOnPressBack
        closeOnDragDown
        onCloseHandler={() => setChoosing(false)}
      >
        <View style={styles.sources}>
          {device.os === 'ios' && (
            <Source
              icon="camera"
              label={texts.takePhoto}
              onPress={() => void addFromCamera().catch(logError)}
            />
          )}
          <Source icon="image" label={texts.choosePhoto} onPress={() => addFrom(selectPhotos)} />
          {isCameraDenied && <CameraPermissionNotice reason={texts.takePhoto} />}
        </View>
      </VelmoraBottomSheet>
    </View>
  );
}

interface SourceProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const Source = ({ icon, label, onPress }: SourceProps) => (
  <Touchable label={label} onPress={onPress} style={styles.source}>
    <Icon name={icon} size={22} />
    <VelmoraText variant="T14">{label}</VelmoraText>
  </Touchable>
);

const styles = StyleSheet.create({
  photos: { gap: 10 },
  sources: { paddingVertical: 8 },
  source: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
