/*
 * Chooses what a user sees when a flow can't go on for lack of a permission. If the token's
 * permissions are unknown, a general content error appears, because the advice to ask an
 * administrator rests on knowing what the token lacks.
 */
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { hasUnknownPermissions } from '@/transport/tokens/tokenFields'
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { message, useIntl } from '@wisp/intl'
import { ContentErrorView } from './ContentErrorView'

const texts = {
  title: message({
    id: 'tillbook_app.no_access.title',
    defaultMessage: "You don't have permission to do this",
  }),
  hint: message({
    id: 'tillbook_app.no_access.hint',
    defaultMessage: 'An administrator of your account can change what you have access to.',
  }),
}

/** For a flow that needs a permission which its token lacks. */
export function NoAccessView({ token }: { token: CapabilityToken | undefined }) {
  const intl = useIntl()
  if (hasUnknownPermissions(token)) return <ContentErrorView />
  return <FailureScreen title={intl.formatMessage(texts.title)} message={intl.formatMessage(texts.hint)} />
}
