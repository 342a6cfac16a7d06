import { FlowPage, type FlowPageProps } from './FlowPage'
import { type NavigationOptions, useNavigationOptions } from './useNavigationOptions'

export type ContentScrollViewProps = FlowPageProps & { navigationOptions?: NavigationOptions }

/** A `FlowPage` that sets its own title and header buttons. */
export function ContentScrollView({ navigationOptions = {}, ...page }: ContentScrollViewProps) {
  useNavigationOptions(navigationOptions)
  return <FlowPage {...page} />
}
