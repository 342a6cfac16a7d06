import { useStable } from '@/utils/useStable'
import { useRootQuery } from './rootQuery/useRootQuery'
import type { CompositionFragmentConfig } from './unstable_composition'

type Props<Token> = {
  useCompositionFragmentConfig: (options: { token: Token }) => CompositionFragmentConfig
  token: Token
}

/** Asks for a composition's fragments at once. Place it before the loading boundary around their readers. */
function CompositionFragmentRunner<Token>({ useCompositionFragmentConfig, token }: Props<Token>) {
  const [document, options] = useCompositionFragmentConfig({ token })
  useRootQuery(document, useStable(options))
  return null
}

// In JSX it needs a capital again: import it as `CompositionFragmentRunner`.
export { CompositionFragmentRunner as unstable_CompositionFragmentRunner }
