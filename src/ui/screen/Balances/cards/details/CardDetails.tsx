/*
 * Joins one headless component to two views, so that both looks of the page work from the same
 * data and actions.
 */
import { CardDetailsHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { CardDetailsUi } from './CardDetailsUi'
import { NewCardDetailsUi } from './NewCardDetailsUi'

/**
 * Spread first in both calls, so an entry given there would win over its namesake here.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'CardDetailsHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

/** The page of one of the business's cards. */
export const CardDetails = attach(CardDetailsHeadless, CardDetailsUi, {
  ...shared,
  uuid: '00UOA4YY',
  component: 'CardDetails',
})

export const NewCardDetails = attach(CardDetailsHeadless, NewCardDetailsUi, {
  ...shared,
  uuid: '00VYY8EU',
  component: 'NewCardDetails',
})
