import { useFocusEffect } from 'expo-router'
import { createContext, useCallback, useContext } from 'react'
import type { SubmitCurrency } from '@/money-management/accounts/lifecycle/addCurrencySteps'
import { router } from '@/navigation/router'

type AddCurrencyFlow = {
  financialAccountId: string
  /** Set while the flow takes input. */
  onSubmit: SubmitCurrency | undefined
  /** Returns to the list and reads the account anew. */
  restart: () => void
}

export const AddCurrencyFlowContext = createContext<AddCurrencyFlow | null>(null)

export function useAddCurrencyFlow(): AddCurrencyFlow {
  const flow = useContext(AddCurrencyFlowContext)
  if (!flow) throw new Error('useAddCurrencyFlow must be used within AddCurrencyFlowLayout')
  return flow
}

export const returnToList = (financialAccountId: string) =>
  router.dismissTo({ pathname: '/addCurrencyFlow', params: { financialAccountId } })

/** For a later step that has nothing to show, as after a reload. */
export function RedirectToList() {
  const { financialAccountId } = useAddCurrencyFlow()
  useFocusEffect(useCallback(() => returnToList(financialAccountId), [financialAccountId]))
  return null
}
