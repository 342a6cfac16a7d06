/*
 * Collects the details that a payment recipient still lacks and writes them to the recipient's
 * record in the ledger. `fieldsOf` decides what to ask for: the GET route sends that list, the
 * page's script builds an input for each field, and the POST route works the list out again to
 * check the answers. A submission may then need a step-up before `save` changes the record. After
 * a save nothing is due and an open account exists, so the same recipient has no fields left to
 * fill in.
 */
import type { Hono } from 'hono'
import type { Addresses } from '../addresses'
import { callerOf } from '../api/caller'
import { ApiError, catchApiErrors, missing } from '../api/errors'
import { requireStepUp } from '../api/stepUp'
import { currentTime } from '../calendar'
import { newId } from '../ledger/ledger'
import { currencyIn, findRecipient, type Recipient, schemesIn } from '../ledger/recipients'
import { pageFaultsOf } from './signedInPages'

const labels: Record<string, string> = {
  representative_given_name: 'First name',
  representative_surname: 'Last name',
  representative_addresses_residential_line1: 'Address',
  representative_addresses_residential_city: 'City',
  routing_number: 'Routing number',
  account_number: 'Account number',
}

/**
 * Closed methods do not count, so a recipient whose accounts are all closed is asked for a new
 * one.
 */
const hasAccount = ({ methods }: Recipient) => methods.some(({ isClosed }) => !isClosed)

/** What is due and, without one that can be paid to, a bank account. */
const fieldsOf = (recipient: Recipient): string[] => [
  ...recipient.due,
  ...(hasAccount(recipient)
    ? []
    : [...(recipient.country === 'US' ? ['routing_number'] : []), 'account_number']),
]

/** Runs in the page for business details, and turns it into the form for a recipient's. */
export const runRecipientForm = `
let challenge
const showRecipientForm = async (id) => {
  path += '/' + id
  const answer = await send(path)
  const result = await answer.json()
  if (!answer.ok) {
    complain(result.error.message)
    return tellApp('embedded_load_error', { type: 'invalid_request_error', message: result.error.message })
  }
  document.querySelector('h1').textContent = result.name
  document.querySelector('h1 + p').textContent = 'We need these details before you can pay them.'
  const form = document.querySelector('form')
  for (const old of form.querySelectorAll('label, input')) old.remove()
  for (const [name, text] of result.fields.toReversed()) {
    const label = Object.assign(document.createElement('label'), { htmlFor: name, textContent: text })
    form.prepend(label, Object.assign(document.createElement('input'), { id: name, name, autocomplete: 'off' }))
  }
  document.querySelector('button').disabled = false
  tellApp('onStepChange', { step: 'recipient_details' })
}
const askForChallenge = (spec) => {
  challenge = crypto.randomUUID()
  tellApp('onAuthChallengeRequired', { requestId: challenge, spec })
}
const answerChallenge = (answer) => {
  if (!challenge || answer?.requestId !== challenge) return
  challenge = undefined
  if (answer.completion?.secret) submit({ challenge_secret: answer.completion.secret })
  else complain('Confirm that it is you to save these details.')
}`

export function addRecipientForm(pages: Hono, addresses: Addresses, form: string): void {
  // Both routes look only in the ledger of the caller, so an id that is not in it is answered as a
  // missing recipient. It throws, and therefore has to be called inside `catchApiErrors`.
  const read = (headers: Headers, id: string) => {
    const caller = callerOf(headers, addresses)
    const recipient = findRecipient(caller.ledger, id)
    if (!recipient) throw missing('recipient')
    return { recipient, user: caller.user }
  }
  pages.get(`${form}/:recipient`, (context) =>
    catchApiErrors(context, async () => {
      const { recipient } = read(context.req.raw.headers, context.req.param('recipient'))
      // Pairs of name and label, which is the shape that the page's script takes apart. A field
      // without a label shows its own name.
      const fields = fieldsOf(recipient).map((name) => [name, labels[name] ?? name])
      return context.json({ name: recipient.name ?? recipient.email, fields })
    }),
  )
  pages.post(`${form}/:recipient`, (context) =>
    catchApiErrors(context, async () => {
      const { recipient, user } = read(context.req.raw.headers, context.req.param('recipient'))
      const given = await context.req.json<Record<string, string | undefined>>()
      // Blank text counts as missing. A US recipient with nothing due and no open account needs
      // two fields; sending a routing number and a few spaces for the account leaves
      // `account_number` open, and the answer is a 400.
      const open = fieldsOf(recipient).filter((name) => !given[name]?.trim())
      if (open.length > 0) {
        throw new ApiError(400, { message: `Still missing: ${open.map((name) => labels[name]).join(', ')}.` })
      }
      // Comes after the check for missing fields and before `save`, so a submission that is
      // refused here leaves the record as it was. The page's script then submits again with
      // `challenge_secret`.
      if (pageFaultsOf(user).recipientNeedsStepUp) {
        requireStepUp('recipient_details_submit', given['challenge_secret'])
      }
      save(recipient, (name) => given[name]?.trim() ?? '')
      return context.json({ ok: true })
    }),
  )
}

function save(recipient: Recipient, read: (name: string) => string): void {
  if (recipient.due.includes('representative_given_name')) {
    const [givenName, surname] = [read('representative_given_name'), read('representative_surname')]
    recipient.person = { givenName, surname }
    // A name that the recipient already has is kept; only one without a name takes it from the
    // person.
    recipient.name ??= `${givenName} ${surname}`
  }
  if (recipient.due.includes('representative_addresses_residential_line1')) {
    const line1 = read('representative_addresses_residential_line1')
    recipient.address = { line1, city: read('representative_addresses_residential_city') }
  }
  // The same test as in `fieldsOf`, so an account is added just when its number was asked for.
  // Only the last four digits are stored: 000123456789 becomes 6789. A routing number that was not
  // given is stored as null.
  if (!hasAccount(recipient)) {
    const { country } = recipient
    recipient.methods.push({
      id: newId('usba'),
      created: currentTime(),
      kind: 'bank_account',
      bank: 'Union Trust',
      routingNumber: read('routing_number') || null,
      last4: read('account_number').slice(-4),
      country,
      currency: currencyIn(country),
      schemes: schemesIn(country),
    })
  }
  // Has to come last, because the conditions above read `due` to know which answers to take.
  recipient.due = []
}
