import { message } from '@wisp/intl'

// Placeholder: the texts that other places need already.
export const messages = {
  tabs: { all: message({ id: 'tillbook_app.search.tabs.all', defaultMessage: 'All' }) },
  resultsInTab: message({
    id: 'tillbook_app.search.resultsInTab',
    defaultMessage: '“{query}” in {tab}',
  }),
}
