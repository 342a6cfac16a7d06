/** The status of the answer that an error came from, in any of the forms that the client and its links use. */
export function getHttpStatus(error: unknown): number | undefined {
  if (typeof error !== 'object' || error === null) return undefined
  const { statusCode, status, response } = error as Record<string, unknown>
  const found = [statusCode, status].find((value) => typeof value === 'number')
  if (typeof found !== 'number') return response ? getHttpStatus(response) : undefined
  // The data library says -1 when no answer came.
  return found > 0 ? found : undefined
}
