/** The code under which the language data names a currency. Records write it in lower case. */
export function getCurrencyISOCode(code: string): string {
  return code.toUpperCase()
}
