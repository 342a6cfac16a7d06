import type { ConversionRuleFragment } from './conversionRuleFragment.generated'

/** A standing instruction to convert money of the payments balance. */
export type ConversionRule = {
  id: string
  livemode: boolean
  source_currency: string
  destination_currency: string
  /** "active" while it runs. */
  status: string
  /** In minor units of the source currency. */
  target: number | null
  target_window: number | null
}

export const toConversionRule = (rule: Omit<ConversionRuleFragment, 'object'>): ConversionRule => ({
  id: rule.id,
  livemode: rule.livemode,
  source_currency: rule.sourceCurrency,
  destination_currency: rule.destinationCurrency,
  status: rule.status,
  target: rule.target,
  target_window: rule.targetWindow,
})

/** The limits of a rule, in minor units of its source currency. */
export const MINIMUM_BALANCE_MIN = 1
export const MINIMUM_BALANCE_MAX = 9_999_999_900
export const TARGET_AMOUNT_MAX = 9_999_999_900
