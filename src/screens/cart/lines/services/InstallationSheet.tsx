import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton, palette, useDraft, VelmoraBottomSheet, VelmoraText } from '#/components';
import type { CartItem } from '#/core/records/cart';
import { showFeedbackToast } from '#/core/report';
import type { SheetProps } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { useCloseSheet } from '#/platform/sheet';
import { GuideVideo } from '#/screens/product/installation/GuideVideo';
import { InstallationOptions } from '#/screens/product/installation/InstallationOptions';
import {
  toggleService,
  requiresService,
  getSuggestedServices,
  allowsMultipleServices,
  getDefaultServices,
} from '#/screens/product/installation/services';

import { changeServices } from './changeServices';
import { useServiceTexts } from './texts';

/** Adds services to a line that has none. */
export function InstallationSheet({ lineId, onClose }: SheetProps<'installation'>) {
  const line = useAppSelector(({ cart }) => cart.cartData.items?.find(({ _id }) => _id === lineId));
  const { changeYourInstallationLabel } = useServiceTexts();
  return (
    <VelmoraBottomSheet
      visible={Boolean(line)}
      header={changeYourInstallationLabel}
      headerInCenter
      heigtPercentage={0.9}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
    >
      {line?.product && <Services line={line} product={line.product} />}
    </VelmoraBottomSheet>
  );
}

interface ServicesProps {
  line: CartItem;
  product: NonNullable<CartItem['product']>;
}

function Services({ line, product }: ServicesProps) {
  const texts = useServiceTexts();
  const close = useCloseSheet();
  const isMandatory = requiresService(product);
  const isMultiSelect = allowsMultipleServices(product);
  const [selected, setSelected] = useDraft(
    `installation ${line._id}`,
    isMandatory ? getDefaultServices(product) : getSuggestedServices(product),
  );
  const [guideUrl, setGuideUrl] = useState<string>();
  const [isAdding, add] = useAsyncAction(async () => {
    const { success, error } = await changeServices(line, selected);
    if (!success) return showFeedbackToast({ type: 'error', message: error.message });
    showFeedbackToast({ type: 'success', message: texts.installationAddedLabel });
    close();
  });

  const options = product.installationOptions ?? [];
  const hasUnitPrice = Boolean(options[0]?.uom);
  return (
    <View style={styles.content}>
      <VelmoraText variant="T12" center>
        {(hasUnitPrice
          ? texts.installationFeeDetermineLabel
          : texts.generalInstallationLabel
        ).trim()}
      </VelmoraText>
      <InstallationOptions
        title={texts.changeYourInstallationLabel}
        services={options}
        selected={selected}
        currency={product.defaultPrice?.currency}
        quantity={(hasUnitPrice && line.area) || line.qty || 1}
        isMultiSelect={isMultiSelect}
        labels={texts}
        selectionHandler={(service) =>
          setSelected(
            toggleService(service, selected, {
              allowsMultiple: isMultiSelect,
              isRequired: isMandatory,
            }),
          )
        }
        videoHandler={setGuideUrl}
      />
      <MainButton
        label={texts.addInstallationButtonLabel}
        processing={isAdding}
        disabled={isAdding || selected.length === 0}
        onPress={add}
        backgroundColor={selected.length === 0 ? palette.disabled_button_color : palette.black}
      />
      <GuideVideo url={guideUrl} label={texts.buttonLabel} onClose={() => setGuideUrl(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: 10, paddingVertical: 10 } });
