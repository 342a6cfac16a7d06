import { randomUUID } from 'expo-crypto'
import { deleteLocalFile } from '@/platform/localFile'
import { onSessionChange } from '@/session/provider/sessionResets'
import { createStore } from '@/storage/createStore'

export type CheckScanCustomer = { id: string; name?: string | null; email?: string | null }

export type CheckScanInvoice = {
  id: string
  paymentIntentId?: string
  /** When the flow started, in minor units. */
  amountRemaining: number
  customerId?: string
}

type State = {
  /** Identifies one run of the flow in its analytics events. */
  flowId: string
  /** Whole seconds since 1970. */
  startTime: number
  /** Lower case. */
  currency: string
  /** Minor units. */
  amount?: number
  description?: string
  frontImageUri?: string
  backImageUri?: string
  selectedCustomer?: CheckScanCustomer
  /** Only when the check pays an invoice. */
  invoiceContext?: CheckScanInvoice
  /** The server's own reason, on its way to the failure screen. */
  terminalFailureMessage: string | null
}

type InvoiceToPay = {
  invoiceId: string
  /** What remains to be paid, in minor units. */
  amount: number
  currency: string
  paymentIntentId?: string
  customerId?: string
}

const initialState: State = { flowId: '', startTime: 0, currency: 'usd', terminalFailureMessage: null }
const store = createStore(initialState)

const createState = (): State => ({
  ...initialState,
  flowId: randomUUID(),
  startTime: Math.floor(Date.now() / 1000),
})

/** Also deletes the pictures that the new state lacks: they show account numbers and signatures. */
function replace(next: State): void {
  const { frontImageUri, backImageUri } = store.getState()
  store.set(next)
  for (const uri of [frontImageUri, backImageUri])
    if (uri && uri !== next.frontImageUri && uri !== next.backImageUri) deleteLocalFile(uri)
}

const set = (changes: Partial<State>) => replace({ ...store.getState(), ...changes })

/** The check scan flow's state. It outlives the flow, until the next one starts. */
export const checkScanStore = {
  reset: () => replace(createState()),
  initFromInvoice: ({ invoiceId, amount, currency, paymentIntentId, customerId }: InvoiceToPay) =>
    replace({
      ...createState(),
      currency,
      amount,
      invoiceContext: { id: invoiceId, paymentIntentId, amountRemaining: amount, customerId },
    }),

  useFlowId: () => store.useSelector(({ flowId }) => flowId),
  useFrontImageUri: () => store.useSelector(({ frontImageUri }) => frontImageUri),
  useBackImageUri: () => store.useSelector(({ backImageUri }) => backImageUri),
  useAmount: () => store.useSelector(({ amount }) => amount),
  useCurrency: () => store.useSelector(({ currency }) => currency),
  useDescription: () => store.useSelector(({ description }) => description),
  useInvoiceContext: () => store.useSelector(({ invoiceContext }) => invoiceContext),
  useSelectedCustomer: () => store.useSelector(({ selectedCustomer }) => selectedCustomer),
  useTerminalFailureMessage: () =>
    store.useSelector(({ terminalFailureMessage }) => terminalFailureMessage ?? undefined),

  setFrontImageUri: (frontImageUri?: string) => set({ frontImageUri }),
  setBackImageUri: (backImageUri?: string) => set({ backImageUri }),
  removeImages: () => set({ frontImageUri: undefined, backImageUri: undefined }),
  setAmount: (amount?: number) => set({ amount }),
  setCurrency: (currency: string) => set({ currency }),
  setDescription: (description?: string) => set({ description }),
  setSelectedCustomer: (selectedCustomer?: CheckScanCustomer) => set({ selectedCustomer }),
  setTerminalFailureMessage: (message?: string) => set({ terminalFailureMessage: message ?? null }),

  /** Returns the message once, so that a later failure never shows it. */
  consumeTerminalFailureMessage(): string | undefined {
    const message = store.getState().terminalFailureMessage
    set({ terminalFailureMessage: null })
    return message ?? undefined
  },

  getState: store.getState,
}

// One account's check must not be paid into another.
onSessionChange(checkScanStore.reset)
