/*
 * Validates a recipient's email, name and country, as a plain function and as a hook around it.
 * `validateRecipient` separates two results: `isValid` covers the three values whatever was
 * checked, while `errors` holds messages for fields named in `checkedFields`. The hook keeps that
 * set in state, empty at first, and `validate` fills it, so a form can know that it is invalid
 * before it shows a message.
 */
import { type IntlObject, message, useIntl } from '@wisp/intl'
import { useCallback, useMemo, useState } from 'react'
import { isEmail } from './validators'

export type RecipientValues = { email: string; displayName?: string | null; country: string }
type Field = keyof RecipientValues

export type RecipientValidation = {
  errors: { email?: string; displayName?: string }
  isValid: boolean
}

const messages = {
  email: message({
    id: 'money_management_common.send_money_flow.validate_recipient.email_invalid',
    defaultMessage: 'Enter a valid email address',
  }),
  displayName: message({
    id: 'money_management_common.send_money_flow.validate_recipient.display_name_invalid',
    defaultMessage: 'Enter a valid display name',
  }),
}

const DISPLAY_NAME_MAX_LENGTH = 1000
/**
 * Passes an empty text, which is why `isValidRecipientEmail` rejects that case itself.
 */
const passesAsEmail = isEmail()

/** Blanks around the address make it invalid. */
export const isValidRecipientEmail = (text: string): boolean => text.trim() !== '' && passesAsEmail(text)

/**
 * The name is optional: null and '' pass, ' ' fails, and so does a name of 1001 characters.
 */
const isValidDisplayName = (name: string | null | undefined) =>
  !name || (name.trim() !== '' && name.length <= DISPLAY_NAME_MAX_LENGTH)

/** Only the checked fields get an error. */
export function validateRecipient(
  { email, displayName, country }: RecipientValues,
  intl: IntlObject,
  checkedFields: ReadonlySet<Field> | null | undefined,
): RecipientValidation {
  const isEmailValid = isValidRecipientEmail(email)
  const isNameValid = isValidDisplayName(displayName)
  // An empty country makes the recipient invalid without a message.
  return {
    errors: {
      ...(!isEmailValid && checkedFields?.has('email') && { email: intl.formatMessage(messages.email) }),
      ...(!isNameValid &&
        checkedFields?.has('displayName') && { displayName: intl.formatMessage(messages.displayName) }),
    },
    isValid: isEmailValid && country !== '' && isNameValid,
  }
}

/** Errors appear with the first call of `validate` and then follow the values. */
export function useRecipientValidation(values: RecipientValues) {
  const intl = useIntl()
  const [checkedFields, setCheckedFields] = useState<ReadonlySet<Field>>(new Set())
  const { errors, isValid } = useMemo(
    () => validateRecipient(values, intl, checkedFields),
    [values, intl, checkedFields],
  )
  const validate = useCallback(
    (submitted: RecipientValues): RecipientValidation => {
      const fields = new Set<Field>([...checkedFields, 'email', 'country'])
      if (submitted.displayName) fields.add('displayName')
      setCheckedFields(fields)
      // The new set is passed directly, because `checkedFields` holds the old one until the next
      // render.
      return validateRecipient(submitted, intl, fields)
    },
    [checkedFields, intl],
  )
  return useMemo(() => ({ errors, isValid, validate }), [errors, isValid, validate])
}
