/*
 * Loads the card programs and passes their limits to a render function as a table, or says that it
 * is still loading or has failed. The answer goes through the duplicate check and the table
 * builder, and a failure in either is enough for `error`. Nothing is drawn here.
 */
import { type ReactNode, useEffect, useMemo } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { useIntl } from '@wisp/intl'
import { isFirstLoad } from '../../core/isFirstLoad'
import { useReports } from '../../core/scopedObservability'
import type { CardCardoraCapability } from '../record/cardPrograms'
import { buildProgramLimitsTable, findDuplicateEnrollment, type ProgramLimitsTable } from './programLimits'
import useProgramCardLimitsQuery from './useProgramCardLimitsQuery'

/**
 * Gives each key of the table the type undefined, so that callers can destructure `columns` and
 * `rows` before they look at `status`.
 */
type None = Partial<Record<keyof ProgramLimitsTable, undefined>>

export type ProgramLimitsResult =
  ({ status: 'success' } & ProgramLimitsTable) | ({ status: 'loading' | 'error' } & None)

type CardProgramLimitsHeadlessProps = {
  /** Of the prepaid program to show beside the managed charge card. */
  cardCardoraCapability: CardCardoraCapability
  token: MaybeToken
  children: (result: ProgramLimitsResult) => ReactNode
}

/** The limits that the card programs themselves set, whatever the business allows on a card. */
export function CardProgramLimitsHeadless({
  cardCardoraCapability,
  token,
  children,
}: CardProgramLimitsHeadlessProps) {
  const intl = useIntl()
  const reports = useReports()
  const query = useProgramCardLimitsQuery({
    token,
    variables: { input: {} },
    component: 'CardProgramLimitsHeadless',
  })
  const programs = query.data?.v1CardoraProgramsList?.data
  // `findDuplicateEnrollment` builds a new object on each call. Without the memo, the effect below
  // would see a change and report again on every render.
  const duplicate = useMemo(
    () => programs && findDuplicateEnrollment(programs, cardCardoraCapability),
    [programs, cardCardoraCapability],
  )
  useEffect(() => {
    if (!duplicate) return
    reports.error('[CardProgramLimitsHeadless] Unexpected program enrollment', { extras: duplicate })
  }, [duplicate, reports])

  if (isFirstLoad(query)) return children({ status: 'loading' })
  const table = programs && buildProgramLimitsTable(intl, programs, cardCardoraCapability)
  // An error wins over data that is still there. A business with no matching programs does not end
  // here, as its empty table is still an object.
  if (query.error || duplicate || !table) return children({ status: 'error' })
  return children({ status: 'success', ...table })
}
