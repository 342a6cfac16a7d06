/*
 * Takes the user through removing a currency from a financial account, or closing that account. A
 * headless flow owns the steps and passes the current one to a render function; the components
 * here turn it into a title, a text and buttons, whose presses go back through the step's own
 * callbacks. Before there is a step, the flow's fallback shows the same sheet with a spinner. The
 * wording starts from the menu's choice and follows the step once that says whether the account
 * closes. Reaching an end or a failure tells the parent to reload, while leaving the page of a
 * closed account waits until the sheet is dismissed.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { DeleteFinancialAccountCurrencyFlowHeadless, resolveFinancialAccountLabel } from '@/money-management'
import type { DeleteCurrencyStep } from '@/money-management/accounts/lifecycle/DeleteFinancialAccountCurrencyFlowHeadless'
import type { FinancialAccountDetails as Account } from '@/money-management/accounts/toFinancialAccountDetails'
import { router } from '@/navigation/router'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { LookButton, LookText } from '@/ui/sections/look'
import { sectionMessages } from '@/ui/sections/sectionMessages'
import { type IntlObject, useIntl } from '@wisp/intl'
import { Block, Sheet, type SheetControl } from '../parts/Sheet'
import { accountMessages } from './accountMessages'
import { deletionMessages as messages } from './deletionMessages'

/** What the user chose in the menu. The flow reads the account anew, and may find that it takes another step. */
export type Deletion = { account: Account; currency: string; isClosing: boolean }

type Props = {
  control: SheetControl
  token: CapabilityToken
  deletion: Deletion
  /** Also called after a failure: the account may have changed without an answer. */
  onSettled: () => unknown
}

/** Removes a currency from an account, or closes the account if it holds no other. */
export function DeleteCurrencySheet({ token, ...props }: Props) {
  // The token is split off because the flow alone needs it; the remaining props go unchanged to
  // both the fallback and the step view, so title and dismissal work alike in the two.
  const { account, currency } = props.deletion
  return (
    <DeleteFinancialAccountCurrencyFlowHeadless
      token={token}
      financialAccountId={account.id}
      currency={currency}
      primaryCurrency={useDefaultCurrency()}
      onClose={props.control.close}
      fallback={<StepSheet {...props} />}
    >
      {(step) => <StepSheet {...props} step={step} />}
    </DeleteFinancialAccountCurrencyFlowHeadless>
  )
}

/** Without a step the account is loading. */
function StepSheet({
  control,
  deletion,
  onSettled,
  step,
}: Omit<Props, 'token'> & { step?: DeleteCurrencyStep }) {
  const intl = useIntl()
  const type = step?.type
  // The step outranks the menu. If the menu offered a removal from an account with USD and EUR,
  // and USD has gone since, the step says true and the title turns into the closing one. Loading,
  // or a step without this field, falls back to the menu's value.
  const isClosing =
    step && 'isClosingFinancialAccount' in step ? step.isClosingFinancialAccount : deletion.isClosing

  // An effect event calls the latest onSettled without making it a dependency; otherwise a new
  // function from a parent's render would run the effect again and reload once more.
  const settle = useEffectEvent(onSettled)
  useEffect(() => {
    // Runs when the step's type changes, so rendering again within the same step does not repeat
    // the reload. A success that follows a failure reports a second time.
    if (type === 'success' || type === 'error' || type === 'unavailable') settle()
  }, [type])

  // The control's own handler runs first, then the navigation. Going back to the balances waits
  // for the dismissal so that the success text can be read, and a mere removal stays on the
  // account's page.
  function onDismiss() {
    control.onDismiss()
    if (type === 'success' && isClosing) router.dismissTo('/balances')
  }
  return (
    <Sheet
      control={{ ...control, onDismiss }}
      title={intl.formatMessage(isClosing ? accountMessages.closeAccount : accountMessages.removeCurrency)}
      isLocked={step && 'isSubmitting' in step && step.isSubmitting}
    >
      {step ? <Step step={step} deletion={deletion} /> : <LumoSpinner size="small" style={styles.spinner} />}
    </Sheet>
  )
}

/**
 * Picks the buttons by what the step can do: one with onConfirm gets confirm and back, an error
 * gets retry and close, and the rest get a single button that closes. Testing for onConfirm also
 * narrows the type, which gives access to isSubmitting and onBack.
 */
function Step({ step, deletion }: { step: DeleteCurrencyStep; deletion: Deletion }) {
  const intl = useIntl()
  const getErrorMessage = useGetErrorMessage()
  // Relies on describe giving the title first and the text second; its return type promises
  // neither the order nor the count.
  const [title, text] = describe(step, deletion, intl)
  const cancel = intl.formatMessage(messages.cancel)
  return (
    <>
      <Block>
        <LookText kind="heading" role={step.type === 'error' ? 'alert' : 'heading'}>
          {title}
        </LookText>
        {step.type === 'error' && <LookText kind="label">{getErrorMessage(step.error)}</LookText>}
        <LookText kind="label">{text}</LookText>
      </Block>
      <Block>
        {'onConfirm' in step ? (
          <>
            <LookButton
              label={
                step.isClosingFinancialAccount
                  ? intl.formatMessage(accountMessages.closeAccount)
                  : intl.formatMessage(messages.remove, { currency: deletion.currency.toUpperCase() })
              }
              isLoading={step.isSubmitting}
              onPress={() => void step.onConfirm()}
            />
            <LookButton type="secondary" label={cancel} enabled={!step.isSubmitting} onPress={step.onBack} />
          </>
        ) : step.type === 'error' ? (
          <>
            <LookButton label={intl.formatMessage(sectionMessages.tryAgain)} onPress={step.onRetry} />
            <LookButton type="secondary" label={cancel} onPress={step.onClose} />
          </>
        ) : (
          <LookButton label={intl.formatMessage(messages.done)} onPress={step.onClose} />
        )}
      </Block>
    </>
  )
}

/** A step's title and text. */
function describe(step: DeleteCurrencyStep, { account, currency }: Deletion, intl: IntlObject): string[] {
  // One set of values serves all the messages, which pick the placeholders they use. The amount is
  // in minor units: 250 in eur reads €2.50. Other steps carry no balance, hence the empty string.
  const values = {
    currency: currency.toUpperCase(),
    account: resolveFinancialAccountLabel({ ...account, accountType: account.type, intl }),
    amount: step.type === 'transfer_required' ? intl.formatCurrency(step.availableBalance, { currency }) : '',
  }
  return chooseMessages(step).map((one) => intl.formatMessage(one, values))
}

/**
 * Gives a pair of title and text for a step. A step type without a case here would yield
 * undefined, on which the map in describe fails.
 */
function chooseMessages(step: DeleteCurrencyStep) {
  switch (step.type) {
    case 'remove_currency_confirmation':
      return [messages.removeTitle, messages.removeText]
    case 'close_financial_account_confirmation':
      return [messages.closeTitle, messages.closeText]
    case 'transfer_required': {
      const { availableBalance, isClosingFinancialAccount } = step
      // A transfer can be required although nothing is available; the text is then about pending
      // money. This test comes before the one for negative amounts, so what remains below is a
      // real number: -250 gets the negative text, 250 the request to transfer.
      if (availableBalance === null || availableBalance === 0)
        return [messages.pendingTitle, messages.pendingText]
      if (availableBalance < 0) return [messages.negativeTitle, messages.negativeText]
      return [
        messages.transferTitle,
        isClosingFinancialAccount ? messages.transferToClose : messages.transferToRemove,
      ]
    }
    case 'unavailable':
      // The reason doubles as the key of its text, so a new reason needs an entry of the same name
      // in deletionMessages.
      return [
        step.reason === 'currency_not_held' ? messages.goneTitle : messages.unavailableTitle,
        messages[step.reason],
      ]
    case 'success':
      return step.isClosingFinancialAccount
        ? [messages.closed, messages.closedText]
        : [messages.removed, messages.removedText]
    case 'error':
      // This text is just the hint to retry; Step puts the message of the actual error between it
      // and the title.
      return [balancesMessages.errorTitle, messages.tryAgainHint]
  }
}

const styles = StyleSheet.create({
  spinner: { alignSelf: 'center', paddingVertical: dsSizes.padding.spacing10 },
})
