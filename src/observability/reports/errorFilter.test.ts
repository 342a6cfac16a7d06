/*
 * Passes a report and two breadcrumbs with a marker word in each sensitive place through the
 * filters.
 */
import { beforeBreadcrumb, beforeSend } from './errorFilter'

test('reports and breadcrumbs contain no URL parameters or log arguments', () => {
  const kept = [
    beforeSend(
      {
        type: undefined,
        request: {
          url: 'https://a.example/pay?token=secret',
          headers: { Referer: 'https://b.example/#secret' },
        },
      },
      {},
    ),
    beforeBreadcrumb({ category: 'fetch', data: { url: '/v1/search?q=secret', method: 'GET' } }),
    beforeBreadcrumb({ category: 'console', message: '[Area] Failed', data: { arguments: ['secret'] } }),
  ]
  // Searches the whole output, because `toMatchObject` ignores extra fields and would miss a
  // Referer header that was left in.
  expect(JSON.stringify(kept)).not.toContain('secret')
  expect(kept).toMatchObject([
    { request: { url: 'https://a.example/pay' } },
    { data: { url: '/v1/search', method: 'GET' } },
    { message: '[Area] Failed' },
  ])
})
