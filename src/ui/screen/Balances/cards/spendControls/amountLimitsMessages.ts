/*
 * Holds the texts for a card's spending limits: the section that lists them, the names of the
 * limits and the editor that changes them. Each entry pairs an id with its default English text,
 * and components pick entries by property name. The limit names are keyed by interval, so those
 * keys have to match the interval values exactly, whatever the id looks like: the key all_time
 * goes with an id ending in allTime. None of the texts has a placeholder, so they can be formatted
 * without values.
 */
import { message } from '@wisp/intl'

/**
 * The section's own texts, which NewCardAmountLimits uses for its header, its empty state and its
 * button. The title reads "Usage", although the keys speak of amount limits.
 */
export const amountLimitsMessages = {
  title: message({ id: 'tillbook_app.balances.cards.details.amountLimits.title', defaultMessage: 'Usage' }),
  empty: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.empty',
    defaultMessage: 'No limits set',
  }),
  add: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.add',
    defaultMessage: 'Add limits',
  }),
}

/** The names of the limits, by their interval. */
export const limitMessages = {
  daily: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.daily',
    defaultMessage: 'Daily limit',
  }),
  weekly: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.weekly',
    defaultMessage: 'Weekly limit',
  }),
  monthly: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.monthly',
    defaultMessage: 'Monthly limit',
  }),
  yearly: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.yearly',
    defaultMessage: 'Yearly limit',
  }),
  all_time: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.allTime',
    defaultMessage: 'All time limit',
  }),
  per_authorization: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.perAuthorization',
    defaultMessage: 'Per transaction limit',
  }),
}

/**
 * Adding and editing have their own titles and button labels. Removing and deleting are separate
 * entries with separate ids, so changing the wording of one leaves the other as it is. The
 * confirmation is split into a title that asks and a message that tells the result, and a failed
 * load has a more general text than a failed save.
 */
export const limitEditorMessages = {
  selectTitle: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.selectTitle',
    defaultMessage: 'New card limit',
  }),
  editTitle: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.editTitle',
    defaultMessage: 'Edit card limit',
  }),
  add: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.add',
    defaultMessage: 'Add limit',
  }),
  save: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.save',
    defaultMessage: 'Save limit',
  }),
  remove: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.remove',
    defaultMessage: 'Remove limit',
  }),
  delete: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.delete',
    defaultMessage: 'Delete limit',
  }),
  deleteConfirmationTitle: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.deleteConfirmationTitle',
    defaultMessage: 'Delete this limit?',
  }),
  deleteConfirmationMessage: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.deleteConfirmationMessage',
    defaultMessage: 'This card will no longer have this spending limit.',
  }),
  loadError: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.loadError',
    defaultMessage: 'Something went wrong',
  }),
  saveError: message({
    id: 'tillbook_app.balances.cards.details.amountLimits.editor.saveError',
    defaultMessage: 'Could not update card limit',
  }),
}
