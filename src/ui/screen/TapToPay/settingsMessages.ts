/*
 * Holds the translatable texts for the Tap to Pay settings: connection status, reasons why it is
 * unavailable, and viewing, editing and clearing the address. Each entry pairs a fixed id with an
 * English default, and screens refer to it by its key in this object.
 */
import { message } from '@wisp/intl'

/**
 * Keys and ids are independent: `connected`, for example, has an id ending in
 * connectionStatusDescriptionGeneric. Renaming a key affects only the code that uses it, while
 * changing an id breaks the link to translations stored under the old one. `locationTitle` and
 * `address` share the default "Address" but have separate ids, so a language can word the heading
 * and the label differently. Keep them apart even though the English is equal.
 */
export const settingsMessages = {
  connectionStatusTitle: message({
    id: 'tillbook_app.settings.tapToPay.connectionStatusTitle',
    defaultMessage: 'Connection Status',
  }),
  connected: message({
    id: 'tillbook_app.settings.tapToPay.connectionStatusDescriptionGeneric',
    defaultMessage: 'You have successfully connected Tap to Pay to this device.',
  }),
  disabledLocationPermission: message({
    id: 'tillbook_app.settings.tapToPay.disabledLocationPermission',
    defaultMessage:
      'Location services are required to use Tap to Pay. Please enable location services in system settings.',
  }),
  disabledMerchantCountry: message({
    id: 'tillbook_app.settings.tapToPay.disabledMerchantCountry',
    defaultMessage: 'Tap to Pay is not available in your country.',
  }),
  enable: message({
    id: 'tillbook_app.settings.tapToPay.enableButtonLabel',
    defaultMessage: 'Enable Tap to Pay',
  }),
  locationTitle: message({ id: 'tillbook_app.settings.tapToPay.locationTitle', defaultMessage: 'Address' }),
  locationDescription: message({
    id: 'tillbook_app.settings.tapToPay.locationDescription',
    defaultMessage: 'Manage the address associated with your Tap to Pay connection.',
  }),
  noLocationAvailable: message({
    id: 'tillbook_app.settings.tapToPay.noLocationAvailable',
    defaultMessage: 'Add a location to enable Tap to Pay.',
  }),
  address: message({ id: 'tillbook_app.settings.tapToPay.addressLabel', defaultMessage: 'Address' }),
  edit: message({ id: 'tillbook_app.settings.tapToPay.editButtonLabel', defaultMessage: 'Edit' }),
  createLocation: message({
    id: 'tillbook_app.settings.tapToPay.createLocationButtonLabel',
    defaultMessage: 'Create location',
  }),
  saved: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.saveSuccessMessage',
    defaultMessage: 'Location saved successfully',
  }),
  saveFailed: message({
    id: 'tillbook_app.settings.tapToPay.editLocation.saveErrorMessage',
    defaultMessage: 'Failed to save location. Try again or contact support if the problem persists.',
  }),
  clear: message({ id: 'tillbook_app.settings.tapToPay.clearLocation.button', defaultMessage: 'Clear' }),
  clearTitle: message({
    id: 'tillbook_app.settings.tapToPay.clearLocation.title',
    defaultMessage: 'Clear this address?',
  }),
  clearMessage: message({
    id: 'tillbook_app.settings.tapToPay.clearLocation.message',
    defaultMessage: "The next time you connect, the app will look for this device's address again.",
  }),
}
