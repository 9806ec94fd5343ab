import { useState } from 'react';
import { Keyboard } from 'react-native';

import { Loader, Screen, Seperator, useLanguage, VelmoraHeader } from '#/components';
import { getDefaultAddress } from '#/core/address';
import { goBack, createScreenCheck, useParams } from '#/core/routes';
import { type RootState, useAppSelector } from '#/core/store';

import { AddressInputForm } from '../form/AddressInputForm';
import {
  type AddressFormValues,
  getSavedLocationFields,
  getLocationFields,
  getEnteredFields,
  getAddressFormValues,
} from '../form/addressFields';
import { goToCheckout } from '../goToCheckout';
import { useGuestEmail } from '../guestEmail';
import { MapModal } from '../map/MapModal';
import { getCoordinates } from '../map/place';
import { useMapModalTexts, useMapTexts } from '../map/texts';
import { useCountryCentre } from '../map/useCountryCentre';
import { createAddress, saveGuestAddress, updateAddress } from './save';

const editTitle = { en: 'Edit shipping address', ar: 'تعديل عنوان التوصيل' };

/** Adds or edits an address: first the location on the map, then the form. */
export function AddressInputScreen() {
  const params = useParams<'AddressInput'>();
  const guestAddress = useAppSelector(selectGuestAddress);
  const initialAddress = (params.isEditAddress && params.item) || guestAddress;
  const country = useAppSelector((state) => state.auth.country);
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const centre = useCountryCentre();
  const texts = useMapTexts();
  const language = useLanguage();
  const { buttonLabel } = useMapModalTexts();
  const email = useGuestEmail();
  const [place, setPlace] = useState(
    initialAddress && getSavedLocationFields(initialAddress, country),
  );
  const [isMapOpen, setMapOpen] = useState(!place);

  const { editAddressID, comeFromSettings, comeFromHome } = params;
  // A guest’s address may only have a location yet.
  const isComplete = params.isEditAddress && !!params.item?.firstName;
  const isForCheckout = !isSignedIn || !(editAddressID || comeFromSettings || comeFromHome);

  function save(values: AddressFormValues) {
    const address = { ...place, ...getEnteredFields(values) };
    if (!isSignedIn) return saveGuestAddress(address, values.email);
    if (editAddressID) return updateAddress(editAddressID, address);
    return createAddress(address, isForCheckout);
  }

  async function saveAndLeave(values: AddressFormValues) {
    const isStillOpen = createScreenCheck();
    if (!(await save(values)) || !isStillOpen()) return;
    if (isForCheckout) goToCheckout();
    else goBack();
  }

  return (
    <Screen
      header={
        <>
          <VelmoraHeader
            type="profile_header"
            showBackButton
            header={isComplete ? editTitle[language] : texts.adddNew}
          />
          <Seperator />
        </>
      }
    >
      {email === undefined ? (
        <Loader />
      ) : (
        <AddressInputForm
          initial={getAddressFormValues(email, initialAddress)}
          place={place}
          onShowMap={() => {
            Keyboard.dismiss();
            setMapOpen(true);
          }}
          onSave={saveAndLeave}
        />
      )}
      <MapModal
        visible={isMapOpen}
        start={(place && getCoordinates(place)) ?? centre}
        buttonLabel={buttonLabel}
        isGrey
        leavesScreenOnBack={!place}
        onConfirm={(location) => {
          setPlace(getLocationFields(location, country));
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

/** Prefills the first address of a new account with the one entered as a guest. */
const selectGuestAddress = ({ auth, general }: RootState) =>
  auth.authToken && !getDefaultAddress(auth.userProfile) ? general.currentGuestAddress : undefined;
