/*
 * Supplies the assistant's fixed replies after a delay, the part of the day for the greeting, and
 * conversation ids. No request is made: a reply is a promise that a timer resolves.
 */
import { lookUp } from '@/utils/lookUp'

const actionReplies: Record<string, string> = {
  'create-payment-link':
    'Which product or price would you like this payment link to be for? Please provide the product name or price details.',
  'create-product':
    'What product would you like to create? Please provide details like name, price, and description.',
  'find-customer': 'Which customer are you looking for? You can search by name, email, or customer ID.',
  'get-support':
    'I can help you with questions about your Zorvak account, payments, customers, and more. What do you need help with?',
}

/**
 * In milliseconds. The waits in the assistant's tests are chosen around these values.
 */
const delayMs = { action: 1500, message: 5000 }

/**
 * The promise never rejects and cannot be cancelled, so a caller has to ignore a reply it no
 * longer wants.
 */
const after = (ms: number, reply: string) =>
  new Promise<string>((resolve) => setTimeout(() => resolve(reply), ms))

/** The reply to a starter tile. */
export const getMockAssistantResponse = (actionId: string): Promise<string> =>
  after(
    delayMs.action,
    lookUp(actionReplies, actionId) ?? 'I can help you with that. What would you like to know?',
  )

/** The reply to anything typed. */
export const sendMockMessage = (): Promise<string> =>
  after(delayMs.message, 'Thank you for your message. How else can I assist you today?')

/**
 * Uses the device's local hour: 0 to 11 is morning, 12 to 17 afternoon and 18 to 23 evening.
 */
export function getTimeBasedGreeting(): 'morning' | 'afternoon' | 'evening' {
  const hour = new Date().getHours()
  if (hour < 12) return 'morning'
  return hour < 18 ? 'afternoon' : 'evening'
}

export const generateConversationId = (): string =>
  `conv_${Date.now()}_${Math.random().toString(36).slice(7)}`
