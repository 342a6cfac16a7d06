/*
 * Turns the stored selection and options into one request that creates the link, then opens the
 * result screen with the answer. The lines and the tax state are derived anew on each render, so
 * edits made in the rows or in the advanced options reach the next submit. `useTaxes` settles
 * whether tax is collected and whether that is known yet, `useCreatePaymentLink` sends the
 * request, and `useScrollToSection` brings the opened options into view. While the request runs,
 * the content takes no touches and the screen asks not to be removed.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { combineLoads, withoutDenied } from '@/money-management/core/combineLoads'
import { router } from '@/navigation/router'
import { useFlow } from '@/navigation/useFlow'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import { Details } from '@/ui/kit/Details'
import LumoButton from '@/ui/kit/LumoButton'
import { usePaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import {
  getPaymentLinkDisplayName,
  getPaymentLinkDisplayPrice,
} from '@/ui/records/paymentLink/paymentLinkTexts'
import { paymentLinksQuery } from '@/ui/records/paymentLink/usePaymentLinksQuery'
import { TaxSettingsFailure } from '@/ui/screen/CreateProduct/TaxSettingsFailure'
import useTaxProductSettingsContextQuery from '@/ui/screen/CreateProduct/useTaxProductSettingsContextQuery'
import useTaxProductSettingsStatusQuery from '@/ui/screen/CreateProduct/useTaxProductSettingsStatusQuery'
import { useBusy } from '@/utils/useBusy'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { AdvancedOptions } from './AdvancedOptions'
import { flowMessages } from './createPaymentLinkMessages'
import { getLines, getPaymentLinkInput, isSubscriptionSelection } from './getPaymentLinkInput'
import { changeLinkOptions, linkOptionsStore } from './linkOptions'
import { ReviewLine } from './ReviewLine'
import { reviewMessages as messages } from './reviewMessages'
import useCreatePaymentLinkMutation from './useCreatePaymentLinkMutation'
import { validatePrice } from './validatePrice'

/**
 * The flow's first step. When no line is left, the button for adding products goes back to it with
 * `dismissTo` instead of stacking a second copy on top.
 */
const flowPath = '/(signedIn)/(merchant_root)/createPaymentLink'

/** The last step before a payment link exists: its lines, with their quantities, and its options. */
export function PaymentLinkReview() {
  const intl = useIntl()
  const { products } = usePaymentLinkCreateStore().selection
  const lines = getLines(products)
  const options = linkOptionsStore.useSelector((all) => all)
  const taxes = useTaxes(options.collectTaxes)
  // The flag switches the ability off, so it is negated: with the flag set, the input is built
  // with `canCreateCustomers` false.
  const canCreateCustomers = !useHasFeatureFlag('ivro_mobile_disable_customer_creation')
  const { create, isCreating } = useCreatePaymentLink()
  const { scrollRef, onSectionLayout, scrollToSection } = useScrollToSection()

  // The length check is needed because `every` is true for an empty list, which would allow a link
  // without products. For a valid line `validatePrice` returns null; any other result blocks the
  // button.
  const isComplete = lines.length > 0 && lines.every((line) => validatePrice(intl, line) === null)
  // Passes the settled tax value and not `options.collectTaxes`, which stays undefined until the
  // user chooses and would lose the preset of the business.
  const submit = () =>
    create(getPaymentLinkInput(products, options, { collectTaxes: taxes.isCollecting, canCreateCustomers }))

  // A failed tax load replaces the create button with a retry, so no link can be made on an
  // unknown tax state. A pending one shows as loading only once the lines are complete; before
  // that the button is plainly disabled, as the lines are what the user has to mend.
  return (
    <ContentScrollView
      keyboardStickyFooter
      scrollRef={scrollRef}
      navigationOptions={{ title: intl.formatMessage(flowMessages.indexTitle), preventRemove: isCreating }}
      footer={
        taxes.load.hasFailed ? (
          <TaxSettingsFailure onRetry={taxes.load.retry} />
        ) : (
          <LumoButton
            type="primary"
            size="large"
            label={intl.formatMessage(messages.createLinkButtonLabel)}
            enabled={isComplete}
            isLoading={isCreating || (isComplete && taxes.load.isLoading)}
            onPress={() => void submit()}
          />
        )
      }
    >
      {/* While the link is created, a change would not be in it. */}
      <View style={[styles.content, isCreating && styles.locked]}>
        <LumoText
          accessibilityRole="header"
          typography="heading.large"
          color="color.text"
          style={styles.title}
        >
          {intl.formatMessage(messages.reviewTitle)}
        </LumoText>
        <LumoText accessibilityRole="header" typography="heading.medium" color="color.text">
          {intl.formatMessage(messages.productsHeader)}
        </LumoText>
        {lines.length === 0 && (
          <LumoButton
            type="secondary"
            size="large"
            label={intl.formatMessage(messages.addProductButton)}
            onPress={() => router.dismissTo(flowPath)}
          />
        )}
        {lines.map((line) => (
          <ReviewLine key={line.priceId} line={line} />
        ))}
        <View onLayout={onSectionLayout}>
          <Details
            label={intl.formatMessage(messages.advancedOptionsLabel)}
            onToggle={(isOpen) => isOpen && scrollToSection()}
          >
            <AdvancedOptions
              options={options}
              onChange={changeLinkOptions}
              isSubscription={isSubscriptionSelection(products)}
              collectTaxes={taxes.isCollecting}
            />
          </Details>
        </View>
      </View>
    </ContentScrollView>
  )
}

/** `isCollecting` is undefined when the business cannot use automatic tax. */
function useTaxes(choice: boolean | undefined) {
  // A retry would not count as loading otherwise.
  const options = { component: 'PaymentLinkReview', notifyOnNetworkStatusChange: true }
  // Skips the cache, so that each opening of the review asks the server whether automatic tax can
  // be used now. The settings below carry no such policy.
  const status = useTaxProductSettingsStatusQuery({ ...options, fetchPolicy: 'network-only' })
  const settings = useTaxProductSettingsContextQuery(options)
  useToastOnError(status.loading, status.error)
  // Reads as false while the settings are loading or after they failed. That is harmless for a
  // submit only because `load` below covers the settings whenever the preset counts.
  const preset = settings.data?.ajaxTaxProductSettings?.tillbookDefaultAutomaticTaxEnabled ?? false
  const isAvailable = status.data?.ajaxTaxProductSettingsStatus?.canEnableAutomaticTax
  // An explicit choice, including false, makes the preset irrelevant, so a slow or failed settings
  // query then doesn't hold up the link.
  const needsPreset = isAvailable && choice === undefined
  // With tax available, no choice and a preset of true, `isCollecting` is true. A choice of false
  // stays false, as `??` replaces only null and undefined. While the status is still loading it is
  // undefined, the same as for unavailable, so `load` has to be read along with it.
  return {
    // A link made without the answers would collect no tax.
    load: combineLoads(withoutDenied(needsPreset ? [status, settings] : [status])),
    isCollecting: isAvailable ? (choice ?? preset) : undefined,
  }
}

function useCreatePaymentLink() {
  const intl = useIntl()
  // `isCreating` covers the whole of `run`'s task, the opening of the result included, and not
  // just the request.
  const { isBusy: isCreating, run } = useBusy()
  const flow = useFlow()
  // Has the list of payment links fetched again after the mutation, so that the new link turns up
  // there.
  const [mutate, { loading, error }] = useIdempotentMutation(useCreatePaymentLinkMutation, {
    refetchQueries: [paymentLinksQuery],
  })
  useToastOnError(loading, error)

  const create = (input: ReturnType<typeof getPaymentLinkInput>) =>
    run(async () => {
      const { data } = await mutate({ variables: { input } })
      const link = data?.v1PaymentLinks
      // An answer without a link opens no result: the user stays on the review with the selection
      // intact, and `run` gets false instead of true.
      if (!link) return false
      // Name and price are worded from the link in the answer, not from the local selection, so
      // the last screen shows what was really created.
      flow.showResult({
        pathname: '/createPaymentLink/paymentLinkCreated',
        params: {
          displayName: getPaymentLinkDisplayName(intl, link),
          formattedPrice: getPaymentLinkDisplayPrice(intl, link),
          url: link.url,
        },
      })
      return true
    })
  return { create, isCreating }
}

/** Scrolls once the opened section has been laid out. */
function useScrollToSection() {
  const scrollRef = useRef<KeyboardAwareScrollViewRef>(null)
  // Kept in a ref, as a new position needs no render. It is relative to the parent view, and each
  // layout pass updates it, for instance when a line above is removed.
  const top = useRef(0)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Without this, a timer still pending would fire after the screen is gone.
  useEffect(() => () => clearTimeout(timer.current), [])
  return {
    scrollRef,
    onSectionLayout: ({ nativeEvent }: { nativeEvent: { layout: { y: number } } }) =>
      void (top.current = nativeEvent.layout.y),
    scrollToSection: () => {
      // Opening the section again within the delay replaces the pending scroll, so two scrolls
      // don't follow each other. The position is read when the timer fires, not when it is set.
      clearTimeout(timer.current)
      timer.current = setTimeout(
        () => scrollRef.current?.scrollTo({ y: top.current, animated: true }),
        sectionOpeningMs,
      )
    },
  }
}

/**
 * The wait between opening the section and scrolling. If the section takes longer to open, the
 * scroll may start before there is enough content below to reach the target.
 */
const sectionOpeningMs = 300

const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(2) },
  locked: { pointerEvents: 'none' },
  title: { textAlign: 'center' },
})
