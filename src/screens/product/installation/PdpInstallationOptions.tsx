import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ControlLabel, LoadingOverlay, palette, Toggle, VelmoraText } from '#/components';
import { PDP_INSTALLATION_OPTIONS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

import { GuideVideo } from './GuideVideo';
import { InstallationOptions } from './InstallationOptions';
import {
  toggleService,
  requiresService,
  type ProductWithServices,
  type Service,
  allowsMultipleServices,
  getDefaultServices,
} from './services';

const defaults = {
  doYouWantInstallation: 'Do you want Installation?',
  selectInstallation: 'Select Installation Options',
  installationdescriptionLabel: 'This item requires an additional installation fee.',
  installationFeeNote: 'Installation fees are determined based on your surface type.',
  cityLimitInstallationLabel: 'Installation fees are determined based on your City Limits',
  freeLabel: 'FREE',
  installationGuide: 'Installation guide',
};

interface PdpInstallationOptionsProps {
  product: ProductWithServices;
  currency?: string | null;
  /** The number of items, or of square metres. */
  quantity: number;
  selected: Service[];
  onChange: (services: Service[]) => void;
  type?: 'general' | 'grass-carpet';
  isBusy?: boolean;
  /** Shown below the services, such as the total. */
  children?: ReactNode;
}

/** Lets customers add installation to a product, and select the services. */
export function PdpInstallationOptions(props: PdpInstallationOptionsProps) {
  const { product, currency, quantity, selected, onChange, type = 'general', isBusy } = props;
  const texts = useTexts(SCREEN_NAME_PDP, PDP_INSTALLATION_OPTIONS, defaults);
  /** Keeps the list open after the last service was deselected. */
  const [isForcedOpen, setForcedOpen] = useState(false);
  const [videoUrl, setVideoUrl] = useState<string>();

  const services = product.installationOptions ?? [];
  const isMandatory = requiresService(product);
  const isMultiSelect = allowsMultipleServices(product);
  const isOpen = isMandatory || isForcedOpen || selected.length > 0;

  const toggleInstallation = () => {
    setForcedOpen(!isOpen && services.length === 0);
    onChange(isOpen ? [] : getDefaultServices(product));
  };
  const handleSelect = (service: Service) => {
    setForcedOpen(true);
    // With multi-select, only the switch removes the last service.
    const isRequired = isMandatory || isMultiSelect;
    onChange(toggleService(service, selected, { allowsMultiple: isMultiSelect, isRequired }));
  };

  const noteByUnit = services[0]?.uom
    ? texts.installationFeeNote
    : texts.cityLimitInstallationLabel;
  const heading = isMandatory ? texts.selectInstallation : texts.doYouWantInstallation;
  const Heading = isMandatory ? VelmoraText : ControlLabel;
  return (
    <View style={styles.box}>
      <View style={styles.heading}>
        <Heading variant="T16" mediumText flex color={palette.black_3}>
          {heading}
        </Heading>
        {!isMandatory && (
          <Toggle label={heading} currentState={isOpen} onPress={toggleInstallation} />
        )}
      </View>
      <VelmoraText variant="T12">
        {type === 'general' ? texts.installationdescriptionLabel : noteByUnit}
      </VelmoraText>
      {isOpen && services.length > 0 && (
        <InstallationOptions
          title={texts.selectInstallation}
          services={services}
          selected={selected}
          currency={currency}
          quantity={quantity}
          isMultiSelect={isMultiSelect}
          labels={{ buttonLabel: texts.installationGuide, freeLabel: texts.freeLabel }}
          selectionHandler={handleSelect}
          videoHandler={setVideoUrl}
        />
      )}
      {props.children}
      {isBusy && <LoadingOverlay />}
      <GuideVideo
        url={videoUrl}
        label={texts.installationGuide}
        onClose={() => setVideoUrl(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 10,
    padding: 10,
    borderWidth: 1,
    borderColor: palette.gray_21,
    borderRadius: 5,
    backgroundColor: palette.gray_20,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
