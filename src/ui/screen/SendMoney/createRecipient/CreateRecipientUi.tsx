/*
 * Renders the form for a new recipient: email, country and method, with the error banner and the
 * button in a sticky footer. The headless result brings the country, the networks and the state of
 * the request; the form itself keeps the typed email, the picked method and whether a method was
 * asked for. Submitting checks the email first and the method second, then hands both to
 * `onSubmit` with the country. The outcome comes back through the result's `loading` and `error`.
 */
import { useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import {
  type CreateRecipientResult,
  useGetMaybeTranslatedUserError,
  useRecipientValidation,
} from '@/money-management'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'
import LumoTextInput, { type LumoTextInputProps } from '@/ui/kit/LumoTextInput'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import { ApolloError } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { getMobileSupportedRecipientNetworks } from '../method/getMobileSupportedRecipientNetworks'
import { CountryField } from './CountryField'
import { createRecipientMessages as messages } from './createRecipientMessages'
import { type Method, MethodField } from './MethodField'

type Props = CreateRecipientResult & {
  merchantCountry?: string | null
  initialEmail: string
  onClose: () => void
}

/**
 * The key mounts a new form when `initialEmail` changes, because `useState` reads its initial
 * value only once. What was typed and picked before is dropped with the old form.
 */
export const CreateRecipientUi = (props: Props) => <CreateRecipientForm key={props.initialEmail} {...props} />

function CreateRecipientForm({ initialEmail, merchantCountry = null, onClose, ...result }: Props) {
  const { formatMessage } = useIntl()
  const { country, loading, isLocked, isOutcomeUnknown, error, onSubmit } = result
  const [text, setText] = useState(initialEmail)
  const [chosenMethod, setChosenMethod] = useState<Method>()
  // Stays false until the first submit, so an untouched form does not complain about a missing
  // method. Nothing resets it, so the notice returns if a change of country drops the method.
  const [isMethodChecked, setIsMethodChecked] = useState(false)
  const emailInput = useRef<TextInput>(null)
  const scrollView = useRef<KeyboardAwareScrollViewRef>(null)
  useFocusOnTransitionEnd(emailInput)
  // Only an `ApolloError` is looked up for a message of its own; any other error shows the general
  // text in the banner.
  const refusal = useGetMaybeTranslatedUserError(error instanceof ApolloError ? error : undefined, {
    country,
  })

  // A keyboard's suggestion ends with a blank.
  const email = text.trim()
  const { errors, validate } = useRecipientValidation({ email, country })
  // Narrows the result's networks to those this app supports. The list may be empty, in which case
  // no method is reported as missing.
  const methods = getMobileSupportedRecipientNetworks(result.networks)
  // Another country may not offer what was chosen.
  const method = methods.find((offered) => offered === chosenMethod)

  const submit = () => {
    // Set before the email check, so that one press shows both a wrong email and a missing method.
    setIsMethodChecked(true)
    const { isValid } = validate({ email, country })
    // The email goes first: with a wrong one the field gets the focus, and nothing is sent or
    // scrolled.
    if (!isValid) return emailInput.current?.focus()
    // Uses `method`, not `chosenMethod`: if a method was picked and the new country does not offer
    // it, `method` is undefined and the form scrolls down instead of sending the old pick.
    if (method) void onSubmit({ email, country, network: method })
    // With large text the request for a method is out of sight, and not laid out yet.
    else requestAnimationFrame(() => scrollView.current?.scrollToEnd())
  }

  // When the outcome is unknown, the button works even though the form is locked, and reads as a
  // retry. The fields follow `isLocked` alone, so under a lock the retry sends the same values.
  // `preventRemove` holds the screen while the request runs, and an empty refusal message falls
  // back to the general error.
  return (
    <ContentScrollView
      scrollRef={scrollView}
      keyboardStickyFooter
      navigationOptions={{ title: formatMessage(messages.title), onClose, preventRemove: loading }}
      contentContainerStyle={styles.content}
      footer={
        <>
          {Boolean(error) && (
            <ErrorBanner
              type={isOutcomeUnknown ? 'attention' : 'critical'}
              message={
                isOutcomeUnknown
                  ? formatMessage(messages.unknownOutcome)
                  : refusal?.message || formatMessage(messages.error)
              }
            />
          )}
          <LumoButton
            type="primary"
            size="large"
            label={formatMessage(isOutcomeUnknown ? tryAgain : messages.submit)}
            enabled={!isLocked || isOutcomeUnknown}
            isLoading={loading}
            onPress={submit}
          />
        </>
      }
    >
      <EmailField
        ref={emailInput}
        value={text}
        onChangeText={setText}
        readOnly={isLocked}
        error={errors.email}
      />
      <CountryField {...result} disabled={isLocked} />
      <MethodField
        {...result}
        merchantCountry={merchantCountry}
        methods={methods}
        selected={method}
        onSelect={setChosenMethod}
        isMissing={isMethodChecked && !method && methods.length > 0}
        disabled={isLocked}
      />
    </ContentScrollView>
  )
}

/**
 * The `ref` arrives among the props and is spread onto the text input, which lets the form focus
 * it. Props written after the spread win over the caller's, and `color` is left out of the type
 * because it is set here.
 */
function EmailField({ error, ...input }: Omit<LumoTextInputProps, 'color'> & { error: string | undefined }) {
  const label = useIntl().formatMessage(messages.email)
  return (
    <View style={styles.field}>
      <LumoText typography="heading.small" color="color.text">
        {label}
      </LumoText>
      <LumoTextInput
        {...input}
        accessibilityLabel={label}
        color="color.text"
        inputMode="email"
        autoComplete="off"
        autoCapitalize="none"
        autoCorrect={false}
      />
      {error && (
        <LumoText accessibilityRole="alert" typography="label.small" color="color.text.feedback.critical">
          {error}
        </LumoText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(3) },
  field: { gap: spacing(1.5) },
})
