/*
 * Holds the titles that the balances page can show, as messages for translation.
 */
import { message } from '@wisp/intl'

export const balancesPageTitleMessages = {
  balances: message({
    id: 'money_management_common.balances.page_title.balances',
    defaultMessage: 'Balances',
  }),
  holdra: message({ id: 'money_management_common.balances.page_title.holdra', defaultMessage: 'Holdra' }),
}
