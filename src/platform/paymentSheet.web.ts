import { askInNativeDialog } from './nativeDialog.web'
import type {
  IntentCreationResult,
  PaymentSheet,
  PaymentSheetError,
  PaymentSheetOptions,
  PaymentSheetResult,
} from './paymentSheet.types'
import { settings } from './settings'

/** The local backend knows these two. The browser's sheet never takes a card number. */
const sampleCards = { pm_sample_accepted: 'Visa •••• 1881', pm_sample_declined: 'Visa •••• 0404' }
type SampleCard = keyof typeof sampleCards

const failed = (message: string, type?: string) => ({ error: { code: 'Failed' as const, message, type } })
const canceled: PaymentSheetError = { code: 'Canceled', message: 'The sheet was closed.' }

type PreparedOptions = Omit<PaymentSheetOptions, 'customerEphemeralKeySecret'>

let prepared: PreparedOptions | undefined
let chosen: SampleCard | undefined

async function askForCard(options: PreparedOptions, problem?: string): Promise<SampleCard | undefined> {
  const choice = await askInNativeDialog<SampleCard | 'cancel'>(
    'Payment sheet',
    [options.primaryButtonLabel, options.merchantDisplayName, problem ?? 'Choose a sample card.'],
    [
      ['pm_sample_accepted', { label: `${sampleCards.pm_sample_accepted}, accepted`, tone: 'main' }],
      ['pm_sample_declined', { label: `${sampleCards.pm_sample_declined}, declined` }],
      ['cancel', { label: 'Cancel' }],
    ],
  )
  return choice === 'cancel' ? undefined : choice
}

/** Asks the app for an intent, and confirms it with the card. */
async function submit(
  { intentConfiguration }: PreparedOptions,
  card: SampleCard,
): Promise<PaymentSheetResult> {
  const intent = await new Promise<IntentCreationResult>((resolve) =>
    intentConfiguration.confirmHandler({ id: card }, false, resolve),
  )
  if ('error' in intent) return intent
  const kind = 'amount' in intentConfiguration.mode ? 'payment_intents' : 'setup_intents'
  const [id] = intent.clientSecret.split('_secret_')
  try {
    // oxlint-disable-next-line no-restricted-globals -- like the SDK, it sends the client secret and no session
    const response = await fetch(`${settings.api}/v1/${kind}/${id}/confirm`, {
      method: 'POST',
      headers: { authorization: `Bearer ${intent.clientSecret}` },
      body: new URLSearchParams({ client_secret: intent.clientSecret, payment_method: card }),
    })
    if (response.ok) return {}
    const { error } = (await response.json()) as { error: { message: string; error_type?: string } }
    return failed(error.message, response.status === 429 ? 'rate_limit_error' : error.error_type)
  } catch {
    return failed('The connection failed. Please try again.', 'api_connection_error')
  }
}

const paymentSheet: PaymentSheet = {
  // The sample cards belong to nobody, so the customer's key is not even kept.
  async initPaymentSheet({ customerEphemeralKeySecret: _key, ...options }) {
    prepared = options
    chosen = undefined
    return {}
  },
  async presentPaymentSheet() {
    const options = prepared
    if (!options) return failed('The sheet was not initialized.')
    let problem: string | undefined
    // Like the phone's sheet, it stays open after a failure and shows the reason.
    for (;;) {
      const card = await askForCard(options, problem)
      if (!card) return { error: canceled }
      if (options.customFlow) {
        chosen = card
        return { paymentOption: { label: sampleCards[card] } }
      }
      const { error } = await submit(options, card)
      if (!error) return {}
      problem = error.message
    }
  },
  confirmPaymentSheetPayment: async () =>
    prepared && chosen ? submit(prepared, chosen) : failed('No card was chosen.'),
}

export const useZorvak = (): PaymentSheet => paymentSheet
