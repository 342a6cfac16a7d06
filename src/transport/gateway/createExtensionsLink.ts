import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'

/** Makes an answer's extensions readable where a screen reads the data. */
export function createExtensionsLink(): ApolloLink {
  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap(({ data, extensions }) => {
        if (data) Object.assign(data, { _extensions: extensions })
      }),
    ),
  )
}
