import { randomUUID } from 'expo-crypto'
import { z } from 'zod'
import type { Href } from '@/navigation/href'
import { AppLogger } from '@/observability/AppLogger'
import { onSessionChange } from '@/session/provider/sessionResets'
import { createStore } from '@/storage/createStore'
import { createUserStorage } from '@/storage/createUserStorage'
import { StorageDataError, StorageKeyNotFoundError } from '@/storage/storageErrors'
import { keepNumber } from '@/ui/money/amountField'
import { daysFrom, getCurrencyDigits, ZonedDate } from '@wisp/intl'

export const createPaymentTypeSchema = z.enum(['tap_to_pay', 'card_payment', 'invoice_payment'])

/** Tap to pay: the phone itself is the card reader. Card: entered in the payment sheet. */
export type CreatePaymentType = z.infer<typeof createPaymentTypeSchema>

export type PaymentCustomer = { id: string; name: string | null; email: string | null }

type State = {
  /** Identifies one run of the flow in its analytics events. */
  flowId: string
  /** Whole seconds since 1970. */
  startTime: number
  /** As picked. */
  invoiceDueDate?: Date
  source?: string
  sourceId?: string
  /** Lower case. */
  currency?: string
  /** Minor units. */
  amount?: number
  /** The amount as typed, if the currency has changed since. */
  typed?: { amount: number; currency: string }
  description?: string
  customer?: PaymentCustomer
  preselectedPaymentMethod?: CreatePaymentType
}

function createState(): State {
  return { flowId: randomUUID(), startTime: Math.floor(Date.now() / 1000) }
}

/** The picked day, or else the 30th after the run's start by the calendar of `timeZone`. */
const getDueDate = ({ invoiceDueDate, startTime }: State, timeZone: string) =>
  invoiceDueDate ?? daysFrom(new ZonedDate(startTime * 1000, timeZone), 30)

const store = createStore(createState())

/** Read when the flow closes. Changing them renders nothing. */
type Outcome = {
  originRoute?: Href
  wasSuccessful: boolean
  paymentObjectId?: string
  selectedPaymentType?: CreatePaymentType
}
let outcome: Outcome = { wasSuccessful: false }

const lastMethod = createUserStorage('lastSelectedPaymentMethod', createPaymentTypeSchema)

const set = (changes: Partial<State>) => store.set({ ...store.getState(), ...changes })

/** The payment flow's entered values and the facts of its run, which last until the next `reset`. */
export const createPaymentStore = {
  reset: (): void => {
    outcome = { wasSuccessful: false }
    store.set(createState())
  },

  useFlowId: () => store.useSelector(({ flowId }) => flowId),
  useStartTime: () => store.useSelector(({ startTime }) => startTime),
  useSource: () => store.useSelector(({ source }) => source),
  useSourceId: () => store.useSelector(({ sourceId }) => sourceId),
  useCurrency: () => store.useSelector(({ currency }) => currency),
  useAmount: () => store.useSelector(({ amount }) => amount),
  useDescription: () => store.useSelector(({ description }) => description),
  useCustomer: () => store.useSelector(({ customer }) => customer),
  useInvoiceDueDate: (timeZone: string) =>
    getDueDate(
      store.useSelector((state) => state),
      timeZone,
    ),
  usePreselectedPaymentMethod: () =>
    store.useSelector(({ preselectedPaymentMethod }) => preselectedPaymentMethod),

  setSource: (source?: string, sourceId?: string) => set({ source, sourceId }),
  setCurrency: (currency?: string) => set({ currency }),
  setAmount: (amount?: number) => set({ amount, typed: undefined }),
  /** Keeps the number that was typed, so that a currency chosen by mistake does not round it for good. */
  changeCurrency(currency: string, previous: string): void {
    const { amount, typed = amount ? { amount, currency: previous } : undefined } = store.getState()
    set({
      currency,
      typed,
      amount:
        typed && keepNumber(typed.amount, getCurrencyDigits(typed.currency), getCurrencyDigits(currency)),
    })
  },
  setDescription: (description?: string) => set({ description }),
  setCustomer: (customer?: PaymentCustomer) => set({ customer }),
  /** Updates the chosen customer. Any other is ignored. */
  updateCustomer({ id, name, email }: PaymentCustomer): void {
    if (store.getState().customer?.id === id) set({ customer: { id, name, email } })
  },
  setInvoiceDueDate: (invoiceDueDate: Date) => set({ invoiceDueDate }),
  setPreselectedPaymentMethod: (preselectedPaymentMethod?: CreatePaymentType) =>
    set({ preselectedPaymentMethod }),

  getFlowId: () => store.getState().flowId,
  getStartTime: () => store.getState().startTime,
  getCurrency: () => store.getState().currency,
  getAmount: () => store.getState().amount,
  getDescription: () => store.getState().description,
  getCustomer: () => store.getState().customer,
  getCustomerId: () => store.getState().customer?.id,
  getInvoiceDueDate: (timeZone: string) => getDueDate(store.getState(), timeZone),

  /** Where closing the flow leads. `reset` clears it, so set it afterwards. */
  getOriginRoute: () => outcome.originRoute,
  setOriginRoute: (originRoute: Href) => void (outcome.originRoute = originRoute),
  clearOriginRoute: () => void (outcome.originRoute = undefined),

  getWasSuccessful: () => outcome.wasSuccessful,
  getPaymentObjectId: () => outcome.paymentObjectId,
  setFlowOutcome(wasSuccessful: boolean, paymentObjectId?: string): void {
    outcome = { ...outcome, wasSuccessful, paymentObjectId }
  },
  getSelectedPaymentType: () => outcome.selectedPaymentType,
  setSelectedPaymentType: (type: CreatePaymentType) => void (outcome.selectedPaymentType = type),

  /** The method that the user chose last, also before this launch. Never rejects. */
  async loadLastSelectedPaymentMethod(): Promise<CreatePaymentType | undefined> {
    try {
      return await lastMethod.read()
    } catch (error) {
      if (!(error instanceof StorageKeyNotFoundError) && !(error instanceof StorageDataError)) {
        AppLogger.error('[createPaymentStore] Failed to load last selected payment method:', error)
      }
      return undefined
    }
  },
  saveLastSelectedPaymentMethod: (method: CreatePaymentType) => lastMethod.update(method),
}

// One account's customer must not be charged in another.
onSessionChange(createPaymentStore.reset)
