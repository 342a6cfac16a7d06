/*
 * Works out from the account, the session, the phone and the currency which payment methods to
 * list, and whether each can be used now. Being listed and being usable are separate: a listed
 * method may be unusable, and the problems returned beside the list supply the explanation for Tap
 * to Pay. Everything is derived anew on each render.
 */
import { getCanManuallyChargeCard } from '@/session/access/accountPredicates'
import { useEnablement } from '@/session/access/enablements'
import { useSession } from '@/session/records/useSession'
import { isCurrencySupportedForTtp } from '@/ui/screen/TapToPay/isCurrencySupportedForTtp'
import { getAndroidSecurityPatchDaysLeft } from '@/ui/screen/TapToPay/securityPatch'
import type { useTapToPayStatus } from '@/ui/screen/TapToPay/useTapToPayStatus'
import { useIntl } from '@wisp/intl'
import { methodMessages as messages } from './methodMessages'
import type { OfferedMethod } from './useSelectedMethod'

/** Which methods this account has, and which of them can be used now. */
export function useAvailability(
  currency: string,
  { tapToPayStatus, isDeviceSupported, deviceSupportError }: ReturnType<typeof useTapToPayStatus>,
) {
  const intl = useIntl()
  const { sessionInfo, testMode } = useSession()
  const canCreatePayment = useEnablement('CreatePayment').isEnabled
  const canCreateInvoice = useEnablement('CreateInvoice').isEnabled
  const account = sessionInfo?.account

  // Test mode lifts only the check of charges_enabled, not the one for manual charges. A missing
  // charges_enabled does not block, only an explicit false does.
  const canCharge = getCanManuallyChargeCard(account) && (testMode || account?.charges_enabled !== false)
  const patchDaysLeft = getAndroidSecurityPatchDaysLeft()
  // Null sets no limit, and the last day still counts as valid: 0 days left is usable, -1 is
  // expired.
  const isPatchExpired = patchDaysLeft !== null && patchDaysLeft < 0
  // A reader stands in the business's own country.
  const { supported, expectedCurrency } = isCurrencySupportedForTtp(account?.address?.country, currency)
  // While the phone is being checked isDeviceSupported is undefined, and the method stays usable
  // until the answer is false.
  const canTap = canCharge && isDeviceSupported !== false && supported && !isPatchExpired

  // The order of the pushes is the order of the list. A country without Tap to Pay drops the entry
  // altogether, whereas the other obstacles keep it and mark it unusable.
  const offered: OfferedMethod[] = []
  if (canCreatePayment && tapToPayStatus !== 'disabled_in_country') {
    offered.push({ type: 'tap_to_pay', isUsable: canTap })
  }
  if (canCreatePayment) offered.push({ type: 'card_payment', isUsable: canCharge })
  if (canCreateInvoice) offered.push({ type: 'invoice_payment', isUsable: true })
  return {
    offered,
    tapToPayProblems: {
      isDeviceSupported,
      supportErrorCode: deviceSupportError?.code,
      currencyNotSupported: supported
        ? undefined
        : intl.formatMessage(messages.currencyNotSupported, {
            currency: expectedCurrency?.toUpperCase() ?? '',
          }),
      patchExpiredMessage: isPatchExpired ? intl.formatMessage(messages.patchExpired) : undefined,
    },
  }
}
