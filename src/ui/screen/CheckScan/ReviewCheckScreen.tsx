/*
 * Shows the scanned check for a last look and takes the amount, customer and description before it
 * is deposited. The entered values live in checkScanStore, while useCheckDeposit holds the state
 * of the attempt: submitting, halted, unsettled or refused for its amount. ReviewCheckScreen first
 * makes sure that a flow has begun; ReviewCheck then works out from both sources what may be
 * edited and whether the button is enabled. During a submission, a spinner takes the place of the
 * form.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { RedirectTo } from '@/navigation/RedirectTo'
import { router } from '@/navigation/router'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import AmountInputRegular from '@/ui/money/AmountInputRegular'
import { CustomerField } from '@/ui/money/CustomerField'
import { EarlierPaymentDialog } from '@/ui/money/EarlierPaymentDialog'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { useIntl } from '@wisp/intl'
import { CheckImage } from './CheckImage'
import { type CheckScanErrorCode, reviewMessages as messages } from './checkScanMessages'
import { useCheckDeposit } from './useCheckDeposit'

const flow = '/(signedIn)/(merchant_root)/checkScan'

type ReviewCheckScreenProps = {
  onClose: () => void
  onSuccess: () => void
  /**
   * For failures that end the flow. A halted check or a refused amount does not come here: it is
   * shown on the form, which the user can correct.
   */
  onFailure: (errorCode: CheckScanErrorCode, errorMessage?: string) => void
}

/**
 * The check for a flow id sits in a component of its own, so that the hooks of ReviewCheck, the
 * deposit among them, do not run before a flow has begun.
 */
export function ReviewCheckScreen(props: ReviewCheckScreenProps) {
  const hasStarted = checkScanStore.useFlowId() !== ''
  return hasStarted ? <ReviewCheck {...props} /> : <RedirectTo path={`${flow}/guidance`} />
}

function ReviewCheck({ onClose, onSuccess, onFailure }: ReviewCheckScreenProps) {
  const intl = useIntl()
  const frontImageUri = checkScanStore.useFrontImageUri()
  const backImageUri = checkScanStore.useBackImageUri()
  // An unset amount counts as 0, which isComplete rejects, so a new form cannot be submitted
  // before an amount is entered.
  const amount = checkScanStore.useAmount() ?? 0
  const currency = checkScanStore.useCurrency()
  const description = checkScanStore.useDescription()
  const invoice = checkScanStore.useInvoiceContext()
  const customer = checkScanStore.useSelectedCustomer()
  const deposit = useCheckDeposit({ onClose, onSuccess, onFailure })
  const { isSubmitting, isUnsettled } = deposit

  // Equality is allowed: with 1250 remaining, 1250 passes and 1251 is too much. Without an
  // invoice, no upper bound applies here.
  const exceedsInvoice = invoice !== undefined && amount > invoice.amountRemaining
  const isComplete = Boolean(frontImageUri && backImageUri) && amount > 0 && !exceedsInvoice
  const progress = intl.formatMessage(deposit.isVerifying ? messages.verifying : messages.submitting)
  // The unknown outcome wins over a halted check, since the user must first learn that money may
  // already have moved.
  const banner = isUnsettled ? messages.outcomeUnknown : deposit.isHalted ? messages.checkHalted : undefined
  // An error from the last deposit goes before the invoice limit; there is room for one text below
  // the field.
  const amountError =
    deposit.amountError ?? (exceedsInvoice ? intl.formatMessage(messages.amountExceedsInvoice) : undefined)

  // The form shows again from its top, where a text below the amount may be out of sight.
  const form = useRef<KeyboardAwareScrollViewRef>(null)
  // Waits for isSubmitting to turn false, because the amount field and its error are not rendered
  // while the spinner shows. That is why both values are dependencies.
  useEffect(() => {
    if (deposit.amountError && !isSubmitting) form.current?.scrollToEnd()
  }, [deposit.amountError, isSubmitting])

  const changeAmount = (next: number) => {
    // Leaving the field reports the amount again.
    if (next === amount) return
    // Reached only for a different amount. Without the check above, merely leaving the field would
    // wipe the error before the user had corrected anything.
    deposit.clearAmountError()
    checkScanStore.setAmount(next)
  }

  // While the outcome is unsettled, the button is enabled whatever isComplete says, because
  // submitting again is how the user settles it. Amount, customer and description are locked
  // meanwhile, so the repeated deposit carries the same data. preventRemove keeps the screen in
  // place for as long as a submission runs.
  return (
    <ContentScrollView
      scrollRef={form}
      keyboardStickyFooter
      navigationOptions={{
        title: intl.formatMessage(messages.title),
        onClose,
        preventRemove: isSubmitting,
      }}
      contentContainerStyle={[styles.content, isSubmitting && styles.centred]}
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={isSubmitting ? progress : intl.formatMessage(messages.submit)}
          enabled={!isSubmitting && (isComplete || isUnsettled)}
          onPress={() => void deposit.submitCheckDeposit()}
        />
      }
    >
      {isSubmitting ? (
        <>
          <LumoSpinner size="large" />
          <LumoText accessibilityLiveRegion="polite" typography="body.medium" color="color.text">
            {progress}
          </LumoText>
        </>
      ) : (
        <>
          {banner && <ErrorText>{intl.formatMessage(banner)}</ErrorText>}
          {frontImageUri && (
            <Field label={intl.formatMessage(messages.frontLabel)}>
              <CheckImage uri={frontImageUri} label={intl.formatMessage(messages.frontLabel)} />
            </Field>
          )}
          {backImageUri && (
            <Field label={intl.formatMessage(messages.backLabel)}>
              <CheckImage uri={backImageUri} label={intl.formatMessage(messages.backLabel)} />
            </Field>
          )}
          <Field label={intl.formatMessage(messages.amountLabel)}>
            <AmountInputRegular
              amount={amount}
              currency={currency}
              placeholder="0.00"
              readOnly={isUnsettled}
              onAmountChange={changeAmount}
            />
            {amountError && <ErrorText>{amountError}</ErrorText>}
          </Field>
          {!invoice && (
            <CustomerField
              label={intl.formatMessage(messages.customerLabel)}
              addText={intl.formatMessage(messages.addCustomer)}
              customer={customer}
              disabled={isUnsettled}
              onChoose={() => router.push(`${flow}/chooseCustomer`)}
              onRemove={() => checkScanStore.setSelectedCustomer()}
            />
          )}
          <Field label={intl.formatMessage(messages.descriptionLabel)}>
            <LumoTextInput
              color="color.text"
              accessibilityLabel={intl.formatMessage(messages.descriptionLabel)}
              value={description ?? ''}
              readOnly={isUnsettled}
              onChangeText={checkScanStore.setDescription}
            />
          </Field>
        </>
      )}
      <EarlierPaymentDialog confirmText={intl.formatMessage(messages.submit)} />
    </ContentScrollView>
  )
}

function Field({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.field}>
      <LumoText typography="heading.small" color="color.text">
        {label}
      </LumoText>
      {children}
    </View>
  )
}

/**
 * The alert role lets a screen reader announce the text when it appears; the banner and the amount
 * error both use it.
 */
function ErrorText({ children }: { children: string }) {
  return (
    <LumoText accessibilityRole="alert" typography="body.medium" color="color.text.action.destructive">
      {children}
    </LumoText>
  )
}

const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(3) },
  centred: { alignItems: 'center', justifyContent: 'center', gap: spacing(2) },
  field: { gap: spacing(1) },
})
