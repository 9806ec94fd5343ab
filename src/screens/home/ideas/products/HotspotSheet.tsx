import { VelmoraBottomSheet } from '#/components';
import { DataList } from '#/screens/catalogue/list/DataList';

import { useLocalizedText } from '../posts';
import type { HotspotList } from '../reels/hotspots';

interface HotspotSheetProps {
  list: HotspotList;
  onClose: () => void;
}

/** Products similar to the one in the photo. */
export function HotspotSheet({ list: { title, ...list }, onClose }: HotspotSheetProps) {
  const localize = useLocalizedText();
  return (
    <VelmoraBottomSheet
      type="simple"
      header={localize(title)}
      closeOnPressBack
      visible
      onCloseHandler={onClose}
      extraStyle={{ paddingHorizontal: 0 }}
    >
      <DataList horizontal usedIn="shop-the-look" {...list} />
    </VelmoraBottomSheet>
  );
}
