import { StyleSheet } from 'react-native';

import { Seperator, VelmoraText } from '#/components';
import { isolateBidi } from '#/core/format';
import type { ReturnDetailsParams } from '#/core/routes';
import { Image } from '#/platform/image';
import { HorizontalScrollView } from '#/platform/list';

import { getOptionLabel, useReturnOptions } from '../options';
import { useReturnTexts } from '../texts';

/** The details that the customer submitted with the return request. */
export function UserReturnInfo(route: ReturnDetailsParams) {
  const texts = useReturnTexts();
  const options = useReturnOptions();
  const { resolutionMode = '', itemCondition, returnReason, timeSlot, comments = '' } = route;
  const resolutions: Partial<Record<string, string>> = {
    refund: texts.t_refundToOriginalMode,
    wallet: texts.t_refundToWallet,
    exchange: texts.t_exchange,
  };
  const rows = [
    [texts.t_resolution, resolutions[resolutionMode] ?? resolutionMode],
    [texts.t_itemCondition, getOptionLabel(options.conditions, itemCondition)],
    [texts.t_reason, getOptionLabel(options.reasons, returnReason)],
    [texts.t_timeSlot, getOptionLabel(options.detailsTimes, timeSlot)],
    [texts.t_comments, comments.trim() && isolateBidi(comments.trim())],
  ];
  return (
    <>
      <Seperator />
      {rows.map(
        ([label, value]) => value && <DetailsRow key={label} label={label} value={value} />,
      )}
      <VelmoraText variant="T14" mediumText>
        {texts.t_uploadedImages}
      </VelmoraText>
      <HorizontalScrollView contentContainerStyle={styles.strip}>
        {route.returnimage?.map((photo) => (
          <Image key={photo} source={photo} fit="cover" priority="high" style={styles.photo} />
        ))}
      </HorizontalScrollView>
    </>
  );
}

const DetailsRow = ({ label, value }: { label?: string; value: string }) => (
  <VelmoraText variant="T12">
    {`${label} - `}
    <VelmoraText variant="T12" mediumText>
      {value}
    </VelmoraText>
  </VelmoraText>
);

const styles = StyleSheet.create({
  strip: { gap: 10 },
  photo: { width: 100, height: 100, borderRadius: 6 },
});
