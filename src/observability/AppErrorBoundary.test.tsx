/*
 * Checks AppErrorBoundary with its real fallback: a child that throws must lead to a log entry and
 * a captured report, both carrying the uuid and the component stack. The same tree is then
 * rendered with a healthy child to show that the boundary keeps its fallback.
 */
import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { captureException } from '@/platform/errorReporting'
import { AppErrorBoundary } from './AppErrorBoundary'
import { AppErrorBoundaryFallback } from './AppErrorBoundaryFallback'
import { AppLogger } from './AppLogger'

jest.mock('@/platform/errorReporting')

const Broken = () => {
  throw new Error('No card')
}

test('a render error is logged and reported, and the fallback stays even if the cause goes away', () => {
  // React prints caught render errors through console.error, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation()
  const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
  const tree = (child: React.ReactNode) => (
    <AppErrorBoundary uuid="CX5F6400" fallback={<AppErrorBoundaryFallback />}>
      {child}
    </AppErrorBoundary>
  )
  const { rerender } = render(tree(<Broken />))
  const componentStack = expect.stringContaining('Broken') as string
  expect(warn).toHaveBeenCalledWith('AppErrorBoundary caught error', {
    message: 'No card',
    uuid: 'CX5F6400',
    componentStack,
  })
  expect(captureException).toHaveBeenCalledWith(new Error('No card'), {
    contexts: { react: { componentStack, errorBoundaryUuid: 'CX5F6400' } },
  })
  // The boundary keeps its instance across this rerender, and so its hasError state.
  rerender(tree(<Text>Healed</Text>))
  expect(screen.getByText('Something went wrong')).toBeTruthy()
  expect(screen.queryByText('Healed')).toBeNull()
})
