/*
 * Checks paging against two canned pages: both lists are joined in order, and the cursor of the
 * first page is escaped in the second request.
 */
import { fetchMobileOtherAccounts } from './fetchMobileOtherAccounts'

test('follows the cursor to the last page', async () => {
  const pages = [
    { nodes: [{ token: 'acct_1' }], page_info: { has_next_page: true, end_cursor: 'a&b' } },
    { nodes: [{ token: 'acct_2' }], page_info: { has_next_page: false, end_cursor: 'c' } },
  ]
  const fetch = jest.fn(async (_path: string) => {
    const text = JSON.stringify(pages.shift())
    return { ok: true, status: 200, text: async () => text }
  })
  expect((await fetchMobileOtherAccounts(fetch)).map(({ token }) => token)).toEqual(['acct_1', 'acct_2'])
  // 'c' is not requested, as its page reports no next one.
  expect(fetch.mock.calls.map(([path]) => path.split('?')[1])).toEqual(['first=50', 'first=50&after=a%26b'])
})
