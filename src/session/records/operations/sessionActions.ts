import { useMemo } from 'react'
import useConfirmEmailMutation from './useConfirmEmailMutation'
import useDeleteSessionMutation from './useDeleteSessionMutation'
import useRegisterDeviceTokenMutation from './useRegisterDeviceTokenMutation'
import useSendPhoneCodeMutation from './useSendPhoneCodeMutation'
import useSwitchMerchantMutation from './useSwitchMerchantMutation'
import useWebAuthnTokenMutation from './useWebAuthnTokenMutation'

export const useConfirmEmailAction = () => useConfirmEmailMutation()[0]
export const useDeleteSessionAction = () => useDeleteSessionMutation()[0]
// The app does it by itself, and it changes none of the data that screens show.
export const useRegisterDeviceTokenAction = () => useRegisterDeviceTokenMutation({ changesNothing: true })[0]
// It changes the session, and none of the data that screens show.
export const useSwitchMerchantAction = () => useSwitchMerchantMutation({ changesNothing: true })[0]

export function useReauthenticationMutationActions() {
  const [sendPhoneCode] = useSendPhoneCodeMutation()
  const [webAuthnToken] = useWebAuthnTokenMutation()
  // Memoized: the reauthentication flow keeps this object while it waits for the user.
  return useMemo(() => ({ sendPhoneCode, webAuthnToken }), [sendPhoneCode, webAuthnToken])
}
