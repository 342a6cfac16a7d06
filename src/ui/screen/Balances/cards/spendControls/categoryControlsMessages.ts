/*
 * Holds the texts for a card's category rules as message descriptors, in one group for the section
 * on the card's page and one for the editor that it opens. Nothing is formatted here: whoever
 * shows a text hands its descriptor to the intl object, together with values for the placeholders
 * that two of the texts contain.
 */
import { message } from '@wisp/intl'

/**
 * `additionalCategories` needs a numeric `count`, from which its ICU plural picks the noun: 1
 * gives "+1 category" and 3 gives "+3 categories". The plus sign belongs to the text, so callers
 * pass the bare number.
 */
export const categoryControlsMessages = {
  title: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.title',
    defaultMessage: 'Category rules',
  }),
  allowed: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.allowed',
    defaultMessage: 'Allowed',
  }),
  blocked: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.blocked',
    defaultMessage: 'Blocked',
  }),
  empty: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.empty',
    defaultMessage: 'All categories allowed',
  }),
  additionalCategories: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.additionalCategories',
    defaultMessage: '+{count, plural, one {# category} other {# categories}}',
  }),
  edit: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit',
    defaultMessage: 'Edit',
  }),
}

/**
 * `selectionCount` needs both of its values: 44 and 45 give "44 of 45 selected". The tests of this
 * section find the editor's controls and errors by these English defaults, so a reworded default
 * needs the same change there.
 */
export const categoryEditorMessages = {
  title: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.title',
    defaultMessage: 'Allowed categories',
  }),
  searchPlaceholder: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.searchPlaceholder',
    defaultMessage: 'Search categories',
  }),
  clearSearch: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.clearSearch',
    defaultMessage: 'Clear category search',
  }),
  selectAll: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.selectAll',
    defaultMessage: 'Select all',
  }),
  deselectAll: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.deselectAll',
    defaultMessage: 'Deselect all',
  }),
  selectionCount: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.selectionCount',
    defaultMessage: '{selectedCount} of {totalCount} selected',
  }),
  save: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.save',
    defaultMessage: 'Save',
  }),
  selectAtLeastOne: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.selectAtLeastOne',
    defaultMessage: 'Select at least one category',
  }),
  noSearchResults: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.noSearchResults',
    defaultMessage: 'No categories found',
  }),
  loading: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.loading',
    defaultMessage: 'Loading allowed categories',
  }),
  loadError: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.loadError',
    defaultMessage: 'Something went wrong',
  }),
  saveError: message({
    id: 'tillbook_app.balances.cards.details.categoryControls.edit.saveError',
    defaultMessage: 'Could not update allowed categories',
  }),
}
