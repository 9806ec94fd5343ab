import { StyleSheet, View } from 'react-native';

import {
  Field,
  LoaderModal,
  MainButton,
  NameFields,
  palette,
  inputPresets,
  VelmoraBottomSheet,
  VelmoraText,
  VelmoraTextInput,
} from '#/components';
import type { SheetProps } from '#/core/sheets';
import { useCloseSheet } from '#/platform/sheet';
import { useStores } from '#/screens/checkout/pickup/useStores';

import { StoreSelect } from './StoreSelect';
import { useEnquiryTexts } from './texts';
import { type Enquiry, useEnquiryForm } from './useEnquiryForm';

/** Sends an enquiry to a store, such as about a product category or measurements. */
export function EnquireyForm({ onClose, ...enquiry }: SheetProps<'enquiry'>) {
  const { header } = useEnquiryTexts();
  return (
    <VelmoraBottomSheet
      visible
      header={header}
      headerInCenter
      heigtPercentage={0.8}
      onCloseHandler={onClose}
    >
      <Form {...enquiry} />
    </VelmoraBottomSheet>
  );
}

function Form(enquiry: Enquiry) {
  const texts = useEnquiryTexts();
  const stores = useStores('isDisplayInForm');
  const { field, values, change, isBusy, submit } = useEnquiryForm(enquiry, useCloseSheet());
  return (
    <View style={styles.form}>
      <VelmoraText variant="T13" center>
        {texts.subHeader}
      </VelmoraText>
      <NameFields field={field} firstName={texts.phFirstName} lastName={texts.phLastName} />
      <Field {...field('email')} {...inputPresets.email} placeholder={texts.phEmail} />
      <Field {...field('mobile')} {...inputPresets.mobile} placeholder={texts.phMobile} />
      <VelmoraTextInput
        {...field('comments')}
        placeholder={texts.phComments}
        multiline
        inputStyle={styles.comments}
      />
      <StoreSelect
        {...stores}
        selected={values.store}
        errorMessage={field('store').errorMessage}
        onSelect={(store) => change({ store })}
      />
      <MainButton label={texts.Submit} disabled={isBusy} onPress={submit} />
      <LoaderModal visible={stores.isLoading || isBusy} showLoader />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingBottom: 16 },
  comments: {
    height: 100,
    paddingVertical: 10,
    borderColor: palette.grey_9,
  },
});
