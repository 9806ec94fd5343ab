import { VelmoraBottomSheet } from '#/components';
import { DataList } from '#/screens/catalogue/list/DataList';

import { useLocalizedText } from '../posts';
import type { HotspotList } from '../reels/hotspots';

interface HotspotSheetProps {
  list: HotspotList;
  onClose: () => void;
}

/** More products of the kind that a picture shows. */
export function HotspotSheet({ list: { title, ...list }, onClose }: HotspotSheetProps) {
  const inLanguage = useLocalizedText();
  return (
    <VelmoraBottomSheet
      type="simple"
      header={inLanguage(title)}
      closeOnPressBack
      visible
      onCloseHandler={onClose}
      extraStyle={{ paddingHorizontal: 0 }}
    >
      <DataList horizontal usedIn="shop-the-look" {...list} />
    </VelmoraBottomSheet>
  );
}
