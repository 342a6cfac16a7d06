import { ApolloLink, gql } from '@apollo/client'
import { of } from 'rxjs'
import { createChangeLink } from '@wisp/data/client/links/changes'

/** As if the user had just changed something on the server. */
export function recordMutation(): void {
  const link = createChangeLink().concat(new ApolloLink(() => of({ data: {} })))
  const query = gql`
    mutation Change {
      change
    }
  `
  ApolloLink.execute(link, { query }, { client: {} as never }).subscribe()
}
