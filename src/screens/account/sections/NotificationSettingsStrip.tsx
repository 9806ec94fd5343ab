import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, InsetSeperator, MainButton, palette, VelmoraImage, VelmoraText } from '#/components';
import { reportClick } from '#/core/analytics';
import { NOTIFICATION_SETTINGS_STRIP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { logError } from '#/core/report';
import { useTexts } from '#/core/settings';
import { appState } from '#/platform/appState';
import { notifications } from '#/platform/notifications';
import { permissions } from '#/platform/permissions';

const defaultTexts = {
  title: 'Get Push Notification?',
  description:
    'Notifications may include new promotions, new arrivals, or other notices and can be turned off at any time.',
  btnLabel: 'Enable Notification',
  gifUrl: '',
};

/** Links to the phone’s settings if notifications are disabled. */
export function NotificationSettingsStrip() {
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, NOTIFICATION_SETTINGS_STRIP, defaultTexts);
  if (useNotificationsAllowed() !== false) return null;
  return (
    <>
      <View style={styles.card}>
        <VelmoraText variant="small" mediumText center>
          {texts.title}
        </VelmoraText>
        {texts.gifUrl ? (
          <VelmoraImage uri={texts.gifUrl} width={90} height={90} />
        ) : (
          <Icon name="bell" size={48} weight={1.1} />
        )}
        <VelmoraText variant="xxxsmall" center>
          {texts.description}
        </VelmoraText>
        <MainButton
          isSmall
          label={texts.btnLabel}
          backgroundColor={BLUE}
          onPress={openPhoneSettings}
        />
      </View>
      <InsetSeperator bold />
    </>
  );
}

/** Undefined until the permission is known. Checks it again when the app resumes. */
function useNotificationsAllowed() {
  const [isAllowed, setAllowed] = useState<boolean>();
  useEffect(() => {
    const checkPermission = () => void notifications.hasPermission().then(setAllowed, logError);
    checkPermission();
    return appState.subscribe(() => {
      if (appState.current() === 'active') checkPermission();
    });
  }, []);
  return isAllowed;
}

function openPhoneSettings() {
  permissions.openSettings().catch(logError);
  reportClick('openNotificationSettings', { content: 'openNotificationSettings' });
}

const BLUE = '#1A5FB4';

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 12,
    margin: 16,
    padding: 16,
    borderRadius: 8,
    backgroundColor: palette.grey,
  },
});
