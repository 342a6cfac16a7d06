/*
 * Lets the user enter or change the address at which the phone takes payments. One state object
 * holds the country and the text of all fields; the country decides which rows are drawn and which
 * fields must be filled. Saving hands that state to useSaveReaderAddress and reports the outcome
 * through onSave or onError. The save can be started by the form's own button or, when the actions
 * are hidden, by a parent through the ref. Such a parent learns from onValidityChange when the
 * form is ready.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { AppLogger } from '@/observability/AppLogger'
import LumoButton from '@/ui/kit/LumoButton'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import { normalizeCountry } from '../reader/locationRules'
import type { StoredLocation } from '../reader/storedLocation'
import { addressMessages as messages } from './addressMessages'
import { CountryField } from './CountryField'
import {
  type AddressField,
  getAddressRows,
  isCompleteAddress,
  isInBusinessCountry,
  startAddressForm,
} from './readerAddress'
import { useSaveReaderAddress } from './useSaveReaderAddress'

/**
 * The promise resolves after a failed request too; the failure is reported through onError.
 * Calling it does not check validity, so a screen with its own button should follow
 * onValidityChange.
 */
export type TapToPayAddressFormHandle = { save: () => Promise<void> }

type TapToPayAddressFormProps = {
  ref?: Ref<TapToPayAddressFormHandle>
  /** Read once. Null creates a location. */
  existingLocation: StoredLocation | null
  /** The business's country, if known. */
  initialCountry?: string | null
  /**
   * Called after the location has been saved and stored on the phone.
   */
  onSave: (location: StoredLocation) => void
  onError?: (error: unknown) => void
  onCancel?: () => void
  /** For a screen with its own save button, which calls `save` of the ref. */
  hideActions?: boolean
  onValidityChange?: (isValid: boolean) => void
}

export function TapToPayAddressFormInner({
  ref,
  existingLocation,
  initialCountry,
  onSave,
  onError,
  onCancel,
  hideActions = false,
  onValidityChange,
}: TapToPayAddressFormProps) {
  const intl = useIntl()
  const businessCountry = normalizeCountry(initialCountry)
  // The initializer runs on the first render only, so later changes of the props do not overwrite
  // what the user typed. With no existing location, the empty object leads to blank fields.
  const [form, setForm] = useState(() => startAddressForm(existingLocation ?? {}, businessCountry))
  const send = useSaveReaderAddress(existingLocation)
  // A ref and not state, because it changes at once: a second press before the next render already
  // sees it.
  const isSaving = useRef(false)

  // True for any country when the business's country is not known.
  const isUsableCountry = isInBusinessCountry(form, businessCountry)
  const isValid = isUsableCountry && isCompleteAddress(form)
  // Also runs after the first render, so a parent hears the initial validity. A callback that is
  // new on each render is called after each render, so parents should pass a stable one.
  useEffect(() => onValidityChange?.(isValid), [isValid, onValidityChange])

  const save = async () => {
    // A call during a running save resolves at once, without waiting for that save.
    if (isSaving.current) return
    isSaving.current = true
    try {
      const location = await send(form)
      // Nothing comes back when there is no account token, and then onSave is not called.
      if (location) onSave(location)
    } catch (error) {
      AppLogger.warn('Error saving the reader address', error)
      onError?.(error)
    }
    // Reached after a failure as well, so that the user can try again.
    isSaving.current = false
  }
  // Without a dependency list the handle is renewed on every render, so its save sends the current
  // form and not an earlier one.
  useImperativeHandle(ref, () => ({ save }))

  // Keeps the other fields, including those the chosen country does not show. Switching the
  // country back brings their text back, and toAddressInput reads just the fields that belong to
  // the country.
  const setField = (field: AddressField, text: string) =>
    setForm((current) => ({ ...current, fields: { ...current.fields, [field]: text } }))

  return (
    <View style={styles.form}>
      <CountryField
        country={form.country}
        onChange={(country) => setForm((current) => ({ ...current, country }))}
      />
      {!isUsableCountry && (
        <LumoText accessibilityRole="alert" typography="body.small" color="color.text.feedback.critical">
          {intl.formatMessage(messages.otherCountry, {
            country: intl.formatDisplayName(businessCountry ?? '', { type: 'region' }) || businessCountry,
          })}
        </LumoText>
      )}
      {getAddressRows(form.country).map((row) => (
        <View key={row.join()} style={styles.row}>
          {row.map((field) => {
            // Works because addressMessages has a key for every AddressField.
            const label = intl.formatMessage(messages[field])
            return (
              <View key={field} style={styles.field}>
                <LumoText typography="label.medium.emphasized" color="color.text">
                  {label}
                </LumoText>
                <LumoTextInput
                  accessibilityLabel={label}
                  color="color.text"
                  autoCorrect={false}
                  value={form.fields[field]}
                  onChangeText={(text) => setField(field, text)}
                />
              </View>
            )
          })}
        </View>
      ))}
      {!hideActions && (
        <View style={styles.row}>
          <LumoButton
            type="secondary"
            size="large"
            label={intl.formatMessage(messages.cancel)}
            onPress={onCancel}
            style={styles.action}
          />
          <LumoButton
            type="primary"
            size="large"
            label={intl.formatMessage(messages.save)}
            enabled={isValid}
            onPress={() => void save()}
            style={styles.action}
          />
        </View>
      )}
    </View>
  )
}

/**
 * The width at which a field starts before it grows. State and zip code share a row while two such
 * widths and the gap fit.
 */
const fieldWidth = 128

const styles = StyleSheet.create({
  form: { gap: spacing(2) },
  // With large text on a narrow screen, the fields of a row move below each other.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing(2) },
  field: { flexGrow: 1, flexBasis: fieldWidth, gap: spacing(1) },
  action: { flexGrow: 1, flexBasis: fieldWidth },
})
