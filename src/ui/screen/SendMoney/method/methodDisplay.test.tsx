/*
 * Checks the texts that each network gets, that a selected row can be pressed, and which networks
 * a new recipient is offered on a phone.
 */
import { fireEventAsync, screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { getMobileSupportedRecipientNetworks } from './getMobileSupportedRecipientNetworks'
import { MethodDisplay } from './MethodDisplay'

// The wire rows differ only in the countries: without them the estimate is 1 business day, with US
// and TW it is 10. The unknown pigeon falls back to the generic texts.
test.each([
  [{ network: 'local' }, 'Bank transfer', 'Arrives within 1 business day'],
  [{ network: 'wire' }, 'Wire transfer', 'Arrives within 1 business day'],
  [
    { network: 'wire', merchantCountry: 'US', recipientCountry: 'TW' },
    'Wire transfer',
    'Arrives within 10 business days',
  ],
  [{ network: 'card' }, 'Debit card', 'Arrives in minutes'],
  [
    { network: 'card', formattedFeeAmount: '$1.50' },
    'Debit card',
    'Arrives in minutes · Fee starts at $1.50',
  ],
  [{ network: 'pigeon' }, 'Transfer', 'Delivery timing varies'],
])('%j reads "%s", "%s"', async (props, title, subtitle) => {
  const onPress = jest.fn()
  await renderScreen(<MethodDisplay {...props} selected onPress={onPress} />)
  await screen.findByText(title)
  screen.getByText(subtitle)
  await fireEventAsync.press(screen.getByRole('button', { selected: true }))
  expect(onPress).toHaveBeenCalledTimes(1)
})

test('on a phone a new recipient gets bank networks only, bank transfers first', () => {
  // Wire comes first in the input, so the result also proves the sorting.
  expect(getMobileSupportedRecipientNetworks(['wire', 'pix', 'local', 'instant'])).toEqual(['local', 'wire'])
})
