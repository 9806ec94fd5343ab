import { StyleSheet, View } from 'react-native';

import { GeneralButton, Icon, palette, Touchable, useLanguage, VelmoraText } from '#/components';
import { espTransform, isolateLtr, formatMoney } from '#/core/format';

import { getServiceCost, isSameService, type Service } from './services';

interface ServiceLabels {
  /** The label of the button for the installation video. */
  buttonLabel: string;
  freeLabel: string;
}

interface SharedProps {
  currency?: string | null;
  quantity?: number;
  isMultiSelect: boolean;
  labels: ServiceLabels;
  videoHandler: (url: string) => void;
}

interface InstallationOptionsProps extends SharedProps {
  /** Read by screen readers. */
  title: string;
  services: Service[];
  selected: Service[];
  selectionHandler: (service: Service) => void;
}

/** The services to select: one, or several if the product allows it. */
export function InstallationOptions(props: InstallationOptionsProps) {
  const { title, services, selected, selectionHandler, ...shared } = props;
  return (
    <View
      role={shared.isMultiSelect ? 'group' : 'radiogroup'}
      accessibilityLabel={title}
      style={styles.options}
    >
      {services.map((service) => (
        <InstallationOption
          key={service.sku}
          {...shared}
          service={service}
          isSelected={selected.some(isSameService(service))}
          selectionHandler={() => selectionHandler(service)}
        />
      ))}
    </View>
  );
}

interface InstallationOptionProps extends SharedProps {
  service: Service;
  isSelected: boolean;
  selectionHandler: () => void;
}

function InstallationOption(props: InstallationOptionProps) {
  const { service, currency, quantity = 1, isMultiSelect, isSelected, labels } = props;
  const language = useLanguage();
  const videoUrl = service.videoLink?.[language] || service.videoLink?.en;
  return (
    <View style={[styles.card, isSelected && styles.selectedCard]}>
      <Touchable
        accessibilityRole={isMultiSelect ? 'checkbox' : 'radio'}
        aria-checked={isSelected}
        onPress={props.selectionHandler}
        style={styles.service}
      >
        <Mark isMultiSelect={isMultiSelect} isSelected={isSelected} />
        <View style={styles.text}>
          <VelmoraText variant="T12" mediumText>
            {`${service.name} `}
            <VelmoraText variant="T12" mediumText color={palette.red_2}>
              {formatPrice(service, currency, labels.freeLabel)}
            </VelmoraText>
          </VelmoraText>
          {service.description ? (
            <VelmoraText variant="T12">{service.description}</VelmoraText>
          ) : null}
          {isSelected && service.pricePerQty !== false && (
            <VelmoraText variant="T18" mediumText color={palette.red_2}>
              {formatMoney(currency, getServiceCost(service, quantity))}
            </VelmoraText>
          )}
        </View>
      </Touchable>
      {videoUrl ? (
        <GeneralButton
          label={labels.buttonLabel}
          onPress={() => props.videoHandler(videoUrl)}
          style={styles.guide}
        />
      ) : null}
    </View>
  );
}

function formatPrice({ price, uom }: Service, currency = '' as string | null, freeLabel: string) {
  if (!price || price <= 0) return freeLabel;
  const amount = `${espTransform(price, { atCheckout: true })}\u00a0${currency}`;
  return `(${isolateLtr(uom ? `${amount}/${uom}` : amount)})`;
}

/** A checkbox if several services can be selected, otherwise a radio button. */
const Mark = ({ isMultiSelect, isSelected }: Record<'isMultiSelect' | 'isSelected', boolean>) =>
  isMultiSelect ? (
    <View style={[styles.mark, styles.box, isSelected && styles.tickedBox]}>
      <Icon name="check" size={13} weight={3} color={palette.white} />
    </View>
  ) : (
    <View style={[styles.mark, styles.circle]}>{isSelected && <View style={styles.dot} />}</View>
  );

const styles = StyleSheet.create({
  options: { gap: 10 },
  card: {
    padding: 10,
    gap: 8,
    borderWidth: 1,
    borderColor: palette.gray_21,
    borderRadius: 5,
    backgroundColor: palette.white,
  },
  selectedCard: { borderColor: palette.green_2 },
  service: { flexDirection: 'row', gap: 10, minHeight: 24 },
  text: { flex: 1, gap: 4 },
  mark: { width: 17, height: 17, alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 3, backgroundColor: palette.grey_9 },
  tickedBox: { backgroundColor: palette.green_2 },
  circle: { borderWidth: 1, borderRadius: 9, borderColor: palette.black },
  dot: { width: 11, height: 11, borderRadius: 6, backgroundColor: palette.black },
  // Aligned with the text above.
  guide: { marginStart: 27 },
});
