/*
 * Holds the texts of the country selector as message descriptors, each pairing a stable id with
 * English wording, so components refer to a key instead of literal text.
 */
import { message } from '@wisp/intl'

export const countryMessages = {
  title: message({ id: 'tillbook_app.dsCountrySelector.title', defaultMessage: 'Select country' }),
  searchPlaceholder: message({
    id: 'tillbook_app.dsCountrySelector.searchPlaceholder',
    defaultMessage: 'Search countries',
  }),
  clearSearch: message({
    id: 'tillbook_app.dsCountrySelector.clearSearch',
    defaultMessage: 'Clear country search',
  }),
  noResults: message({
    id: 'tillbook_app.dsCountrySelector.noResults',
    defaultMessage: 'No countries found',
  }),
}
