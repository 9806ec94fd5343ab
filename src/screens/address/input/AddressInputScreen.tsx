import { useState } from 'react';

import { Loader, Screen, Seperator, VelmoraHeader } from '#/components';
import { getDefaultAddress } from '#/core/address';
import { goBack, createScreenCheck, useParams } from '#/core/routes';
import { type RootState, useAppSelector } from '#/core/store';

import { AddressInputForm } from '../form/AddressInputForm';
import {
  type AddressFormValues,
  savedLocationFields,
  getLocationFields,
  enteredFields,
  addressFormValues,
} from '../form/addressFields';
import { goToCheckout } from '../goToCheckout';
import { useGuestEmail } from '../guestEmail';
import { MapModal } from '../map/MapModal';
import { getCoordinates } from '../map/place';
import { useMapModalTexts, useMapTexts } from '../map/texts';
import { useCountryCentre } from '../map/useCountryCentre';
import { createAddress, saveGuestAddress, updateAddress } from './save';

/** A new address, or a saved one that is changed: first the place on the map, then who lives there. */
export function AddressInputScreen() {
  const params = useParams<'AddressInput'>();
  const begun = useAppSelector(addressOfGuest);
  const known = (params.isEditAddress && params.item) || begun;
  const country = useAppSelector((state) => state.auth.country);
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const centre = useCountryCentre();
  const texts = useMapTexts();
  const { buttonLabel } = useMapModalTexts();
  const email = useGuestEmail();
  const [place, setPlace] = useState(known && savedLocationFields(known, country));
  const [isMapOpen, setMapOpen] = useState(!place);

  const { editAddressID, comeFromSettings, comeFromHome } = params;
  const isForCheckout = !isSignedIn || !(editAddressID || comeFromSettings || comeFromHome);

  function save(values: AddressFormValues) {
    const address = { ...place, ...enteredFields(values) };
    if (!isSignedIn) return saveGuestAddress(address, values.email, known);
    if (editAddressID) return updateAddress(editAddressID, address, known);
    return createAddress(address, isForCheckout);
  }

  async function saveAndGoOn(values: AddressFormValues) {
    const isStillHere = createScreenCheck();
    if (!(await save(values)) || !isStillHere()) return;
    if (isForCheckout) goToCheckout();
    else goBack();
  }

  return (
    <Screen
      header={
        <>
          <VelmoraHeader type="profile_header" showBackButton header={texts.adddNew} />
          <Seperator />
        </>
      }
    >
      {email === undefined ? (
        <Loader />
      ) : (
        <AddressInputForm
          initial={addressFormValues(email, known)}
          place={place}
          onShowMap={() => setMapOpen(true)}
          onSave={saveAndGoOn}
        />
      )}
      <MapModal
        visible={isMapOpen}
        start={(place && getCoordinates(place)) ?? centre}
        buttonLabel={buttonLabel}
        isGrey
        leavesScreenOnBack={!place}
        onConfirm={(chosen) => {
          setPlace(getLocationFields(chosen, country));
          setMapOpen(false);
        }}
        onClose={() => {
          setMapOpen(false);
          if (!place) goBack();
        }}
      />
    </Screen>
  );
}

/** Who signs in to an account without any address may have told one as a guest. */
const addressOfGuest = ({ auth, general }: RootState) =>
  auth.authToken && !getDefaultAddress(auth.userProfile) ? general.currentGuestAddress : undefined;
