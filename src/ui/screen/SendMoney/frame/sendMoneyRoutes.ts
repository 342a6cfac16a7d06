import { router } from '@/navigation/router'

export const BALANCES_PATH = '/(signedIn)/(merchant_root)/(root)/balances'

/** Closes all of the flow's screens. While something would be lost, the flow asks first. */
export const closeSendMoneyFlow = () => router.dismissTo(BALANCES_PATH)

type CreateRecipientParams = { recipientEmail?: string; animation?: 'none' }

export const getCreateRecipientHref = (params: CreateRecipientParams = {}) => ({
  pathname: '/sendMoneyFlow/createRecipient' as const,
  params,
})

export const hasNoAnimation = (params: object | undefined): boolean =>
  params !== undefined && 'animation' in params && params.animation === 'none'
