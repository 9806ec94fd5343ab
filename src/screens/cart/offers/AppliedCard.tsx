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
  /** The code that is on the cart. */
  code: string;
  title: string;
  text: string;
  /** The cart holds the code but does not accept it. */
  isInvalid?: boolean;
  /** Takes it off the cart; resolves with whether that worked. */
  onRemove: () => Promise<boolean>;
  /** Written in place of the cross. */
  removeLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** A coupon or gift card in use, with the way to take it off again. */
export function AppliedCard(props: AppliedCardProps) {
  const { icon, iconUrl, code, title, text, isInvalid, onRemove, removeLabel, style } = props;
  const { remove } = useCommonStrings();
  const [isRemoving, take] = useAsyncAction(async () => {
    if (!(await onRemove())) errorToast();
  });
  return (
    <View style={[styles.card, isInvalid && styles.refused, style]}>
      <RemoteIcon icon={icon} iconUrl={iconUrl} size={22} />
      <View style={styles.words}>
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
          onPress={take}
        />
      )}
      {!isRemoving && !removeLabel && (
        <IconButton icon="close" size={16} label={`${remove} ${code}`} onPress={take} />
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
  refused: { backgroundColor: palette.red_3, borderColor: palette.red_4 },
  words: { flex: 1, gap: 2 },
});
