/*
 * Builds the chains of links that a REST operation passes through. The context link runs before
 * RestLink, so that the headers are in the operation's context by the time RestLink gets it.
 * Whatever reaches the last link fails with an error, because that link forwards nothing. The
 * optional comparison link stands first and sees each answer on its way back to the caller.
 */
import { ApolloLink } from '@apollo/client'
import { tap, throwError } from 'rxjs'
import type { AnswersTable, KindsTable, OperationOverrides, TypesTable } from './apiTables'
import { createContextHeadersLink } from './createContextHeadersLink'
import { createRevampedContextHeadersLink } from './createRevampedContextHeadersLink'
import { RestLink } from './RestLink'

/** Called with every REST response, to compare it with the gateway's. */
export type V1Comparison = (operation: ApolloLink.Operation, answer: ApolloLink.Result) => void

type Tables = [types: TypesTable, answers: AnswersTable, kinds: KindsTable, overrides: OperationOverrides]

/** The link chain for REST calls written as GraphQL. */
export function createV1ApolloLink(
  ...[types, answers, kinds, overrides, comparison]: [...Tables, V1Comparison?]
) {
  return ApolloLink.from([
    ...(comparison ? [createComparisonV1ToV2Link(comparison)] : []),
    createContextHeadersLink(),
    new RestLink({ types, answers, kinds, overrides }),
    createMissingAnnotationLink(),
  ])
}

/** Like `createV1ApolloLink`, for operations that may be composed of several. */
export function unstable_createRevampedV1ApolloLink(...[types, answers, kinds, overrides]: Tables) {
  return ApolloLink.from([
    createRevampedContextHeadersLink(),
    new RestLink({ types, answers, kinds, overrides }),
    createMissingAnnotationLink(),
  ])
}

/**
 * Runs compare on each result before the subscriber gets it, then passes the result on. An error
 * thrown in compare would fail the operation.
 */
const createComparisonV1ToV2Link = (compare: V1Comparison) =>
  new ApolloLink((operation, forward) => forward(operation).pipe(tap((answer) => compare(operation, answer))))

const createMissingAnnotationLink = () =>
  new ApolloLink((operation) =>
    throwError(() => new Error(`${operation.operationName} says with no @rest which call it is`)),
  )
