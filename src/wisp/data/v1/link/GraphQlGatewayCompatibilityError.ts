/** A call that the gateway could not carry in place of the REST API. */
export class GraphQlGatewayCompatibilityError extends Error {
  override readonly name = 'GraphQlGatewayCompatibilityError'

  constructor(
    message: string,
    readonly path: readonly (string | number)[],
  ) {
    super(message)
  }
}
