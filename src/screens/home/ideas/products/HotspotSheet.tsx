import { useIsFocused } from '@react-navigation/native';

import { VelmoraBottomSheet } from '#/components';
import { DataList } from '#/screens/catalogue/list/DataList';

import { useInLanguage } from '../posts';
import type { HotspotList } from '../reels/hotspots';

interface HotspotSheetProps {
  list: HotspotList;
  onClose: () => void;
}

/** More products of the kind that a picture shows. */
export function HotspotSheet({ list: { title, ...list }, onClose }: HotspotSheetProps) {
  const inLanguage = useInLanguage();
  const isFocused = useIsFocused();
  return (
    <VelmoraBottomSheet
      type="simple"
      header={inLanguage(title)}
      closeOnPressBack
      visible={isFocused}
      // Under a product's page it waits for the way back.
      onCloseHandler={isFocused ? onClose : undefined}
      extraStyle={{ paddingHorizontal: 0 }}
    >
      <DataList horizontal usedIn="shop-the-look" {...list} />
    </VelmoraBottomSheet>
  );
}
