/*
 * Holds the text of the three customer inputs in one state object and hands that object to
 * `onSave` when Save is pressed. `CreateCustomer` and `EditCustomer` both render this form and
 * differ in the title, the starting values and what `onSave` does. While a save is running,
 * `isSaving` makes the inputs read-only, shows the button as loading and asks the navigation to
 * prevent removal. The form does not close itself after a save; that is left to the owner of
 * `onSave`.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { AppLogger } from '@/observability/AppLogger'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoButton from '@/ui/kit/LumoButton'
import LumoTextInput, { type LumoTextInputProps } from '@/ui/kit/LumoTextInput'
import { useBusy } from '@/utils/useBusy'
import { useIntl } from '@wisp/intl'
import { customerFormMessages as messages } from './customerFormMessages'
import { isValidEmail } from './isValidEmail'

export type CustomerFields = { name: string; email: string; description: string }

type CustomerFormProps = {
  title: string
  /** The name field is focused when this turns true. */
  isTransitionComplete: boolean
  /** Read once. */
  initial?: CustomerFields
  /** Resolves with whether it succeeded. It shows its own error. */
  onSave: (fields: CustomerFields) => Promise<boolean>
}

const emptyFields: CustomerFields = { name: '', email: '', description: '' }
// Not a message: it is the same in every language.
const accountEmailPlaceholder = 'jane@example.com'

export function CustomerForm({
  title,
  isTransitionComplete,
  initial = emptyFields,
  onSave,
}: CustomerFormProps) {
  const intl = useIntl()
  // Later values of `initial` are ignored by `useState`, which is why `EditCustomer` mounts the
  // form only once the customer has loaded.
  const [fields, setFields] = useState(initial)
  // Set on the first blur and never reset: no error shows while the address is first typed, but
  // from then on it follows every keystroke.
  const [isEmailTouched, setIsEmailTouched] = useState(false)
  const { isBusy: isSaving, run } = useBusy()
  const close = useRouterSafeDismiss()
  const nameInput = useRef<TextInput>(null)
  // Also runs after mounting, so a form that appears once the transition is over still gets its
  // focus.
  useEffect(() => {
    if (isTransitionComplete) nameInput.current?.focus()
  }, [isTransitionComplete])
  const isEmailInvalid = fields.email !== '' && !isValidEmail(fields.email)

  // A rejected save is logged and becomes `false` here, so the button can drop the promise without
  // an unhandled rejection.
  const save = () =>
    run(() =>
      onSave(fields).catch((error: unknown) => {
        AppLogger.error('[CustomerForm] Failed to save', error)
        return false
      }),
    )
  // The updater works from the current state, so changes to two fields before the next render do
  // not overwrite each other.
  const bind = (field: keyof CustomerFields) => ({
    value: fields[field],
    onChangeText: (text: string) => setFields((current) => ({ ...current, [field]: text })),
    readOnly: isSaving,
  })

  return (
    <ContentScrollView
      keyboardStickyFooter
      navigationOptions={{ title, onClose: close, preventRemove: isSaving }}
      contentContainerStyle={styles.fields}
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.save)}
          enabled={fields.name !== '' && !isEmailInvalid}
          isLoading={isSaving}
          onPress={() => void save()}
        />
      }
    >
      <Field
        {...bind('name')}
        ref={nameInput}
        label={intl.formatMessage(messages.name)}
        placeholder={intl.formatMessage(messages.namePlaceholder)}
        autoCapitalize="words"
      />
      <Field
        {...bind('email')}
        isOptional
        label={intl.formatMessage(messages.accountEmail)}
        placeholder={accountEmailPlaceholder}
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
        onBlur={() => setIsEmailTouched(true)}
        error={isEmailTouched && isEmailInvalid ? intl.formatMessage(messages.invalidEmail) : undefined}
      />
      <Field
        {...bind('description')}
        isOptional
        label={intl.formatMessage(messages.description)}
        multiline
        textAlignVertical="top"
      />
    </ContentScrollView>
  )
}

type FieldProps = Omit<LumoTextInputProps, 'color'> & { label: string; isOptional?: boolean; error?: string }

/**
 * `label` is both the visible text and the accessibility label, which is how tests find the input.
 */
function Field({ label, isOptional = false, error, ...input }: FieldProps) {
  const intl = useIntl()
  return (
    <View style={styles.field}>
      <View style={styles.label}>
        <LumoText typography="label.medium.emphasized" color="color.text">
          {label}
        </LumoText>
        {isOptional && <LumoBadge type="neutral" label={intl.formatMessage(messages.optional)} />}
      </View>
      <LumoTextInput {...input} accessibilityLabel={label} color="color.text" />
      {error ? (
        <LumoText accessibilityRole="alert" typography="body.small" color="color.text.feedback.critical">
          {error}
        </LumoText>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  fields: { padding: spacing(2), gap: spacing(3) },
  field: { gap: spacing(1) },
  label: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing(1) },
})
