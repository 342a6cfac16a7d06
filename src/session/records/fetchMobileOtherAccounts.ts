import { z } from 'zod'
import { OtherAccountSchema } from './accountSchemas'
import { parseResponse, type SessionFetch } from './parseResponse'
import type { OtherAccount } from './parseSessionInfo'

export const otherAccountsPageSize = 50

export const OtherAccountsPageSchema = z.object({
  nodes: z.array(OtherAccountSchema.extend({ display_name: z.string().nullish() })),
  page_info: z.object({ has_next_page: z.boolean(), end_cursor: z.string().nullish() }).nullish(),
})

/** Every other business of the signed-in user, page by page. */
export async function fetchMobileOtherAccounts(fetch: SessionFetch): Promise<OtherAccount[]> {
  const accounts: OtherAccount[] = []
  let after: string | null | undefined
  do {
    const cursor = after ? `&after=${encodeURIComponent(after)}` : ''
    const path = `/ajax/tillbook/mobile/other_accounts?first=${otherAccountsPageSize}${cursor}`
    const response = await fetch(path, { headers: { Accept: 'application/json' } })
    const page = await parseResponse(response, OtherAccountsPageSchema)
    accounts.push(...page.nodes)
    after = page.page_info?.has_next_page ? page.page_info.end_cursor : null
  } while (after)
  return accounts
}
