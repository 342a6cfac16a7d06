/*
 * Supplies the texts of the address form. The form looks up a field's label by the name of the
 * field, and reads the other messages, such as those of its buttons, directly.
 */
import { message } from '@wisp/intl'

/**
 * The keys from line1 to buildingNameKanji match AddressField, so a field added or renamed there
 * needs the same change here. Zip code and postal code are separate entries because Japanese
 * addresses use the field postalCode and the others use zipCode. The form fills the country
 * placeholder of otherCountry with the localized name of the business's country, or with its code
 * when there is no name.
 */
export const addressMessages = {
  country: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.countryLabel',
    defaultMessage: 'Country',
  }),
  line1: message({ id: 'tillbook_app.settings.tapToPay.editLocation.streetLabel', defaultMessage: 'Street' }),
  line2: message({ id: 'tillbook_app.settings.tapToPay.editLocation.floorLabel', defaultMessage: 'Floor' }),
  city: message({ id: 'tillbook_app.settings.tapToPay.editLocation.cityLabel', defaultMessage: 'City' }),
  state: message({ id: 'tillbook_app.settings.tapToPay.editLocation.stateLabel', defaultMessage: 'State' }),
  zipCode: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.zipCodeLabel',
    defaultMessage: 'Zip code',
  }),
  neighborhood: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.neighborhoodLabel',
    defaultMessage: 'Neighborhood',
  }),
  postalCode: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.postalCodeLabel',
    defaultMessage: 'Postal code',
  }),
  blockNumber: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.blockNumberLabel',
    defaultMessage: 'Block number',
  }),
  buildingNameKanji: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.buildingNameKanjiLabel',
    defaultMessage: 'Building name (Kanji)',
  }),
  save: message({ id: 'tillbook_app.settings.tapToPay.editLocation.saveButton', defaultMessage: 'Save' }),
  cancel: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.cancelButton',
    defaultMessage: 'Cancel',
  }),
  otherCountry: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.otherCountry',
    defaultMessage: 'Your business is in {country}. Tap to Pay works only there.',
  }),
}
