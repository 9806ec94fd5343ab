import { StyleSheet, View } from 'react-native';

import {
  Loader,
  palette,
  BaseTextInput,
  RemoteIcon,
  type RemoteIconProps,
  Touchable,
  VelmoraText,
} from '#/components';
import { normalizeInput } from '#/core/format';

interface CodeFieldProps extends Partial<RemoteIconProps> {
  code: string;
  onChange: (code: string) => void;
  placeholder: string;
  buttonLabel: string;
  onApply: () => void;
  isBusy: boolean;
  /**
   * The usual length of a code, at which the button is highlighted. Shorter codes can be applied,
   * too.
   */
  expectedLength?: number;
}

/** A text field for the code of a coupon or gift card. */
export function CodeField(props: CodeFieldProps) {
  const { icon, iconUrl, code, onChange, placeholder, buttonLabel, onApply, isBusy } = props;
  const { expectedLength = 1 } = props;
  const { length } = code;
  const apply = () => {
    if (length > 0 && !isBusy) onApply();
  };
  return (
    <View style={styles.field}>
      {icon && <RemoteIcon icon={icon} iconUrl={iconUrl} size={20} />}
      <BaseTextInput
        value={code}
        onChangeText={(text) => onChange(normalizeInput(text))}
        placeholder={placeholder}
        placeholderTextColor={palette.grey_8}
        editable={!isBusy}
        autoCapitalize="characters"
        autoCorrect={false}
        onSubmitEditing={apply}
        style={styles.input}
      />
      <Touchable
        label={buttonLabel}
        onPress={apply}
        disabled={length === 0 || isBusy}
        accessibilityState={{ disabled: length === 0, busy: isBusy }}
        style={[styles.button, length >= expectedLength && styles.ready]}
      >
        {isBusy ? (
          <Loader size="sm" color={palette.white} />
        ) : (
          <VelmoraText variant="T13" mediumText center color={palette.white}>
            {buttonLabel}
          </VelmoraText>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingStart: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
    overflow: 'hidden',
  },
  input: { flex: 1, minWidth: 0, height: '100%', paddingHorizontal: 8 },
  button: {
    minWidth: 96,
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: palette.grey_9,
  },
  ready: { backgroundColor: palette.black },
});
