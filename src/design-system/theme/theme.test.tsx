/*
 * Checks how a theme is chosen, from the resolution of setting and system scheme to overrides
 * nested in the tree. The subtree test reads `useTheme` and `useThemeStyles` in the same render,
 * so both must agree on the theme.
 */
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { OverrideThemeProvider } from './OverrideThemeProvider'
import { resolveTheme } from './resolveTheme'
import { ThemeProvider } from './ThemeProvider'
import { useTheme } from './useTheme'
import { getThemeStyles, useThemeStyles } from './useThemeStyles'

test.each([
  ['auto', 'dark', 'dark'],
  ['auto', 'light', 'light'],
  ['auto', null, 'light'],
  ['auto', 'unspecified', 'light'],
  ['dark', 'light', 'dark'],
  ['light', 'dark', 'light'],
])('appearance %s with the system at %s resolves to %s', (appearance, system, theme) => {
  expect(resolveTheme(appearance, system)).toBe(theme)
})

test('a forced theme applies to its subtree: the innermost wins, and an empty one follows the app', () => {
  // `getThemeStyles` accepts a factory of any type, so plain strings can take the place of style
  // sheets.
  const styles = getThemeStyles((isDark) => (isDark ? 'dark sheet' : 'light sheet'))
  const read = (wrap: (children: ReactNode) => ReactNode) =>
    renderHook(() => ({ theme: useTheme(), styles: useThemeStyles(styles) }), {
      wrapper: ({ children }: { children: ReactNode }) => <ThemeProvider>{wrap(children)}</ThemeProvider>,
    }).result.current

  expect(
    read((children) => (
      <OverrideThemeProvider theme="light">
        <OverrideThemeProvider theme="dark">{children}</OverrideThemeProvider>
      </OverrideThemeProvider>
    )),
  ).toEqual({ theme: { theme: 'dark', isDark: true }, styles: 'dark sheet' })
  // An omitted `theme` puts undefined in the override context, which `useTheme` skips in favour of
  // the app's theme, light in this test.
  expect(read((children) => <OverrideThemeProvider>{children}</OverrideThemeProvider>)).toEqual({
    theme: { theme: 'light', isDark: false },
    styles: 'light sheet',
  })
})

test('useTheme throws without its provider, even inside an override', () => {
  // React reports an error thrown during render through `console.error`, which would clutter the
  // test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  expect(() => renderHook(() => useTheme(), { wrapper: OverrideThemeProvider })).toThrow(
    'useTheme must be used within a ThemeProvider',
  )
})
