/** A REST call that the gateway could not serve in place of the REST API. */
export class GraphQlGatewayCompatibilityError extends Error {
  override readonly name = 'GraphQlGatewayCompatibilityError'

  constructor(
    message: string,
    readonly path: readonly (string | number)[],
  ) {
    super(message)
  }
}

/** A record whose `object` is none of its union's members: the contract lacks a type or an @kind. */
export class UnionTypenameError extends Error {
  override readonly name = 'UnionTypenameError'

  constructor(union: string, value: unknown) {
    const { object } = value as { object?: unknown }
    super(`No member of ${union} has the object "${String(object)}"`)
  }
}

/** An answer without the list that its contract promises. */
export class MissingListError extends Error {
  override readonly name = 'MissingListError'

  constructor(type: string) {
    super(`The answer has no list of ${type}`)
  }
}
