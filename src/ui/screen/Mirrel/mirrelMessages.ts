import { message } from '@wisp/intl'

// Placeholder: the texts of the assistant's header.
export const mirrelMessages = {
  mirrelTab: message({ id: 'tillbook_app.mirrel.tabs.mirrel', defaultMessage: 'Mirrel' }),
  recentTab: message({ id: 'tillbook_app.mirrel.tabs.recent', defaultMessage: 'Recent conversations' }),
  newConversation: message({
    id: 'tillbook_app.mirrel.newConversation',
    defaultMessage: 'New conversation',
  }),
}
