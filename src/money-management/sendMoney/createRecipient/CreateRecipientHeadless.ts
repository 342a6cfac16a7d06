/*
 * Holds the logic for adding a payment recipient and hands it to a render function, without
 * drawing anything itself. The country is settled first, because the networks on offer are derived
 * from it. Submission runs beside that: `onSubmit` builds the mutation's variables,
 * `useSubmission` carries the attempt through any step-up, and the outcome handler records it and
 * passes a new account to the caller. The selected country does not reach the request by itself,
 * since `onSubmit` takes country and network from its argument.
 */
import { ApolloError, isExpectedGraphQLError } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { type ReactNode, useMemo, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useAnalytics, useMetrics, useReports } from '../../core/scopedObservability'
import type { RecipientSummary } from '../../recipients/RecipientSummary'
import { useSubmission } from '../../submission/useSubmission'
import type { RecipientNetwork } from '../networks/RecipientNetwork'
import {
  type RecipientNetworksInternationalSend,
  useDerivedRecipientNetworks,
} from '../networks/useDerivedRecipientNetworks'
import { US_COUNTRY_CODE } from '../rules/moneyMovementConstants'
import { PUBLIC_PREVIEW_COUNTRIES, SUPPORTED_COUNTRIES } from '../rules/recipientCountries'
import {
  sendMoneyFlowAnalyticsEvents,
  sendMoneyFlowMetricsEvents,
} from '../selectRecipient/sendMoneyFlowEvents'
import { getRecipientConfiguration } from './getRecipientConfiguration'
import useCreateRecipientAccountMutation, {
  CREATE_RECIPIENT_EXPECTED_ERRORS,
} from './useCreateRecipientAccountMutation'
import type { CreateRecipientAccountMutationVariables } from './useCreateRecipientAccountMutation.generated'

export type NewRecipient = { email: string; displayName?: string; country: string; network: RecipientNetwork }

export type CountryOption = { value: string; label: string }

type Options = {
  /** With the right to create an account. */
  token: CapabilityToken
  /**
   * Only tags the metrics; it has no influence on the countries on offer.
   */
  merchantCountry?: string | null
  /**
   * Replaces the built-in lists, whether or not international sending is enabled. Keep the array
   * stable, or the labels are built and sorted again on each render.
   */
  availableCountryCodes?: readonly string[]
  /**
   * Read on the first render only. If it is not on offer, the first country by label is used
   * instead.
   */
  initialCountry?: string
  /**
   * `name` is null if the server returned none or an empty one.
   */
  onRecipientCreated: (recipient: Pick<RecipientSummary, 'id' | 'name' | 'email'>) => unknown
  /** Resolves with the secret of a passed step-up. Without it a request for one is a refusal. */
  onChallengeRequired?: (action: string) => Promise<string | null | undefined>
  /**
   * Decides the default country list as well as the networks.
   */
  features?: { internationalSend?: RecipientNetworksInternationalSend }
  /** Set up along with the chosen one. */
  additionalRequestedNetworks?: readonly RecipientNetwork[]
  /**
   * Receives the cache during the mutation's update, and only if the answer holds an account.
   */
  onUpdate?: (cache: unknown) => unknown
}

export type CreateRecipientResult = ReturnType<typeof useDerivedRecipientNetworks> & {
  /** Sorted by label. */
  availableCountries: readonly CountryOption[]
  internationalSendEnabled: boolean
  /**
   * Empty when no country is on offer.
   */
  country: string
  onCountryChange: (country: string) => void
  /** While the outcome is unknown, this repeats the same request, whatever it is given. */
  onSubmit: (recipient: NewRecipient) => Promise<void>
  loading: boolean
  /** A change would not be sent. */
  isLocked: boolean
  /** The answer was lost, so the recipient may exist. */
  isOutcomeUnknown: boolean
  /**
   * Null unless the last submission was refused or its outcome is unknown.
   */
  error: unknown
}

type Props = Options & { children: (result: CreateRecipientResult) => ReactNode }

/** Adds someone to pay, at most once. */
export function CreateRecipientHeadless({ children, ...options }: Props) {
  const internationalSend = options.features?.internationalSend
  const countries = useCountries(options, internationalSend?.enabled ?? false)
  // Takes the checked country rather than the raw choice, so that the networks fit the country
  // that is shown.
  const networks = useDerivedRecipientNetworks({ internationalSend, country: countries.country })
  const creation = useCreation(options)
  return children({ ...countries, ...networks, ...creation })
}

function useCountries(
  { availableCountryCodes, initialCountry = US_COUNTRY_CODE }: Options,
  internationalSendEnabled: boolean,
) {
  const intl = useIntl()
  // The choice is kept even while it is not on offer, and counts again if a later list includes
  // it.
  const [chosen, onCountryChange] = useState(initialCountry)
  const availableCountries = useMemo((): readonly CountryOption[] => {
    const codes =
      availableCountryCodes ?? (internationalSendEnabled ? PUBLIC_PREVIEW_COUNTRIES : SUPPORTED_COUNTRIES)
    // `map` makes a new array, so `sort` does not reorder the shared constant or the caller's
    // list. A code without a display name serves as its own label.
    return codes
      .map((value) => ({ value, label: intl.formatDisplayName(value, { type: 'region' }) || value }))
      .sort((one, other) => one.label.localeCompare(other.label, intl.locale))
  }, [intl, internationalSendEnabled, availableCountryCodes])
  const isAvailable = availableCountries.some(({ value }) => value === chosen)
  // With "US" chosen and only "DE" and "FR" on offer, English labels sort France before Germany,
  // so the result is "FR". Deriving this during the render means that no render sees a country
  // outside the list.
  const country = isAvailable ? chosen : (availableCountries[0]?.value ?? '')
  return { availableCountries, internationalSendEnabled, country, onCountryChange }
}

/**
 * The part of the mutation's variables that `onSubmit` builds. The context and the step-up secret
 * are not its concern.
 */
type CreationRequest = Omit<CreateRecipientAccountMutationVariables, 'v2Context' | 'challengeSecret'>

const analyticsEvents = sendMoneyFlowAnalyticsEvents.create_recipient.events
const metricsEvents = sendMoneyFlowMetricsEvents.create_recipient.events

function useCreation({
  token,
  merchantCountry,
  onRecipientCreated,
  onChallengeRequired,
  additionalRequestedNetworks = [],
  onUpdate,
}: Options) {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const reports = useReports()
  // Without a country the tag is left out instead of being sent empty. Upper case keeps "us" and
  // "US" from being counted apart.
  const tags = merchantCountry ? { country: merchantCountry.toUpperCase() } : {}
  const [createAccount] = useCreateRecipientAccountMutation(
    onUpdate && {
      update: (cache, { data }) => {
        if (data?.v2CreateAccount) onUpdate(cache)
      },
    },
  )

  const { state, isSubmitting, isLocked, submit } = useSubmission({
    send: (variables: CreationRequest) => createAccount({ token, variables }),
    ...(onChallengeRequired && { onChallenge: () => onChallengeRequired('v2_create_account_submit') }),
    onOutcome: (outcome) => {
      // An abandoned attempt is recorded neither as a success nor as a failure.
      if (outcome.status === 'abandoned') return
      const account = outcome.status === 'succeeded' && outcome.data.v2CreateAccount
      if (account) {
        // Recorded before the callback runs, so an exception thrown there cannot lose the success.
        analytics.action(analyticsEvents.succeeded)
        metrics.increment(metricsEvents.succeeded, tags)
        const { id, name, email } = account
        // The fallback is the address that this attempt sent, not what the form may hold by now.
        onRecipientCreated({ id, name: name || null, email: email || outcome.variables.email })
      }
      if (outcome.status === 'succeeded') return
      // An error thrown by the step-up is counted here, but not in the metric below.
      analytics.action(analyticsEvents.failed)
      // Anything else was thrown by the step-up, not answered by the server.
      if (!(outcome.error instanceof ApolloError)) return
      metrics.increment(metricsEvents.failed, {
        ...tags,
        expected_error: isExpectedGraphQLError(outcome.error, CREATE_RECIPIENT_EXPECTED_ERRORS),
      })
      reports.error('[CreateRecipientHeadless] v2CreateAccount returned no account data')
    },
  })

  const onSubmit = async ({ email, displayName, country, network }: NewRecipient) => {
    // A retry after a lost answer skips this function: it belongs to the same attempt.
    await submit(() => {
      // Counted inside the builder, so that repeating a request does not add another attempt to
      // the numbers.
      analytics.action(analyticsEvents.attempted, { country, network })
      metrics.increment(metricsEvents.attempted, tags)
      // An empty name is left out, not sent as "". A `displayName` of "Ada" goes out twice: as the
      // account's name and in `legalEntityData`.
      const name = displayName ? { name: displayName } : {}
      // The chosen network and the additional ones go into a single configuration, so one request
      // asks for all of them.
      return {
        email,
        ...name,
        legalEntityData: { country, ...name },
        configuration: getRecipientConfiguration([network, ...additionalRequestedNetworks]),
      }
    })
  }
  return {
    onSubmit,
    loading: isSubmitting,
    isLocked,
    isOutcomeUnknown: state.status === 'unknown',
    error: state.status === 'refused' || state.status === 'unknown' ? state.error : null,
  }
}
