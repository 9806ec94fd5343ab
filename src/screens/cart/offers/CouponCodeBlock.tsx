import { useState } from 'react';

import { COUPON_CODE_BLOCK, PAGE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { errorToast } from '#/core/report';
import { useSwitches, useTexts } from '#/core/settings';

import { Accordion } from './Accordion';
import { CodeField } from './CodeField';
import { CouponAppliedCard } from './CouponAppliedCard';
import { useApplyCode, useCartCoupon } from './coupon';
import { CouponSuccessModal } from './CouponSuccessModal';

const defaults = {
  sections: [{ label: '', placeholder: '', button_label: 'APPLY' }],
  remove: 'REMOVE',
};
/** The sections that start open, of which a block has one: number 0. */
const switches = { activeSectionByRemote: [] as number[] };

/** The coupon in a block of its own, for shops that show no offers beside it. */
export function CouponCodeBlock() {
  const { sections, remove } = useTexts(SCREEN_NAME_MY_CART, COUPON_CODE_BLOCK, defaults);
  const { activeSectionByRemote } = useSwitches(SCREEN_NAME_HOME, PAGE, switches);
  const { label = '', placeholder = '', button_label } = sections[0] ?? {};
  const hasCoupon = !!useCartCoupon();
  const [code, setCode] = useState('');
  const { apply, isApplying, isApplied } = useApplyCode(code, errorToast);
  return (
    <Accordion title={label} startsOpen={activeSectionByRemote.includes(0)}>
      {hasCoupon ? (
        <CouponAppliedCard removeLabel={remove} />
      ) : (
        <CodeField
          icon="coupon"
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
