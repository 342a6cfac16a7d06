import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'
import {
  getIncompatibleAppVersionSource,
  hasIncompatibleAppVersionGraphQLErrors,
} from '../http/incompatibleAppVersion'
import { navigateToUpdateRequired } from '../http/updateRequired'

/** Leads to the update screen when the backend refuses this version of the app. Everything passes unchanged. */
export function createIncompatibleAppVersionLink(): ApolloLink {
  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap({
        next: ({ errors }) => {
          if (hasIncompatibleAppVersionGraphQLErrors(errors)) navigateToUpdateRequired('graphql_response')
        },
        error: (error: unknown) => {
          const source = getIncompatibleAppVersionSource(error)
          if (source) navigateToUpdateRequired(source)
        },
      }),
    ),
  )
}
