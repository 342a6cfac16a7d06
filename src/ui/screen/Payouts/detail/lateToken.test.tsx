import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { createStore } from '@/storage/createStore'
import { renderScreen } from '@/testing/renderScreen'
import type * as tokens from '@/transport/tokens/WithMobileToken'

const mockHasToken = createStore(false)

// The signed-in providers have cached the token's queries, so the detail's own gate has to be held back here. It is
// the one with a loading view of its own.
jest.mock('@/transport/tokens/WithMobileToken', () => {
  const { WithMobileToken: Real } = jest.requireActual<typeof tokens>('@/transport/tokens/WithMobileToken')
  return {
    WithMobileToken: function Held(props: ComponentProps<typeof Real>) {
      const { loadingComponent: Loading } = props
      return !mockHasToken.useSelector(Boolean) && Loading ? <Loading /> : <Real {...props} />
    },
  }
})

test('the account section stays open when the token arrives', async () => {
  await renderScreen('/balances/payout/po_1', {
    answers: {
      'GET /v1/payouts/:payout': {
        id: 'po_1',
        amount: 2500,
        currency: 'usd',
        status: 'paid',
        automatic: false,
        created: 1000,
        arrival_date: 2000,
        bank_account: { id: 'ba_1', bank_name: 'Hudson', last4: '6789', routing_number: '021000021' },
      },
    },
  })
  fireEvent.press(await screen.findByRole('button', { name: 'Hudson •••• 6789' }))
  act(() => mockHasToken.set(true))
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(screen.getByText('021000021')).toBeOnTheScreen()
})
