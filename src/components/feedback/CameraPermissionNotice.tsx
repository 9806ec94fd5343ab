import { StyleSheet, View } from 'react-native';

import { logError } from '#/core/report';
import { permissions } from '#/platform/permissions';

import { SmallButton } from '../buttons/SmallButton';
import { VelmoraText } from '../text/VelmoraText';
import { useLanguage } from '../text/useLanguage';

interface CameraPermissionNoticeProps {
  /** Why the camera is needed. */
  reason: string;
  color?: string;
}

const strings = {
  en: { needCamera: 'Need camera permission', openSettings: 'Open settings' },
  ar: { needCamera: 'نحتاج إذن استخدام الكاميرا', openSettings: 'فتح الإعدادات' },
};

/** Shown instead of the camera view until the permission is granted. */
export function CameraPermissionNotice({ reason, color }: CameraPermissionNoticeProps) {
  const { needCamera, openSettings } = strings[useLanguage()];
  return (
    <View style={styles.message}>
      <VelmoraText variant="T15" mediumText center color={color}>
        {needCamera}
      </VelmoraText>
      <VelmoraText variant="T13" center color={color}>
        {reason}
      </VelmoraText>
      {permissions.hasSettings && (
        <SmallButton
          label={openSettings}
          labelColor={color}
          onPress={() => void permissions.openSettings().catch(logError)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: 8, paddingHorizontal: 50 },
});
