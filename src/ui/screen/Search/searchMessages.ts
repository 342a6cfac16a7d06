import { message } from '@wisp/intl'

// Placeholder: only the texts that other code already needs.
export const messages = {
  tabs: { all: message({ id: 'tillbook_app.search.tabs.all', defaultMessage: 'All' }) },
  resultsInTab: message({
    id: 'tillbook_app.search.resultsInTab',
    defaultMessage: '“{query}” in {tab}',
  }),
}
