import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import { categoriesMessages } from './categoriesMessages'

/** A category that the app does not know is shown by its code. */
export function formatCategory(intl: IntlObject, category: string): string {
  const known = lookUp(categoriesMessages, category)
  return known ? intl.formatMessage(known) : category
}
