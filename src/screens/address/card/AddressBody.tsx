import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  ConfirmDialog,
  Icon,
  IconButton,
  outline,
  palette,
  SmallButton,
  Touchable,
  useLanguage,
  VelmoraText,
} from '#/components';
import type { CustomerAddress } from '#/core/records/customer';
import { errorToast } from '#/core/report';
import { deleteAddress, reloadCustomerProfile } from '#/services/customer';

import { useAddressTexts } from '../texts';
import { AddressRows, formatStreetAddress } from './AddressRows';

interface AddressBodyProps {
  address: CustomerAddress;
  isDefault: boolean;
  isSelected: boolean;
  onSelect: () => void;
  onEdit: () => void;
}

/** A saved address card. The default address can’t be deleted. */
export function AddressBody({
  address,
  isDefault,
  isSelected,
  onSelect,
  onEdit,
}: AddressBodyProps) {
  const texts = useAddressTexts();
  return (
    <View style={[styles.card, isSelected && styles.selected]}>
      <Touchable
        accessibilityRole="radio"
        accessibilityState={{ checked: isSelected }}
        onPress={onSelect}
      >
        <AddressType type={address.addressType} isDefault={isDefault} />
        <AddressRows address={address} />
      </Touchable>
      <View style={styles.footer}>
        {!isDefault && <DeleteButton address={address} />}
        <SmallButton
          label={texts.edit}
          accessibilityLabel={`${texts.edit}: ${formatStreetAddress(address)}`}
          onPress={onEdit}
        />
        {address.isVerifiedAddress && (
          <View style={styles.verified}>
            <Icon name="checkCircle" size={16} color={palette.green_3} />
            <VelmoraText variant="T12" color={palette.green_3}>
              {texts.verifiedLabel}
            </VelmoraText>
          </View>
        )}
      </View>
    </View>
  );
}

function AddressType({ type, isDefault }: { type: string | null; isDefault: boolean }) {
  const texts = useAddressTexts();
  const kind = type === 'home' ? 'home' : 'work';
  return (
    <View style={[styles.header, isDefault && styles.defaultHeader]}>
      <Icon name={kind} size={16} />
      <VelmoraText variant="T13" mediumText style={styles.fill}>
        {texts[kind]}
      </VelmoraText>
      {isDefault && (
        <VelmoraText variant="T10" color={palette.white} style={styles.badge}>
          {texts.defaultLabel}
        </VelmoraText>
      )}
    </View>
  );
}

function DeleteButton({ address }: Pick<AddressBodyProps, 'address'>) {
  const texts = deletionTexts[useLanguage()];
  const [isConfirming, setConfirming] = useState(false);
  return (
    <>
      <IconButton
        icon="bin"
        label={`${texts.title} ${formatStreetAddress(address)}`}
        onPress={() => setConfirming(true)}
      />
      <ConfirmDialog
        visible={isConfirming}
        title={texts.title}
        message={texts.question}
        confirmLabel={texts.confirm}
        cancelLabel={texts.cancel}
        onConfirm={() => handleDelete(address._id ?? '')}
        onClose={() => setConfirming(false)}
      />
    </>
  );
}

async function handleDelete(id: string) {
  const { success, error } = await deleteAddress(id);
  if (success) await reloadCustomerProfile();
  else errorToast(error.message);
}

const deletionTexts = {
  en: {
    title: 'Delete Address?',
    question: 'Confirm deletion of address.',
    confirm: 'CONFIRM',
    cancel: 'Cancel',
  },
  ar: {
    title: 'حذف العنوان؟',
    question: 'أكّد حذف العنوان.',
    confirm: 'تأكيد',
    cancel: 'إلغاء',
  },
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: {
    ...outline(8),
    overflow: 'hidden',
  },
  selected: { borderColor: palette.light_green },
  header: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    backgroundColor: palette.grey,
  },
  defaultHeader: { backgroundColor: palette.green },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: palette.black,
    overflow: 'hidden',
  },
  footer: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
  verified: { flexDirection: 'row', alignItems: 'center', gap: 4, marginStart: 'auto' },
});
