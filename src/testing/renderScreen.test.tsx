/*
 * Checks that the window set by renderScreen reaches a mounted element: the width is 400, and the
 * text size is the given fontScale or else 1.
 */
import { screen } from '@testing-library/react-native'
import { Text, useWindowDimensions } from 'react-native'
import { renderScreen } from './renderScreen'

function WindowSize() {
  const { width, fontScale } = useWindowDimensions()
  return <Text>{`${width} wide, text at ${fontScale}`}</Text>
}

test.each([
  [{ fontScale: 2 }, '400 wide, text at 2'],
  [{}, '400 wide, text at 1'],
])('with %j a screen is %s', async (options, text) => {
  await renderScreen(<WindowSize />, options)
  expect(screen.getByText(/wide/)).toHaveTextContent(text)
})
