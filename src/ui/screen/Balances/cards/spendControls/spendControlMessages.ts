/*
 * Supplies the texts around a card's spending limits: the screen's description and tabs, the
 * card's status, the name of each limit and the figures on its use. None of them has a
 * placeholder, so amounts have to be shown beside the text and not within it. The limit names are
 * keyed by the interval as the card's data spells it, such as `per_authorization`, so those keys
 * have to change together with the data.
 */
import { message } from '@wisp/intl'

/**
 * The tabs are found by their default text in the test of the classic look, which presses
 * "Categories" to reach the category list.
 */
export const spendControlMessages = {
  errorTitle: message({
    id: 'tillbook_app.balances.cards.spendControl.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  description: message({
    id: 'tillbook_app.balances.cards.spendControl.description',
    defaultMessage: 'Set personalised spending limits to safeguard your account against potential fraud.',
  }),
  amountTab: message({
    id: 'tillbook_app.balances.cards.spendControl.tab.amount',
    defaultMessage: 'Amount',
  }),
  categoriesTab: message({
    id: 'tillbook_app.balances.cards.spendControl.tab.categories',
    defaultMessage: 'Categories',
  }),
  noSpendingLimits: message({
    id: 'tillbook_app.balances.cards.spendControl.noSpendingLimits',
    defaultMessage: 'There are no spending limits yet',
  }),
  allow: message({
    id: 'tillbook_app.balances.cards.spendControl.category.allow',
    defaultMessage: 'Allow',
  }),
  blocked: message({
    id: 'tillbook_app.balances.cards.spendControl.category.blocked',
    defaultMessage: 'Blocked',
  }),
  allSpendingCategories: message({
    id: 'tillbook_app.balances.cards.spendControl.allSpendingCategories',
    defaultMessage: 'All spending categories',
  }),
}

/**
 * Each key is a status in lower case, so a status without an entry here has no text to show.
 */
export const spendControlStatusMessages = {
  active: message({
    id: 'tillbook_app.balances.cards.spendControl.status.active',
    defaultMessage: 'Active',
  }),
  canceled: message({
    id: 'tillbook_app.balances.cards.spendControl.status.canceled',
    defaultMessage: 'Canceled',
  }),
  inactive: message({
    id: 'tillbook_app.balances.cards.spendControl.status.inactive',
    defaultMessage: 'Inactive',
  }),
  lost: message({ id: 'tillbook_app.balances.cards.spendControl.status.lost', defaultMessage: 'Lost' }),
  stolen: message({
    id: 'tillbook_app.balances.cards.spendControl.status.stolen',
    defaultMessage: 'Stolen',
  }),
}

/** By the limit's interval. */
export const utilizationLimitMessages = {
  daily: message({
    id: 'tillbook_app.balances.cards.spendUtilization.dailyLimit',
    defaultMessage: 'Daily limit',
  }),
  weekly: message({
    id: 'tillbook_app.balances.cards.spendUtilization.weeklyLimit',
    defaultMessage: 'Weekly limit',
  }),
  monthly: message({
    id: 'tillbook_app.balances.cards.spendUtilization.monthlyLimit',
    defaultMessage: 'Monthly limit',
  }),
  yearly: message({
    id: 'tillbook_app.balances.cards.spendUtilization.yearlyLimit',
    defaultMessage: 'Yearly limit',
  }),
  all_time: message({
    id: 'tillbook_app.balances.cards.spendUtilization.allTimeLimit',
    defaultMessage: 'All time limit',
  }),
  per_authorization: message({
    id: 'tillbook_app.balances.cards.spendUtilization.perTransactionLimit',
    defaultMessage: 'Per transaction limit',
  }),
}

/**
 * The test of the classic look expects `limitReached` from exactly 50000 of 50000 spent on, and
 * not yet at 49800, which is 99.6 %. The apostrophe needs no escaping in ICU syntax, as it does
 * not stand before a brace.
 */
export const utilizationMessages = {
  spent: message({ id: 'tillbook_app.balances.cards.spendUtilization.spent', defaultMessage: 'Spent' }),
  left: message({ id: 'tillbook_app.balances.cards.spendUtilization.left', defaultMessage: 'Left' }),
  limitReached: message({
    id: 'tillbook_app.balances.cards.spendUtilization.limitReached',
    defaultMessage:
      "You've reached your spending limit for this card. To continue, increase the limit in the web app.",
  }),
}
