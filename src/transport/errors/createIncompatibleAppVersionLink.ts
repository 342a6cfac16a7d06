import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'
import {
  getIncompatibleAppVersionSource,
  hasIncompatibleAppVersionGraphQLErrors,
} from '../http/incompatibleAppVersion'
import { navigateToUpdateRequired } from '../http/updateRequired'

/** Navigates to the update screen when the backend rejects this app version. Results and errors pass unchanged. */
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
