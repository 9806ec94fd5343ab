import { useState } from 'react';

import { COUPON_CODE_BLOCK, PAGE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { errorToast } from '#/core/report';
import { useConfig, useTexts } from '#/core/settings';

import { Accordion } from './Accordion';
import { CodeField } from './CodeField';
import { CouponAppliedCard } from './CouponAppliedCard';
import { type MessageDuration, removeCouponCode, useApplyCoupon, useCartCoupon } from './coupon';
import { CouponSuccessModal } from './CouponSuccessModal';

const section = {
  label: '',
  placeholder: '',
  button_label: 'APPLY',
  placeHolderIcon: '',
  successPlaceHolderIcon: '',
};
const defaults = { sections: [section], applied: 'Applied', remove: 'REMOVE' };
/** Indexes of the sections that are initially open. This block only has number 0. */
const configDefaults = { activeSectionByRemote: [] as number[] };

/** A separate coupon section, for countries where the offers sheet is turned off. */
export function CouponCodeBlock({ messageDuration }: MessageDuration) {
  const texts = useTexts(SCREEN_NAME_MY_CART, COUPON_CODE_BLOCK, defaults);
  const { activeSectionByRemote } = useConfig(SCREEN_NAME_HOME, PAGE, configDefaults);
  const { label, placeholder, button_label, ...icons } = { ...section, ...texts.sections[0] };
  const coupon = useCartCoupon();
  const [code, setCode] = useState('');
  const { apply, isApplying, isApplied } = useApplyCoupon(code, errorToast, messageDuration);
  const remove = () => {
    setCode('');
    return removeCouponCode();
  };
  return (
    <Accordion title={label} startsOpen={activeSectionByRemote.includes(0)}>
      {coupon ? (
        <CouponAppliedCard
          iconUrl={coupon.error ? icons.placeHolderIcon : icons.successPlaceHolderIcon}
          appliedLabel={texts.applied}
          onRemove={remove}
          removeLabel={texts.remove}
        />
      ) : (
        <CodeField
          icon="coupon"
          iconUrl={icons.placeHolderIcon}
          code={code}
          onChange={setCode}
          placeholder={placeholder}
          buttonLabel={button_label || 'APPLY'}
          onApply={apply}
          isBusy={isApplying}
        />
      )}
      <CouponSuccessModal visible={isApplied} />
    </Accordion>
  );
}
