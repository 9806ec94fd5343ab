import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import {
  IconButton,
  LoaderAnimation,
  palette,
  RemoteIcon,
  type RemoteIconProps,
  TextLink,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { errorToast } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';

interface AppliedCardProps extends RemoteIconProps {
  code: string;
  title: string;
  text: string;
  /** The code is on the cart, but it isn’t valid. */
  isInvalid?: boolean;
  /** Resolves with false if the code couldn’t be removed. */
  onRemove: () => Promise<boolean>;
  /** Replaces the close icon. */
  removeLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** An applied coupon or gift card, with a button to remove it. */
export function AppliedCard(props: AppliedCardProps) {
  const { icon, iconUrl, code, title, text, isInvalid, onRemove, removeLabel, style } = props;
  const { remove } = useCommonStrings();
  const [isRemoving, onPressRemove] = useAsyncAction(async () => {
    if (!(await onRemove())) errorToast();
  });
  return (
    <View style={[styles.card, isInvalid && styles.invalid, style]}>
      <RemoteIcon icon={icon} iconUrl={iconUrl} size={22} />
      <View style={styles.text}>
        <VelmoraText variant="T14" mediumText>
          {title}
        </VelmoraText>
        <VelmoraText variant="T12" color={palette.grey_7}>
          {text}
        </VelmoraText>
      </View>
      {isRemoving && <LoaderAnimation width={20} />}
      {!isRemoving && removeLabel && (
        <TextLink
          label={removeLabel}
          accessibilityLabel={`${removeLabel} ${code}`}
          color={palette.red_2}
          onPress={onPressRemove}
        />
      )}
      {!isRemoving && !removeLabel && (
        <IconButton icon="close" size={16} label={`${remove} ${code}`} onPress={onPressRemove} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: palette.green,
    borderColor: palette.green_2,
  },
  invalid: { backgroundColor: palette.red_3, borderColor: palette.red_4 },
  text: { flex: 1, gap: 2 },
});
