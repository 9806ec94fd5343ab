import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  AmountRow,
  CheckBox,
  MainButton,
  palette,
  Seperator,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { getAssemblySellerIds } from '#/core/cart';
import { formatMoney } from '#/core/format';
import { errorToast } from '#/core/report';
import type { SheetProps } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { useCloseSheet } from '#/platform/sheet';
import { setSupplierIdsForAssemblyCharges } from '#/services/cart';

import { assemblyHandler, offersAssembly, type SellerAssemblyEntry } from './assemblyHandler';
import { useAssemblyTexts } from './texts';

/** Selects the sellers who assemble their items at home. The selection is saved with the button. */
export function AssemblyChargeBottomSheet({ onClose }: SheetProps<'assembly'>) {
  const texts = useAssemblyTexts();
  return (
    <VelmoraBottomSheet
      visible
      header={texts.howApplies}
      heigtPercentage={1}
      closeOnPressBack
      onCloseHandler={onClose}
    >
      <View style={styles.content}>
        <VelmoraText variant="T13">{texts.description1}</VelmoraText>
        <VelmoraText variant="T13">{texts.description2}</VelmoraText>
        <View style={styles.note}>
          <VelmoraText variant="T12">{texts.assemblyChargesVary}</VelmoraText>
        </View>
        <SellerSelection />
      </View>
    </VelmoraBottomSheet>
  );
}

function SellerSelection() {
  const texts = useAssemblyTexts();
  const cart = useAppSelector((state) => state.cart.cartData);
  const currency = cart.countryInfo?.currency ?? '';
  const [selected, setSelected] = useState(() => getAssemblySellerIds(cart));
  const { sellerAllInfo, totalInstallmentCost } = assemblyHandler(cart, selected);

  const close = useCloseSheet();
  const [isSaving, save] = useAsyncAction(async () => {
    const { success } = await setSupplierIdsForAssemblyCharges({ ids: selected });
    if (success) close();
    else errorToast();
  });
  return (
    <>
      {sellerAllInfo.filter(offersAssembly).map((seller) => (
        <Seller
          key={seller.sellerId}
          seller={seller}
          currency={currency}
          onPress={() => setSelected(toggleSeller(selected, seller))}
        />
      ))}
      <AmountRow
        label={texts.total}
        value={formatMoney(currency, totalInstallmentCost)}
        variant="T16"
        mediumText
      />
      <MainButton
        label={texts.submitButton}
        onPress={save}
        disabled={isSaving}
        processing={isSaving}
      />
    </>
  );
}

/** Free assembly can’t be deselected. */
function toggleSeller(selected: string[], { sellerId, installationCharge }: SellerAssemblyEntry) {
  if (!selected.includes(sellerId)) return [...selected, sellerId];
  return installationCharge === 0 ? selected : selected.filter((id) => id !== sellerId);
}

interface SellerProps {
  seller: SellerAssemblyEntry;
  currency: string;
  onPress: () => void;
}

function Seller({ seller, currency, onPress }: SellerProps) {
  const texts = useAssemblyTexts();
  const { name, installationCharge, isSelected, orderItems } = seller;
  const label = texts.shippedAndDelivered.replace('{name}', () => name);
  return (
    <View style={styles.seller}>
      <View style={styles.line}>
        <CheckBox label={label} status={isSelected} handleCheck={onPress} />
        <VelmoraText variant="T14" mediumText flex>
          {label}
        </VelmoraText>
        <VelmoraText variant="T14" mediumText>
          {installationCharge > 0 ? formatMoney(currency, installationCharge) : texts.free}
        </VelmoraText>
      </View>
      {orderItems.map((item, index) => (
        <VelmoraText key={index} variant="T12" color={palette.grey_7}>
          {`${index + 1}. ${item.name}${item.assemblyProvided ? ` (${texts.free})` : ''}`}
        </VelmoraText>
      ))}
      <Seperator />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingVertical: 14 },
  note: { padding: 12, borderRadius: 4, backgroundColor: '#FFF6DF' },
  seller: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
});
