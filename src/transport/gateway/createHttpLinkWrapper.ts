import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'
import { createHttpLink, type RouteLinkFactory } from './createHttpLink'
import { isReauthHandled, markReauthHandled } from './reauthHandled'
import { type V2ErrorExtensions, withHttpStatus } from './V2ErrorExtensions'

/** The classic chain's HTTP link. A rejected request fails the whole operation. */
export const createHttpLinkWrapper: RouteLinkFactory = (basePath, fetch, route) =>
  ApolloLink.from([errorDecorator, createHttpLink(basePath, fetch, route)])

const errorDecorator = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap(({ errors }) => {
      const { response } = operation.getContext() as { response: Response }
      for (const error of errors ?? []) complete(error as { extensions?: V2ErrorExtensions }, response)
    }),
  ),
)

function complete(error: { extensions?: V2ErrorExtensions }, response: Response): void {
  const extensions = (error.extensions ??= {})
  extensions.error = { ...withHttpStatus(extensions.error, response), source: '<unknown>' }
  // Non-enumerable: it can be read by name, but is not copied or serialized with the rest.
  Object.defineProperty(extensions, 'unstable_requestId', {
    value: response.headers.get('Request-Id'),
    enumerable: false,
    configurable: true,
    writable: true,
  })
  if (isReauthHandled(response)) markReauthHandled(extensions)
}
