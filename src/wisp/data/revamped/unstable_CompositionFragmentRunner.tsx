import type { CompositionFragmentConfig } from './unstable_composition'

type Props<Token> = {
  useCompositionFragmentConfig: (options: { token: Token }) => CompositionFragmentConfig
  token: Token
}

// Placeholder: the fragments still ask one by one.
export function unstable_CompositionFragmentRunner<Token>(_props: Props<Token>) {
  return null
}
