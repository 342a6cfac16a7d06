import { z } from 'zod'
import { OtherAccountSchema } from './accountSchemas'
import { parseResponse, type SessionFetch } from './parseResponse'
import type { OtherAccount } from './parseSessionInfo'

export const otherAccountsPageSize = 50

export const OtherAccountsPageSchema = z.object({
  nodes: z.array(OtherAccountSchema.extend({ display_name: z.string().nullish() })),
  page_info: z.object({ has_next_page: z.boolean(), end_cursor: z.string().nullish() }).nullish(),
})

type Page = z.infer<typeof OtherAccountsPageSchema>

/** Collects every other business of the signed-in user. A page without data ends it with a partial list. */
export async function collectOtherAccounts(readPage: (after?: string) => Promise<Page | undefined>) {
  const accounts: OtherAccount[] = []
  let after: string | undefined
  for (;;) {
    const page = await readPage(after)
    if (!page) return { accounts, isComplete: false }
    accounts.push(...page.nodes)
    const next = page.page_info?.has_next_page ? page.page_info.end_cursor : null
    if (!next) return { accounts, isComplete: true }
    after = next
  }
}

/** For code outside the app's screens, such as the widget. The session uses `useFetchMobileOtherAccounts`. */
export async function fetchMobileOtherAccounts(fetch: SessionFetch): Promise<OtherAccount[]> {
  const { accounts } = await collectOtherAccounts(async (after) => {
    const cursor = after ? `&after=${encodeURIComponent(after)}` : ''
    const path = `/ajax/tillbook/mobile/other_accounts?first=${otherAccountsPageSize}${cursor}`
    const response = await fetch(path, { headers: { Accept: 'application/json' } })
    return parseResponse(response, OtherAccountsPageSchema)
  })
  return accounts
}
