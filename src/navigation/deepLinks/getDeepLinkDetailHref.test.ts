/*
 * Checks which descriptors become a detail's href and which are refused with null.
 */
import { getDeepLinkDetailHref } from './getDeepLinkDetailHref'

test('a descriptor of a kind and an id opens that detail below its tab', () => {
  expect(getDeepLinkDetailHref('balances', 'payout/po_1')).toEqual({
    pathname: '/(signedIn)/(merchant_root)/(root)/balances/payout/[payoutId]',
    params: { payoutId: 'po_1' },
  })
})

/**
 * Split at spaces below, so no entry can contain one. `toString/x` checks that an inherited
 * property name does not pass as a kind.
 */
const refused =
  'payment payment/pi_1/refunds payment/ /pi_1 refund/re_1 Payment/pi_1 toString/x ' +
  'payment/.. payment/%2E%2E payment/pi%201 payment/a:b payment/a\\b payment/a?b'

test.each(refused.split(' '))('%s opens nothing', (descriptor) => {
  expect(getDeepLinkDetailHref('payments', descriptor)).toBeNull()
})
