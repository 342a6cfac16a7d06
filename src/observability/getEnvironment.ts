/**
 * Picks the environment name, with a test run taking precedence over `__DEV__`.
 */
export type Environment = 'production' | 'development' | 'test'

export function getEnvironment(): Environment {
  if (process.env.NODE_ENV === 'test') return 'test'
  return __DEV__ ? 'development' : 'production'
}
