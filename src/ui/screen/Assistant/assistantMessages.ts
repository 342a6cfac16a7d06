/*
 * Gathers the texts of the assistant's screens in one object, each with a message id and an
 * English default. Components pass an entry to formatMessage when they render, so nothing is
 * translated here. The canned replies are not among them: they are plain strings in cannedReplies.
 */
import { message } from '@wisp/intl'

/**
 * The greetings contain {name}, which the caller must supply when formatting. ChatInput picks
 * between inputPlaceholder and inputPlaceholderReply by key, so renaming either means changing it
 * there as well. The tile titles do double duty, since a pressed tile also passes its title on to
 * the conversation.
 */
export const assistantMessages = {
  title: message({ id: 'tillbook_app.assistant.title', defaultMessage: 'Zorvak AI' }),
  betaBadge: message({ id: 'tillbook_app.assistant.betaBadge', defaultMessage: 'Beta' }),
  greetingMorning: message({
    id: 'tillbook_app.assistant.greetingMorning',
    defaultMessage: 'Good morning, {name}',
  }),
  greetingAfternoon: message({
    id: 'tillbook_app.assistant.greetingAfternoon',
    defaultMessage: 'Good afternoon, {name}',
  }),
  greetingEvening: message({
    id: 'tillbook_app.assistant.greetingEvening',
    defaultMessage: 'Good evening, {name}',
  }),
  subtitle: message({
    id: 'tillbook_app.assistant.subtitle',
    defaultMessage: 'What do you need help with?',
  }),
  inputPlaceholder: message({
    id: 'tillbook_app.assistant.inputPlaceholder',
    defaultMessage: 'Ask, search, or create anything',
  }),
  inputPlaceholderReply: message({
    id: 'tillbook_app.assistant.inputPlaceholderReply',
    defaultMessage: 'Write a reply...',
  }),
  disclaimer: message({
    id: 'tillbook_app.assistant.disclaimer',
    defaultMessage: 'AI may make mistakes. Verify important information.',
  }),
  thinking: message({ id: 'tillbook_app.assistant.thinking', defaultMessage: 'Thinking...' }),
  createPaymentLink: message({
    id: 'tillbook_app.assistant.createPaymentLink',
    defaultMessage: 'Create payment link',
  }),
  createProduct: message({ id: 'tillbook_app.assistant.createProduct', defaultMessage: 'Create product' }),
  findCustomer: message({ id: 'tillbook_app.assistant.findCustomer', defaultMessage: 'Find customer' }),
  getSupport: message({ id: 'tillbook_app.assistant.getSupport', defaultMessage: 'Get support' }),
  // For screen readers.
  newConversation: message({
    id: 'tillbook_app.assistant.newConversation',
    defaultMessage: 'New conversation',
  }),
  send: message({ id: 'tillbook_app.assistant.send', defaultMessage: 'Send message' }),
}
