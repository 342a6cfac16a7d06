import { useStable } from '@/utils/useStable'
import { useRootQuery } from './rootQuery/useRootQuery'
import type { CompositionFragmentConfig } from './unstable_composition'

type Props<Token> = {
  useCompositionFragmentConfig: (options: { token: Token }) => CompositionFragmentConfig
  token: Token
}

/** Requests a composition's fragments together. Render it before the Suspense boundary around their readers. */
function CompositionFragmentRunner<Token>({ useCompositionFragmentConfig, token }: Props<Token>) {
  const [document, options] = useCompositionFragmentConfig({ token })
  useRootQuery(document, useStable(options))
  return null
}

// JSX needs a capitalized name, so import it as `CompositionFragmentRunner`.
export { CompositionFragmentRunner as unstable_CompositionFragmentRunner }
