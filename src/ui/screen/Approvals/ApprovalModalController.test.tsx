/*
 * Renders the controller at a path from the table, with the navigation modules and the approval
 * state mocked, and compares the router call and its target with the table's.
 */
import { render } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { ApprovalModalController } from './ApprovalModalController'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables whose names
 * start with `mock`. The value is read at render, so a test sets it first.
 */
let mockPathname = ''
jest.mock('expo-router', () => ({ usePathname: () => mockPathname }))
jest.mock('@/navigation/router', () => ({ router: { replace: jest.fn(), navigate: jest.fn() } }))
jest.mock('@/money-management/approvals/ApprovalModalContext', () => ({ useApprovalModalState: () => ({}) }))

const root = '/(signedIn)/(merchant_root)'
const { replace, navigate } = jest.mocked(router)

test.each([
  ['/createPayment/chooseMethod', replace, `${root}/createPayment/approvalConfirmation`],
  // Another flow, whose input must not be lost.
  ['/createPaymentLink', navigate, `${root}/approvalConfirmation`],
])('from %s', (pathname, move, target) => {
  mockPathname = pathname
  render(<ApprovalModalController />)
  expect(move).toHaveBeenCalledWith(target)
})
