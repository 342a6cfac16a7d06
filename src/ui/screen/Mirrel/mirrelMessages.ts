import { message } from '@wisp/intl'

// Placeholder: what the assistant's header says.
export const mirrelMessages = {
  mirrelTab: message({ id: 'tillbook_app.mirrel.tabs.mirrel', defaultMessage: 'Mirrel' }),
  recentTab: message({ id: 'tillbook_app.mirrel.tabs.recent', defaultMessage: 'Recent conversations' }),
  newConversation: message({
    id: 'tillbook_app.mirrel.newConversation',
    defaultMessage: 'New conversation',
  }),
}
