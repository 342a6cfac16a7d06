/*
 * Keeps the shared state of the card creation flow in one React context and gives each step a
 * limited part of it. The provider gets the flow from useFlow, which joins local state, the
 * server's setup answer and the setters. A step passes its name to useCreateCardFlowContext, which
 * runs the matching function in slices on the flow. Steps move on by setting currentStep, and
 * createdCard has to be set by the time the result or wallet step reads its slice.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { lookUp } from '@/utils/lookUp'
import { useStable } from '@/utils/useStable'
import { isFirstLoad } from '../../core/isFirstLoad'
import type { CardCardoraCapability } from '../record/cardPrograms'
import type { BinSponsor, CreatedCard } from './cardFormRecords'
import useDirectCardsCreateSetupQuery from './useDirectCardsCreateSetupQuery'

export type CreateCardStep =
  /** The account has to move to another card program first. */
  'migrate-card-program' | 'create-card' | 'create-cardholder' | 'card-result' | 'add-to-wallet'

type SpendingLimit = { amount: number; interval: string }

type FlowState = {
  currentStep: CreateCardStep
  selectedCardholderId: string
  cardNickname: string
  /** The account that the card spends from. */
  financialAccountId: string
  cardCardoraCapability: CardCardoraCapability | null
  cardType: 'physical' | 'virtual'
  activateCard: boolean
  shipPhysicalCard: boolean
  spendingLimits: readonly SpendingLimit[]
  createdCard: CreatedCard | null
  binSponsor: BinSponsor | null
  migrationComplete: boolean
}

const initialState: FlowState = {
  currentStep: 'create-card',
  selectedCardholderId: '',
  cardNickname: '',
  financialAccountId: '',
  cardCardoraCapability: null,
  cardType: 'virtual',
  activateCard: true,
  shipPhysicalCard: false,
  spendingLimits: [],
  createdCard: null,
  binSponsor: null,
  migrationComplete: false,
}

/**
 * Taken from the hook's return type, so a value added in useFlow is known to the slices without a
 * second declaration.
 */
type Flow = ReturnType<typeof useFlow>

/**
 * Null marks the absence of a provider, which the hook below turns into an error.
 */
const CreateCardFlowContext = createContext<Flow | null>(null)

type ProviderProps = {
  /** Reads the server's suggestions for the new card. Without it the steps load what they need themselves. */
  token?: MaybeToken
  /**
   * Read only when the provider mounts, because useState ignores later initial values. Changing
   * this prop afterwards does not change the selected account.
   */
  initialFinancialAccountId?: string
  children: ReactNode
}

/** Holds what the steps of creating a card share, for as long as the flow is open. */
export function CreateCardFlowProvider({ children, ...options }: ProviderProps) {
  return <CreateCardFlowContext value={useFlow(options)}>{children}</CreateCardFlowContext>
}

function useFlow({ token, initialFinancialAccountId = '' }: Omit<ProviderProps, 'children'>) {
  const [state, setState] = useState({ ...initialState, financialAccountId: initialFinancialAccountId })
  const query = useDirectCardsCreateSetupQuery({ token, skip: !token, component: 'CreateCardFlowProvider' })
  // Turns a null answer into undefined, so the steps have just one form of "no setup" to handle.
  const setup = query.data?.v1MoneyManagementDirectCardsCreateSetup ?? undefined
  const setupLoading = isFirstLoad(query)
  const setupError = query.error

  // The empty dependency list works because the setters use nothing but setState and its updater
  // form, so they keep their identity between renders. Each update starts from the current state,
  // so two setters called in a row both take effect instead of the second undoing the first.
  const setters = useMemo(() => {
    // The key fixes the type of the value: set('cardType') accepts 'physical' or 'virtual' and
    // nothing else.
    const set =
      <Key extends keyof FlowState>(key: Key) =>
      (value: FlowState[Key]) =>
        setState((current) => ({ ...current, [key]: value }))
    return {
      setCurrentStep: set('currentStep'),
      setSelectedCardholderId: set('selectedCardholderId'),
      setCardNickname: set('cardNickname'),
      // Writes both fields in one update, so no render sees a new account with the capability of
      // the previous one.
      setSelectedFinancialAccountAndCapability: (selected: {
        id: string
        capability: CardCardoraCapability | null
      }) =>
        setState((current) => ({
          ...current,
          financialAccountId: selected.id,
          cardCardoraCapability: selected.capability,
        })),
      setCardType: set('cardType'),
      setActivateCard: set('activateCard'),
      setShipPhysicalCard: set('shipPhysicalCard'),
      setSpendingLimits: set('spendingLimits'),
      setCreatedCard: set('createdCard'),
      setBinSponsor: set('binSponsor'),
      setMigrationComplete: set('migrationComplete'),
    }
  }, [])

  // Each component that reads a context renders again when the value's identity changes. The memo
  // keeps a provider render that changed nothing here from reaching the steps.
  return useMemo(
    () => ({
      ...state,
      setup,
      setupLoading,
      setupError,
      migrationNeeded: false,
      isUsingMMAPI: false,
      isShadow: false,
      ...setters,
    }),
    [state, setup, setupLoading, setupError, setters],
  )
}

/** What each step may read and do. */
const slices = {
  'migrate-card-program': ({ setMigrationComplete }: Flow) => ({ setMigrationComplete }),
  'create-card': (flow: Flow) => ({
    selectedCardholderId: flow.selectedCardholderId,
    financialAccountId: flow.financialAccountId,
    ...getSetup(flow),
    setSelectedCardholderId: flow.setSelectedCardholderId,
    setCardNickname: flow.setCardNickname,
    setSelectedFinancialAccountAndCapability: flow.setSelectedFinancialAccountAndCapability,
    setCardType: flow.setCardType,
    setActivateCard: flow.setActivateCard,
    setShipPhysicalCard: flow.setShipPhysicalCard,
    setSpendingLimits: flow.setSpendingLimits,
    setCreatedCard: flow.setCreatedCard,
    setBinSponsor: flow.setBinSponsor,
    // Call it after setCreatedCard or in the same batch of updates. The result step computes its
    // slice on its first render and throws if there is no card yet.
    onNext: () => flow.setCurrentStep('card-result'),
    onCreateCardholder: () => flow.setCurrentStep('create-cardholder'),
  }),
  'create-cardholder': (flow: Flow) => ({
    binSponsor: flow.binSponsor,
    ...getSetup(flow),
    setSelectedCardholderId: flow.setSelectedCardholderId,
    goToCreateCard: () => flow.setCurrentStep('create-card'),
  }),
  'card-result': (flow: Flow) => ({
    createdCard: requireCreatedCard(flow, 'card_result'),
    cardCardoraCapability: flow.cardCardoraCapability,
    onAddToWalletManually: () => flow.setCurrentStep('add-to-wallet'),
  }),
  'add-to-wallet': (flow: Flow) => ({ createdCard: requireCreatedCard(flow, 'add_to_wallet') }),
} satisfies Record<CreateCardStep, (flow: Flow) => object>

/**
 * Defined below slices, which is fine because the slices call it only when a step renders, after
 * the module has loaded.
 */
const getSetup = ({ isUsingMMAPI, isShadow, setup, setupLoading, setupError }: Flow) => ({
  isUsingMMAPI,
  isShadow,
  setup,
  setupLoading,
  setupError,
})

/**
 * Narrows createdCard to a value that is not null for the steps that cannot do without it. It
 * throws while the step renders, and the message names that step.
 */
function requireCreatedCard({ createdCard }: Flow, step: string): CreatedCard {
  if (!createdCard) throw new Error(`[CreateCardFlow] createdCard is null on ${step} step`)
  return createdCard
}

/** The step's part of the flow. It keeps its identity until something in it changes. */
export function useCreateCardFlowContext<Step extends CreateCardStep>(
  step: Step,
): ReturnType<(typeof slices)[Step]> {
  const flow = useContext(CreateCardFlowContext)
  if (!flow) throw new Error('[useCreateCardFlowContext] must be used within CreateCardFlowProvider')
  // Any change to the flow runs this again and builds a new object, even if the change lies
  // outside this step's part. That is why the result still goes through useStable.
  const slice = useMemo(() => {
    const getSlice = lookUp<(from: Flow) => object>(slices, step)
    // The satisfies check on slices already makes a missing step a type error. This guard is for a
    // name that gets past the types at runtime.
    if (!getSlice) throw new Error(`[CreateCardFlow] Unhandled step: ${step}`)
    return getSlice(flow)
  }, [flow, step])
  return useStable(slice) as ReturnType<(typeof slices)[Step]>
}
