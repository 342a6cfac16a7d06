/*
 * Renders the component with a stubbed reporter and a mock as children, then checks which token
 * the children receive and how many warnings were sent.
 */
import { render } from '@testing-library/react-native'
import { ObservabilityApiContext, type ObservabilityApi } from '@/observability/ObservabilityApiContext'
import { DarklaunchTokenPermissionEnforcement } from './DarklaunchTokenPermissionEnforcement'
import { getAccountVerifiedToken } from './tokenFactories'

const token = getAccountVerifiedToken(['Query_a'], 'wksp_1')

it.each([
  ['passes on a token that lacks the permission, and reports that once', token, { Query_b: true }, token, 1],
  ['narrows a token that has it', token, { Query_a: true }, { ...token, narrowedTo: { Query_a: true } }, 0],
  ['has nothing to say without a token', undefined, { Query_a: true }, undefined, 0],
] as const)('%s', (_case, given, permissions, expected, reports) => {
  const warning = jest.fn()
  const children = jest.fn(() => null)
  const tree = () => (
    <ObservabilityApiContext value={{ reports: { warning } } as unknown as ObservabilityApi}>
      <DarklaunchTokenPermissionEnforcement
        token={given}
        permissions={permissions}
        componentName="Home"
        routeName="app"
      >
        {children}
      </DarklaunchTokenPermissionEnforcement>
    </ObservabilityApiContext>
  )
  const { rerender } = render(tree())
  // Renders again with the same props, because a token that still lacks the permission must not be
  // reported a second time.
  rerender(tree())
  // Compares by structure, so the narrowed token need only equal the spread copy in the table, not
  // be the same object.
  expect(children).toHaveBeenLastCalledWith(expected)
  expect(warning).toHaveBeenCalledTimes(reports)
})
