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
  /** Changes the line, one thing at a time. */
  change: (work: () => Promise<unknown>) => void;
}

/** The services added to a line, or the offer to add one. */
export function CartInstallationOption({ line, change }: CartInstallationOptionProps) {
  const texts = useServiceTexts();
  const chosen = getServicesInCart(line.product ?? {}, line);
  const mayRemove = chosen.length > 1 || !requiresService(line.product ?? {});

  const remove = async ({ sku }: Service) => {
    const others = chosen.filter((service) => service.sku !== sku);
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
      {chosen.map((service) => (
        <Band key={service.sku}>
          <VelmoraText variant="T13" mediumText>
            {texts.installationChargeLabel}
          </VelmoraText>
          <VelmoraText variant="T12">{nameAndCost(service, line)}</VelmoraText>
          {mayRemove && (
            <Remove name={service.name} onPress={() => change(() => remove(service))} />
          )}
        </Band>
      ))}
      {chosen.length === 0 && (
        <Band>
          <VelmoraText variant="T12">{texts.addInstallationChargeLabel}</VelmoraText>
          <SmallButton
            label={texts.addInstallationButtonLabel}
            accessibilityLabel={labelFor(texts.addInstallationButtonLabel, line.product?.name)}
            labelColor={palette.white}
            onPress={() => openSheet('installation', { lineId: line._id })}
            extraStyle={styles.add}
          />
        </Band>
      )}
    </View>
  );
}

/** "Home assembly", and what it costs for the line; "On sand (AED 25/m²)" where it has a unit. */
function nameAndCost(service: Service, { product, qty }: CartItem) {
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

const Band = ({ children }: { children: ReactNode }) => (
  <View style={styles.band}>
    <View style={styles.picture}>
      <Icon name="tools" size={32} color={palette.grey_7} />
    </View>
    <View style={styles.words}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  band: { flexDirection: 'row', gap: 12, padding: 10, backgroundColor: palette.gray_24 },
  picture: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: palette.grey,
  },
  words: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', gap: 4 },
  add: { borderWidth: 0, backgroundColor: palette.black },
  remove: { marginStart: -4, paddingVertical: 6 },
});
