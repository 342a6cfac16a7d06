import { ApolloError } from '@wisp/data'
import { useEffect, useMemo, useRef } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useReports } from '@/observability/useReports'

type Extras = Record<string, unknown>

/** How an extractor says what is wrong with a result. An `error` fails the story. */
export type Reporter = {
  error: (message: string, extras?: Extras) => void
  warning: (message: string, extras?: Extras) => void
  warnInDev: (...values: unknown[]) => void
}

/** Turns a report's table into records. */
export type Extractor<Source, Row> = (source: Source, reporter: Reporter) => Row[]

type Problem = { level: 'error' | 'warning'; message: string; extras?: Extras }

function extract<Source, Row>(extractor: Extractor<Source, Row>, source: Source) {
  const problems: Problem[] = []
  const rows = extractor(source, {
    error: (message, extras) => problems.push({ level: 'error', message, extras }),
    warning: (message, extras) => problems.push({ level: 'warning', message, extras }),
    warnInDev: (...values) => {
      if (__DEV__) AppLogger.warn('[DataStory]', ...values)
    },
  })
  const errorMessage = problems.filter(({ level }) => level === 'error').at(-1)?.message
  return { rows, problems, error: errorMessage === undefined ? null : new ApolloError({ errorMessage }) }
}

/** Extracts a result's rows, and reports its problems once, after the render. Undefined without a result. */
export function useExtraction<Source, Row>(
  extractor: Extractor<Source, Row>,
  source: Source | null | undefined,
): { rows: Row[]; error: ApolloError | null } | undefined {
  const reports = useReports()
  // Lists compare the rows by identity.
  const extraction = useMemo(() => (source ? extract(extractor, source) : undefined), [extractor, source])
  const reported = useRef<unknown>(undefined)
  useEffect(() => {
    if (reported.current === source) return
    reported.current = source
    for (const { level, message, extras } of extraction?.problems ?? []) {
      reports[level](new Error(message), { extras })
    }
  }, [extraction, reports, source])
  return extraction
}
