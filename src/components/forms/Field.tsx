import { type ComponentProps, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { ErrorTextMesage } from '../inputs/ErrorTextMesage';
import { InputField } from '../inputs/InputField';
import { palette } from '../theme/palette';

interface FieldProps extends Omit<ComponentProps<typeof InputField>, 'isDisabled'> {
  errorProps?: Omit<ComponentProps<typeof ErrorTextMesage>, 'errorMessage'>;
  editable?: boolean;
  variant?: keyof typeof variants;
  style?: StyleProp<ViewStyle>;
}

/** A text field for forms. `useForm` provides all of its props except the placeholder. */
export function Field({
  errorMessage,
  errorProps,
  editable = true,
  variant = 'outlined',
  containerStyle,
  style,
  ...input
}: FieldProps) {
  const [isFocused, setFocused] = useState(false);
  const hasError = !!errorMessage;
  const { box, invalid } = variants[variant];
  return (
    <View style={style}>
      <InputField
        autoCorrect={false}
        {...input}
        errorMessage={errorMessage}
        isDisabled={!editable}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        containerStyle={[base, box, isFocused && focused, hasError && invalid, containerStyle]}
      />
      {hasError && <ErrorTextMesage {...errorProps} errorMessage={errorMessage} />}
    </View>
  );
}

const base: ViewStyle = { height: 48, marginVertical: 0, borderWidth: 1, borderBottomWidth: 1 };
const focused: ViewStyle = { borderColor: palette.black };

const variants = {
  outlined: {
    box: { borderRadius: 4, borderColor: palette.grey_9 },
    invalid: { borderColor: palette.error },
  },
  filled: {
    box: { borderColor: '#F4F4F5', backgroundColor: '#F4F4F5' },
    invalid: { borderColor: palette.error, backgroundColor: '#FFF2F3' },
  },
} satisfies Record<string, { box: ViewStyle; invalid: ViewStyle }>;
