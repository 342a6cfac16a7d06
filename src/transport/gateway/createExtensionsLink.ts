import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'

/** Copies a response's extensions to `data._extensions`, so that screens can read them. */
export function createExtensionsLink(): ApolloLink {
  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap(({ data, extensions }) => {
        if (data) Object.assign(data, { _extensions: extensions })
      }),
    ),
  )
}
