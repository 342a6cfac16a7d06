/*
 * Checks how a document is divided by backend route, by comparing each part's route and printed
 * query.
 */
import { parse, print } from 'graphql'
import { routeToFarrow, splitOperationByRoute } from './splitOperationByRoute'

const regional = 'v2GetCompartmentByV1AccountGraphQL'

/** The route of each part and the root fields in it. */
const split = (text: string) =>
  splitOperationByRoute(parse(text)).map(({ route, query }) => [route, print(query).replace(/\s+/g, ' ')])

// The set is module state: an entry left behind would send the regional field to the default route
// in later tests.
afterEach(() => routeToFarrow.clear())

// An alias doesn't count, so a field other aliased to the regional name stays on the default
// route. Inline fragments aren't searched, and only the first operation is kept.
it.each([
  ['{ other }', [['', '{ other }']]],
  [
    `{ a: ${regional} b: other }`,
    [
      ['/multiregion', `{ a: ${regional} }`],
      ['', '{ b: other }'],
    ],
  ],
  [`{ ${regional}: other }`, [['', `{ ${regional}: other }`]]],
  [`mutation { ${regional} }`, [['', `mutation { ${regional} }`]]],
  [`{ ... on Query { ${regional} } }`, [['', `{ ... on Query { ${regional} } }`]]],
  ['query A { a } query B { b }', [['', 'query A { a }']]],
])('routes the root fields of %s by name', (text, parts) => {
  expect(split(text)).toEqual(parts)
})

it('keeps a field listed in routeToFarrow on the default route', () => {
  routeToFarrow.add(regional)
  expect(split(`{ ${regional} }`)).toEqual([['', `{ ${regional} }`]])
})

it('throws for a document without an operation', () => {
  expect(() => split('fragment F on Query { a }')).toThrow(
    'Could not detect any GraphQL operation (query or mutation)',
  )
})
