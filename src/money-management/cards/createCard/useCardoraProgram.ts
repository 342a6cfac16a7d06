import { useMemo } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { isFirstLoad } from '../../core/isFirstLoad'
import { chooseCardoraProgram } from './cardRules'
import useProgramsListQuery, { type CardoraProgram } from './useProgramsListQuery'

/** The program of a new card, or null if none fits. */
export function useCardoraProgram({
  programs,
  financialAccountType,
  preferredNetworkForSfaCards,
}: Parameters<typeof chooseCardoraProgram<CardoraProgram>>[0]): CardoraProgram | null {
  return useMemo(
    () => chooseCardoraProgram({ programs, financialAccountType, preferredNetworkForSfaCards }),
    [programs, financialAccountType, preferredNetworkForSfaCards],
  )
}

/** The capability of a card's program, which decides its art when the business has several programs. */
export function useMultiProgramCardArtCapability(programId: string | null | undefined, token?: MaybeToken) {
  const query = useProgramsListQuery({
    token,
    fetchPolicy: 'cache-first',
    component: 'useMultiProgramCardArtCapability',
    skip: !programId,
  })
  const programs = query.data?.v1CardoraProgramsList?.data
  const capability = programs?.find(({ id }) => id === programId)?.capability ?? undefined
  return { capability, loading: isFirstLoad(query) }
}
