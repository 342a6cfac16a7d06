import type { ReactNode } from 'react'
import { type SendMoneyFlowStep, useCanShowSendMoneyStep } from '@/money-management'
import { RedirectTo } from '@/navigation/RedirectTo'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { NoAccessView } from '@/ui/money/NoAccessView'
import { checkPermissions } from '@wisp/data'

type Props = {
  step: SendMoneyFlowStep
  /** Those that the screen cannot do without. */
  permissions: Parameters<typeof checkPermissions>[1]
  /** Gets the token narrowed to the permissions, and the full one. Only here may the step's flow state be read. */
  children: (token: CapabilityToken, fullToken: CapabilityToken) => ReactNode
}

/** Shows a step once the earlier ones have been taken, and otherwise returns to the list of recipients. */
export function SendMoneyStep({ step, ...props }: Props) {
  if (!useCanShowSendMoneyStep(step)) return <RedirectTo path="/sendMoneyFlow/selectRecipient" />
  return (
    <WithMobileToken>
      {(token) => <StepContent key={`${token.ID} ${token.LIVE_MODE}`} token={token} {...props} />}
    </WithMobileToken>
  )
}

function StepContent({ token, permissions, children }: Omit<Props, 'step'> & { token: CapabilityToken }) {
  const currentToken = checkPermissions(token, permissions)
  // A phone that stays offline gets a token without permissions. The step must outlast it: it keeps what was typed, and
  // the request for a payout that may already have been made.
  const stepToken = useLastGoodValue(!currentToken, currentToken)
  const fullToken = useLastGoodValue(!currentToken, token)
  if (!stepToken) return <NoAccessView token={token} />
  return children(stepToken, fullToken)
}
