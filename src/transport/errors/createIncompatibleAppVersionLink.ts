import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'
import { getIncompatibleAppVersionSource } from '../http/incompatibleAppVersion'
import { navigateToUpdateRequired } from '../http/updateRequired'

/** Navigates to the update screen when the backend rejects this app version. Results and errors pass unchanged. */
export function createIncompatibleAppVersionLink(): ApolloLink {
  const check = (outcome: unknown) => {
    const source = getIncompatibleAppVersionSource(outcome)
    if (source) navigateToUpdateRequired(source)
  }
  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(tap<ApolloLink.Result>({ next: check, error: check })),
  )
}
