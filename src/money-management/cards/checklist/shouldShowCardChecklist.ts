/*
 * Decides whether a card still gets its checklist: it has to be active or inactive, with no
 * authorization and no dispute. The hook runs one query for each kind of record, each under its
 * own right, and hands the counts to a pure function. A count is undefined after an error, without
 * the right or before an answer, and that hides the checklist.
 */
import { checkPermissions } from '@wisp/data'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { toV1Context } from './CardChecklistHeadless'
import useChecklistAuthorizationsQuery from './useChecklistAuthorizationsQuery'
import useChecklistDisputesQuery from './useChecklistDisputesQuery'

const isUsable = (cardStatus: string) => cardStatus === 'active' || cardStatus === 'inactive'

/** A card that has been used needs no first steps. */
export const shouldShowCardChecklist = ({
  cardStatus,
  authorizationCount,
  disputeCount,
}: {
  cardStatus: string
  authorizationCount: number | undefined
  disputeCount: number | undefined
}): boolean => isUsable(cardStatus) && authorizationCount === 0 && disputeCount === 0

/** False until both the card's authorizations and its disputes are known. */
export function useShouldShowCardChecklist(
  cardId: string,
  token: MaybeToken,
  { cardStatus, liveMode }: { cardStatus: string; liveMode: boolean },
): boolean {
  const authorizationsToken = checkPermissions(token, { Query_v1CardoraAuthorizations: true })
  const disputesToken = checkPermissions(token, { Query_v1CardoraDisputes: true })
  // One record is enough, since the only question is whether the list is empty.
  const shared = {
    variables: { input: { card: cardId, limit: 1 }, v1Context: toV1Context(liveMode) },
    component: 'ShouldShowCardChecklist',
  }
  const authorizations = useChecklistAuthorizationsQuery({
    ...shared,
    token: authorizationsToken,
    skip: !isUsable(cardStatus) || !authorizationsToken,
  })
  const disputes = useChecklistDisputesQuery({
    ...shared,
    token: disputesToken,
    skip: !isUsable(cardStatus) || !disputesToken,
  })
  // An error discards the count even if earlier data is still at hand, so a stale 0 cannot bring
  // the checklist up.
  return shouldShowCardChecklist({
    cardStatus,
    authorizationCount: authorizations.error
      ? undefined
      : authorizations.data?.v1CardoraAuthorizations?.data.length,
    disputeCount: disputes.error ? undefined : disputes.data?.v1CardoraDisputes?.data.length,
  })
}
