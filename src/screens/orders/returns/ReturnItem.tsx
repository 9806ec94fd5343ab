import { StyleSheet, View } from 'react-native';

import { LineItem, palette, Touchable, VelmoraText } from '#/components';
import { getCountryData } from '#/core/constants/countries';
import { formatEnglishDate, formatMoney } from '#/core/format';
import type { ReturnRecord } from '#/core/records/orders';
import { push, type ReturnDetailsParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';

import { useOrderTexts } from '../texts';
import { returnStatus } from './status';
import { useReturnTexts } from './texts';

/** A return in the list, with its date, item and status. */
export function ReturnItem({ item }: { item: ReturnRecord }) {
  const texts = useReturnTexts();
  const { qty } = useOrderTexts();
  const country = useAppSelector((state) => state.auth.country);
  const {
    returnReference = '',
    returnDate,
    returnStatus: rawStatus,
    qtyReturned,
  } = item.returnDetails ?? {};
  const { image, name, nowPrice } = item.productDetails ?? {};
  const status = returnStatus(rawStatus);
  return (
    <View style={styles.row}>
      <VelmoraText variant="T16" mediumText>
        {texts.t_header.replace('{returnId}', returnReference)}
      </VelmoraText>
      <VelmoraText variant="T12" italic>
        {`${texts.returnedOn} - `}
        <VelmoraText variant="T12" mediumText>
          {formatEnglishDate(returnDate, 'ddd, MMM D')}
        </VelmoraText>
      </VelmoraText>
      <Touchable
        onPress={() => push('RETURN_ITEM_DETAILS', toDetailsParams(item))}
        style={styles.card}
      >
        <LineItem
          image={image}
          size={99}
          name={name}
          price={
            nowPrice ? formatMoney(getCountryData({ country })?.currency, nowPrice) : undefined
          }
          details={[!!qtyReturned && `${qty} - ${qtyReturned}`]}
        />
        <VelmoraText variant="T12" italic>
          {`${texts.statusLabel} - `}
          {status && (
            <VelmoraText variant="T12" mediumText italic color={status.color}>
              {texts[status.text]}
            </VelmoraText>
          )}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

const toDetailsParams = ({
  returnDetails = {},
  productDetails = {},
}: ReturnRecord): ReturnDetailsParams => ({
  returnId: returnDetails.returnReference,
  qty: returnDetails.qtyReturned,
  name: productDetails.name,
  imageUrl: productDetails.image,
  nowPrice: productDetails.nowPrice ?? undefined,
  returnDate: returnDetails.returnDate,
  sku: productDetails.sku,
  orderId: returnDetails.orderId,
  returnStatus: returnDetails.returnStatus,
  returnReason: returnDetails.returnreson,
  address: returnDetails.address,
  comments: returnDetails.comments,
  resolutionMode: returnDetails.resolutionMode,
  returnimage: productDetails.returnimage,
  timeSlot: returnDetails.timeSlot,
  itemCondition: productDetails.itemCondition,
});

const styles = StyleSheet.create({
  row: { gap: 8, padding: 16, backgroundColor: palette.white },
  card: { gap: 8, padding: 12, borderWidth: 1, borderRadius: 6, borderColor: palette.grey_12 },
});
