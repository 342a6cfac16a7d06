/*
 * Supplies the shared approval provider with the controller that opens the approval screen, so
 * callers pass just their children.
 */
import type { ReactNode } from 'react'
import { ApprovalModalProvider as Provider } from '@/money-management/approvals/ApprovalModalProvider'
import { ApprovalModalController } from './ApprovalModalController'

export function ApprovalModalProvider({ children }: { children: ReactNode }) {
  return <Provider modal={<ApprovalModalController />}>{children}</Provider>
}
