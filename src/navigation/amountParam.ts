import { z } from 'zod'

/**
 * An amount in a route's params, in minor units; NaN if it is not a number. `z.coerce.number()` would read an empty
 * string as 0, and would reject the whole route when the server gave no amount.
 */
export const amountParam = z
  .union([z.string(), z.number(), z.nan()])
  .transform((amount) => (/^-?\d+(\.\d+)?$/.test(String(amount)) ? Number(amount) : NaN))
