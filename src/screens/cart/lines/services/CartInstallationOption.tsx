import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  DashedLine,
  Icon,
  IconWithLabelButton,
  palette,
  SmallButton,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { labelFor, formatMoney } from '#/core/format';
import type { CartItem } from '#/core/records/cart';
import { showFeedbackToast } from '#/core/report';
import { openSheet } from '#/core/sheets';
import {
  getServiceCost,
  requiresService,
  type Service,
  getServicesInCart,
} from '#/screens/product/installation/services';

import { changeServices } from './changeServices';
import { useServiceTexts } from './texts';

interface CartInstallationOptionProps {
  line: CartItem;
  /** Runs a change to the line, one at a time. */
  change: (task: () => Promise<unknown>) => void;
}

/** The services of a line, or a button to add one. */
export function CartInstallationOption({ line, change }: CartInstallationOptionProps) {
  const texts = useServiceTexts();
  const selected = getServicesInCart(line.product ?? {}, line);
  const canRemove = selected.length > 1 || !requiresService(line.product ?? {});

  const remove = async ({ sku }: Service) => {
    const others = selected.filter((service) => service.sku !== sku);
    const { success, error } = await changeServices(line, others);
    showFeedbackToast(
      success
        ? { type: 'success', message: texts.installationRemovedLabel }
        : { type: 'error', message: error.message },
    );
  };

  return (
    <View>
      <DashedLine height={1} color="#E9E9E9" />
      {selected.map((service) => (
        <ServiceRow key={service.sku}>
          <VelmoraText variant="T13" mediumText>
            {texts.installationChargeLabel}
          </VelmoraText>
          <VelmoraText variant="T12">{formatService(service, line)}</VelmoraText>
          {canRemove && (
            <Remove name={service.name} onPress={() => change(() => remove(service))} />
          )}
        </ServiceRow>
      ))}
      {selected.length === 0 && (
        <ServiceRow>
          <VelmoraText variant="T12">{texts.addInstallationChargeLabel}</VelmoraText>
          <SmallButton
            label={texts.addInstallationButtonLabel}
            accessibilityLabel={labelFor(texts.addInstallationButtonLabel, line.product?.name)}
            labelColor={palette.white}
            onPress={() => openSheet('installation', { lineId: line._id })}
            extraStyle={styles.add}
          />
        </ServiceRow>
      )}
    </View>
  );
}

/** "Home assembly" and its cost for the line, or "On sand (AED 25/m²)" for a price per unit. */
function formatService(service: Service, { product, qty }: CartItem) {
  const { name, price, uom } = service;
  const currency = product?.defaultPrice?.currency;
  if (uom) return `${name ?? ''} (${formatMoney(currency, price)}/${uom})`;
  return [name, formatMoney(currency, getServiceCost(service, qty || 1))]
    .filter(Boolean)
    .join('\n');
}

function Remove({ name, onPress }: { name?: string | null; onPress: () => void }) {
  const { remove } = useCommonStrings();
  return (
    <IconWithLabelButton
      Icon={<Icon name="bin" size={14} />}
      label={remove}
      accessibilityLabel={labelFor(remove, name)}
      onPress={onPress}
      style={styles.remove}
    />
  );
}

const ServiceRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.icon}>
      <Icon name="tools" size={32} color={palette.grey_7} />
    </View>
    <View style={styles.text}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 10, backgroundColor: palette.gray_24 },
  icon: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: palette.grey,
  },
  text: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', gap: 4 },
  add: { borderWidth: 0, backgroundColor: palette.black },
  remove: { marginStart: -4, paddingVertical: 6 },
});
