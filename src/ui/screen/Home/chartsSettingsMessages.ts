/*
 * Texts for choosing charts: the title, and the headers of the included charts and of the others.
 */
import { message } from '@wisp/intl'

export const chartsSettingsMessages = {
  title: message({ id: 'tillbook_app.chartsSettings.title', defaultMessage: 'Charts' }),
  included: message({ id: 'tillbook_app.chartsSettings.includedChartsHeader', defaultMessage: 'Include' }),
  more: message({ id: 'tillbook_app.chartsSettings.moreChartsHeader', defaultMessage: 'More charts' }),
}
