/*
 * Puts server errors into the user's language, for a refused request and for the requirements of
 * an account. Both hooks look the code up in `messages`, format the text if there is one, and
 * otherwise keep the server's. Codes without a text are reported from effects, so rendering itself
 * stays free of side effects.
 */
import { type ApolloError, getGraphQLErrorCode } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { useEffect, useMemo } from 'react'
import { lookUp } from '@/utils/lookUp'
import { useReports } from '../../core/scopedObservability'
import { messages } from './errorMessages'
import {
  getGraphQLErrorInvalidParam,
  getGraphQLUserError,
  mapErrorCodeToFieldId,
  type UserError,
  type UserErrorOptions,
} from './userErrors'

/** Why the server refused a recipient or a payout method, in the user's language where we have a text. */
export function useGetMaybeTranslatedUserError(
  error: ApolloError | null | undefined,
  { country, ...options }: UserErrorOptions & { country?: string | null } = {},
): UserError | undefined {
  const intl = useIntl()
  const reports = useReports()
  // This is a new object on each render, so the effect below depends on the code, a string, and
  // not on `userError`.
  const userError = getGraphQLUserError(error, options)
  const translation = lookUp(messages, userError?.code)

  // Undefined both when there is no error to show and when its text is known, so the effect has
  // one condition to check.
  const unknownCode = translation ? undefined : userError?.code
  useEffect(() => {
    if (!unknownCode) return
    reports.warning('unknown_api_error_needs_translation_message', {
      extras: {
        error,
        userErrorCode: unknownCode,
        errorCode: getGraphQLErrorCode(error),
        invalidParam: getGraphQLErrorInvalidParam(error),
      },
    })
  }, [error, reports, unknownCode])

  // Without a translation the server's text stands. Without a country the routing number text
  // falls to its `other` branch and says "routing number".
  if (!userError || !translation) return userError
  return { ...userError, message: intl.formatMessage(translation, { country: country ?? '' }) }
}

/**
 * A null list of errors counts as an empty one.
 */
type Requirement = {
  description: string | null
  errors: readonly { code: string | null; message: string | null }[] | null
}

/** What is wrong with the details that an account has given so far. */
export function useGetMaybeTranslatedRequirementErrors(
  requirements: readonly Requirement[] | null | undefined,
  businessType?: string | null,
): UserError[] {
  const intl = useIntl()
  const reports = useReports()
  // Flattens the errors of all requirements into one list, in order. It is memoized because the
  // effect below depends on it: a caller that passes a new array on each render would have the
  // same codes reported each time.
  const found = useMemo(
    () =>
      (requirements ?? []).flatMap(({ description, errors }) =>
        (errors ?? []).map(({ code, message }) => ({ requirement: description, code: code ?? '', message })),
      ),
    [requirements],
  )
  // Reports once per untranslated error, so a code that occurs under two requirements is reported
  // twice, each time with its own requirement.
  useEffect(() => {
    for (const { requirement, code } of found) {
      if (lookUp(messages, code)) continue
      reports.error('translation_message_missing_for_requirement_error_code', {
        extras: { requirement, code },
      })
    }
  }, [found, reports])

  return useMemo(
    () =>
      found.map(({ code, message }) => {
        // The result keeps the order of `found`. An untranslated error without a server text gets
        // an empty message but stays in the list.
        const translation = lookUp(messages, code)
        return {
          type: 'invalid_request_error',
          code,
          message: translation ? intl.formatMessage(translation) : (message ?? ''),
          param: mapErrorCodeToFieldId(code, businessType),
        }
      }),
    [found, businessType, intl],
  )
}
