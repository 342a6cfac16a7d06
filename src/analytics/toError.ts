/** Converts any thrown value to an Error that describes it, for logging. */
export function toError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown
  if (thrown === null || thrown === undefined) return new Error(`Caught non-Error (${thrown})`)
  const kind = (thrown as { constructor?: { name?: string } }).constructor?.name || typeof thrown
  return new Error(`Caught non-Error (${kind}): ${describe(thrown)}`)
}

function describe(thrown: unknown): string {
  try {
    const json: string | undefined = JSON.stringify(thrown)
    return json ?? String(thrown)
  } catch {
    return String(thrown)
  }
}
