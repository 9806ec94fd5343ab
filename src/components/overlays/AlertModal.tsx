import { StyleSheet, View } from 'react-native';

import { Loader } from '../loaders/Loader';
import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { IconButton } from '../touch/IconButton';
import { Touchable } from '../touch/Touchable';
import { Popup } from './Popup';

interface AlertButton {
  enabled: boolean;
  label: string;
}

interface AlertModalProps {
  visible?: boolean;
  header?: string;
  description?: string;
  mainButton?: AlertButton;
  mainButtonPress?: () => void;
  /** Shows a loader on the main button, and blocks presses. */
  mainButtonLoader?: boolean;
  cancelButton?: AlertButton;
  /** Called by the cancel and close buttons, and by the phone’s back button. */
  onClose?: () => void;
}

const defaultButton: AlertButton = { enabled: true, label: '' };

/** A centred dialog with up to two buttons. */
export function AlertModal({
  visible = false,
  header = '',
  description = '',
  mainButton = defaultButton,
  mainButtonPress,
  mainButtonLoader = false,
  cancelButton = defaultButton,
  onClose,
}: AlertModalProps) {
  const { close } = useCommonStrings();
  return (
    <Popup visible={visible} label={header} onBack={onClose} style={styles.card}>
      <VelmoraText mediumText center accessibilityRole="header">
        {header}
      </VelmoraText>
      {description ? (
        <VelmoraText
          variant="T15"
          lineHeight="L20"
          mediumText
          center
          marginTop={21}
          marginBottom={21}
        >
          {description}
        </VelmoraText>
      ) : null}
      <View style={styles.buttons}>
        {mainButton.enabled && (
          <Touchable
            label={mainButton.label}
            onPress={mainButtonPress}
            disabled={mainButtonLoader}
            activeOpacity={0.8}
            style={[styles.button, styles.mainButton]}
          >
            {mainButtonLoader ? (
              <Loader size="sm" color={palette.white} />
            ) : (
              <VelmoraText variant="T16" mediumText color={palette.white}>
                {mainButton.label}
              </VelmoraText>
            )}
          </Touchable>
        )}
        {cancelButton.enabled && (
          <Touchable
            label={cancelButton.label}
            onPress={onClose}
            activeOpacity={0.8}
            style={[styles.button, styles.cancelButton]}
          >
            <VelmoraText variant="T16" mediumText>
              {cancelButton.label}
            </VelmoraText>
          </Touchable>
        )}
      </View>
      <View style={styles.close}>
        <IconButton icon="close" label={close} onPress={onClose} />
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '80%',
    padding: 19,
    borderWidth: 1,
    borderColor: '#E9E9E9',
    borderRadius: 16,
  },
  close: { position: 'absolute', top: 7, end: 7 },
  buttons: { width: '100%', gap: 12 },
  button: { height: 52, alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  mainButton: { borderColor: '#D22D28', borderRadius: 4, backgroundColor: '#D12E27' },
  cancelButton: { borderColor: 'black', borderRadius: 5 },
});
