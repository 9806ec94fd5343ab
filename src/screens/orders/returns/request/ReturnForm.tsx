import { StyleSheet, View } from 'react-native';

import {
  OriginalPrice,
  LineItem,
  KeyBoardAwareView,
  LoaderModal,
  MainButton,
  palette,
  UpdateProductQty,
  useLanguage,
  VelmoraText,
  VelmoraTextInput,
} from '#/components';
import { formatMoney } from '#/core/format';
import type { OrderLine } from '#/core/records/orders';

import { AlertBoxMain } from '../../claims/AlertBoxMain';
import { SheetSelectionButton } from '../../claims/SheetSelectionButton';
import { useReturnOptions } from '../options';
import { getReturnResolutions, getReturnableQty } from './rules';
import { ReturnPhotos } from './ReturnPhotos';
import { useReturnRequestTexts, useResolutionNote } from './texts';
import { type ReturnFormProps, useReturnRequest } from './useReturnRequest';

export function ReturnForm(props: ReturnFormProps) {
  const { product, order } = props;
  const texts = useReturnRequestTexts();
  const options = useReturnOptions();
  const { values, change, field, isBusy, submit, hasPickupTime } = useReturnRequest(props);
  const getSelectionProps = (name: Parameters<typeof field>[0]) => {
    const { ref, errorMessage } = field(name);
    return { ref, errorMessage };
  };
  const note = useResolutionNote(values.resolution?.value);
  return (
    <>
      <KeyBoardAwareView>
        <View style={styles.form}>
          <Product
            product={product}
            currency={order.currency}
            qty={values.qty}
            onChange={(qty) => change({ qty })}
          />
          <SheetSelectionButton
            label={texts.t_reasonForReturn}
            placeHolder={texts.t_selectReason}
            title={texts.reason}
            selectionOptions={options.reasons}
            selectedOption={values.reason}
            setSelectedOption={(reason) => change({ reason })}
            {...getSelectionProps('reason')}
          />
          <SheetSelectionButton
            label={texts.itemCondition}
            placeHolder={texts.t_selectItemCondition}
            title={texts.itemCondition}
            selectionOptions={options.conditions}
            selectedOption={values.itemCondition}
            setSelectedOption={(itemCondition) => change({ itemCondition })}
            {...getSelectionProps('itemCondition')}
          />
          {hasPickupTime && (
            <SheetSelectionButton
              label={texts.t_pickupTimeSlot}
              placeHolder={texts.t_selectTimeSlot}
              title={texts.timeSlotTitle}
              selectionOptions={options.times}
              selectedOption={values.timeSlot}
              setSelectedOption={(timeSlot) => change({ timeSlot })}
              {...getSelectionProps('timeSlot')}
            />
          )}
          <SheetSelectionButton
            label={texts.t_transactionResolutionMode}
            placeHolder={texts.t_selectResolutionMode}
            title={texts.resolutionModeLabel}
            selectionOptions={getReturnResolutions(product, order, options.resolutions)}
            selectedOption={values.resolution}
            setSelectedOption={(resolution) => change({ resolution })}
            {...getSelectionProps('resolution')}
          />
          {note ? <AlertBoxMain type="info_1" description={note} /> : null}
          <ReturnPhotos
            photos={values.photos}
            onChange={(photos) => change({ photos })}
            errorMessage={field('photos').errorMessage}
          />
          <VelmoraTextInput
            {...field('comment')}
            multiline
            maxLength={250}
            placeholder={texts.comments}
            inputStyle={styles.comment}
          />
          <VelmoraText variant="T11">{texts.t_maxChar}</VelmoraText>
          <MainButton label={texts.submitLabel} onPress={submit} />
        </View>
      </KeyBoardAwareView>
      <LoaderModal visible={isBusy} showLoader />
    </>
  );
}

const itemCodeLabel = { en: 'Item Code', ar: 'رمز المنتج' };

interface ProductProps {
  product: OrderLine;
  currency?: string;
  qty: number;
  onChange: (qty: number) => void;
}

/** The item and the quantity to return. */
function Product({ product, currency, qty, onChange }: ProductProps) {
  const language = useLanguage();
  const { image, name, sku, specialPrice } = product;
  const originalPrice = Math.max(Number(product.price) || 0, Number(product.discount) || 0);
  return (
    <View style={styles.product}>
      <LineItem
        image={image}
        size={99}
        name={name}
        details={[sku && `${itemCodeLabel[language]}: ${sku}`]}
        price={Number(specialPrice) > 0 ? formatMoney(currency, specialPrice) : undefined}
      >
        {originalPrice > Number(specialPrice) && (
          <OriginalPrice variant="T12" color={palette.grey_7}>
            {formatMoney(currency, originalPrice)}
          </OriginalPrice>
        )}
        <UpdateProductQty
          counter={qty}
          product={name}
          onPlusPress={() => onChange(Math.min(qty + 1, getReturnableQty(product)))}
          onMinusPress={() => onChange(Math.max(qty - 1, 1))}
        />
      </LineItem>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  product: { padding: 12, borderWidth: 1, borderRadius: 4, borderColor: palette.grey_12 },
  comment: { height: 130, paddingVertical: 10 },
});
