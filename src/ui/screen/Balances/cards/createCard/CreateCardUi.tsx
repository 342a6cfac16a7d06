/*
 * Shows the create-card form and submits it. The headless form supplies cardholders, accounts, the
 * card program and the state of the submission, while the component itself holds the nickname and
 * the activation choice. Cardholder and account are not picked by the user: the first of each list
 * is taken and then held. The account is handed to the flow's context, and the form is complete
 * only when the context holds that same account. Problems with the program, the terms or the
 * submission appear above the button.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { DSButton } from '@/design-system/button/DSButton'
import { DSCard } from '@/design-system/card/DSCard'
import { DSCheckboxCell } from '@/design-system/choice/DSCheckboxCell'
import { DSFieldHeader } from '@/design-system/field/DSFieldHeader'
import { DSInputField } from '@/design-system/field/DSInputField'
import { DSSelectField } from '@/design-system/field/DSSelectField'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import {
  blankCardForm,
  createCardFlowAnalyticsEvents,
  type CreateCardResult,
  getSubmitErrorMessage,
  resolveFinancialAccountLabel,
  useCreateCardFlowContext,
  validateCardholderId,
  validateFinancialAccountId,
  validateNickname,
} from '@/money-management'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { LiveText } from '@/platform/liveRegion'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { CurrencyCircleFlag } from '@/ui/money/CurrencyCircleFlag'
import { useIntl } from '@wisp/intl'
import { createCardMessages as messages } from './createCardMessages'

const { viewed, events } = createCardFlowAnalyticsEvents.create_card

/** Makes a virtual card for the first cardholder, which spends from the first account. */
export function CreateCardUi(form: CreateCardResult) {
  const intl = useIntl()
  const { status, errorSource, submitError, isSubmitting, isLocked, isOutcomeUnknown, cardoraProgram } = form
  const { track } = useAnalytics()
  const [nickname, setNickname] = useState('')
  const [shouldActivateCard, setShouldActivateCard] = useState(true)
  // Turned into null because areTermsDue compares with null; undefined would pass that comparison
  // and reach getTermsDisclosure.
  const cardholder = useFirst(form.cardholders) ?? null
  const source = useFirst(form.financialAccounts)
  // This can lag behind source, since an effect hands the account over after the render.
  const chosenAccountId = useChosenAccount(source?.id)
  // Holds the screen during the request; the close button in the modal's header is disabled by the
  // same guard.
  useLeaveGuard(isSubmitting)
  // void discards the result of track, because an effect may return nothing but a cleanup
  // function.
  useEffect(() => void track(viewed), [track])

  // Starts from the blank form, so fields that this screen does not offer keep their defaults. A
  // missing cardholder or account goes through the same validators as a real one.
  const values = {
    ...blankCardForm,
    nickname,
    shouldActivateCard,
    cardholderId: cardholder?.id ?? '',
    financialAccountId: source?.id ?? '',
  }
  const areTermsDue = cardholder !== null && form.getTermsDisclosure(cardholder).shouldDisplay
  // Gives true for a valid nickname and otherwise the text to show. Compare it with true: an error
  // text is truthy as well.
  const nicknameCheck = validateNickname(intl)(nickname, values)
  // The comparison of accounts guards against a stale program. If source is "fa_2" while the flow
  // still holds "fa_1", cardoraProgram may belong to "fa_1", so the form does not count as
  // complete until the two agree.
  const isComplete =
    nicknameCheck === true &&
    validateCardholderId(intl)(values.cardholderId, values) === true &&
    validateFinancialAccountId(intl)(values.financialAccountId, values) === true &&
    chosenAccountId === source?.id &&
    cardoraProgram !== null &&
    !areTermsDue

  // The early returns stand below the hooks, which have to run in the same order on each render.
  // The nickname is state of this component and not of its input, so it survives them.
  if (status === 'loading') return <LoadingScreen />
  // Only a failure to load takes over the screen. A submitError appears in the footer instead, so
  // the fields stay in view.
  if (errorSource === 'resources')
    return (
      <MessageScreen
        type="error"
        title={intl.formatMessage(messages.loadError)}
        onActionPressed={() => form.reload()}
      />
    )
  // The two selects are disabled and have no trailing icon, as they only display what was taken
  // from the lists; their placeholders speak up when a list is empty. The nickname and the
  // activation choice can be edited until isLocked is set.
  return (
    <View style={styles.screen}>
      <ScrollView
        {...scrollRegionProps}
        contentContainerStyle={styles.fields}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <DSSelectField
          label={intl.formatMessage(messages.cardholder)}
          value={cardholder?.name}
          placeholder={intl.formatMessage(messages.noCardholders)}
          trailingIcon={null}
          disabled
        />
        <DSInputField
          label={intl.formatMessage(messages.nickname)}
          description={intl.formatMessage(messages.nicknameDescription)}
          placeholder={intl.formatMessage(messages.nicknamePlaceholder)}
          value={nickname}
          onChangeText={setNickname}
          disabled={isLocked}
          {...(nicknameCheck !== true && { status: 'error', message: nicknameCheck })}
        />
        <DSSelectField
          label={intl.formatMessage(messages.source)}
          value={source && resolveFinancialAccountLabel({ ...source, accountType: source.type, intl })}
          secondaryValue={source?.currency.toUpperCase()}
          leadingIcon={source && <CurrencyCircleFlag currency={source.currency} size={24} />}
          placeholder={intl.formatMessage(messages.noSources)}
          trailingIcon={null}
          disabled
        />
        <DSCheckboxCell
          label={intl.formatMessage(messages.activate)}
          selected={shouldActivateCard}
          onValueChange={(isSelected) => {
            // The analytics call is not awaited, so it cannot delay the change of the checkbox.
            void track(events.toggle_activate)
            setShouldActivateCard(isSelected)
          }}
          disabled={isLocked}
          showDivider={false}
          style={styles.activate}
        />
        <View style={styles.format}>
          <DSFieldHeader
            label={intl.formatMessage(messages.cardFormat)}
            description={intl.formatMessage(messages.cardFormatDescription)}
          />
          <DSCard style={styles.formatCard}>
            <DSCheckboxCell label={intl.formatMessage(messages.physical)} disabled showDivider={false} />
          </DSCard>
        </View>
      </ScrollView>
      <StickyFormFooter style={styles.footer}>
        {source && !cardoraProgram && <Problem text={intl.formatMessage(messages.programUnavailable)} />}
        {areTermsDue && <Problem text={intl.formatMessage(messages.termsDue, { name: cardholder.name })} />}
        {submitError && (
          <Problem
            text={
              isOutcomeUnknown
                ? intl.formatMessage(messages.unknownOutcome)
                : getSubmitErrorMessage(submitError, intl, messages.submitError)
            }
          />
        )}
        <DSButton
          label={intl.formatMessage(messages.confirm)}
          size="large"
          enabled={isOutcomeUnknown || (isComplete && !isLocked)}
          isLoading={isSubmitting}
          onPress={() => {
            // After an unknown outcome the button is enabled even if the form is locked or
            // incomplete, so the user can submit again. While the form is locked its inputs are
            // disabled, so the nickname and the activation choice go out as they were.
            void track(events.submit)
            void form.onSubmit(values, cardholder)
          }}
        />
      </StickyFormFooter>
    </View>
  )
}

/**
 * The first of a list that renews itself. Once there is one it stays the same, even if it leaves the list: the card must
 * not change hands while the user types.
 */
function useFirst<Item extends { id: string }>(items: readonly Item[]): Item | undefined {
  const [first, setFirst] = useState(items[0])
  // Covers a list that is empty at first and filled later. Once an item is held the condition is
  // false, which also ends the extra render that this causes.
  if (!first && items[0]) setFirst(items[0])
  // Looks the held item up by id to pick up its renewed data. With A held, a list of B and a newer
  // A gives the newer A, while a list of only B gives the old copy of A. With nothing held and an
  // empty list the result is undefined.
  return items.find(({ id }) => id === first?.id) ?? first
}

/** The flow's account decides the card program, so the form waits until it is the one on screen. */
function useChosenAccount(id: string | undefined): string {
  const { financialAccountId, setSelectedFinancialAccountAndCapability: choose } =
    useCreateCardFlowContext('create-card')
  // Runs again if the flow's account changes by other means, and puts this one back. The
  // comparison ends the cycle: once the context holds the id, nothing more is set. Without an id
  // the flow's account is left as it is.
  useEffect(() => {
    if (id && id !== financialAccountId) choose({ id, capability: null })
  }, [id, financialAccountId, choose])
  // Returns what the context holds and not the id passed in. The two differ until the effect has
  // done its work, and the caller needs that difference to hold the button back.
  return financialAccountId
}

/**
 * Uses a live region, so that a screen reader can announce a problem that appears while the focus
 * is elsewhere, such as on the button.
 */
function Problem({ text }: { text: string }) {
  const colors = useSemanticColors()
  return (
    <LiveText style={[TYPOGRAPHY.bodyMedium, styles.problem, { color: colors.text.critical }]}>
      {text}
    </LiveText>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fields: { padding: padding.spacing6, gap: padding.spacing7 },
  activate: { paddingVertical: padding.spacing4 },
  format: { gap: padding.spacing3 },
  formatCard: { paddingHorizontal: padding.spacing5 },
  footer: { paddingHorizontal: padding.spacing6, paddingVertical: padding.spacing5, gap: padding.spacing4 },
  problem: { textAlign: 'center' },
})
