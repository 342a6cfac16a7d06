/*
 * Passes a category and its table of messages to the shared formatter for display text.
 */
import { formatServerValue } from '@/intl/formatServerValue'
import type { IntlObject } from '@wisp/intl'
import { categoriesMessages } from './categoriesMessages'

export const formatCategory = (intl: IntlObject, category: string): string =>
  formatServerValue(intl, categoriesMessages, category)
