/*
 * Renders a short preview of flows in two looks that share one body. `attach` joins the headless
 * list to a UI component, which receives the list's result as props and passes it to
 * `FlowsPreview` with a fixed variant. The variant selects the row and the error text, while
 * `ActivityPreview` is handed the loading, error and empty cases together. Only the newer look
 * also reports when its first load is over.
 */
import { useEffect } from 'react'
import { FlowsListHeadless, type FlowsListResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { activityMessages } from './activityMessages'
import { ActivityPreview } from './ActivityPreview'
import { useOpenFlowDetail } from './flows/flowDetailParams'
import { ClassicFlowListItem, NewFlowListItem } from './flows/FlowListItem'

type UiProps = Pick<FlowsListResult, 'loading' | 'error' | 'flows' | 'token'>

/**
 * The keys are the accepted values of `variant`, so a new look starts here. Each `Row` must take
 * the same props, since `FlowsPreview` renders them all alike.
 */
const looks = {
  classic: { Row: ClassicFlowListItem, errorText: activityMessages.flowsPreviewError },
  '2026': { Row: NewFlowListItem, errorText: balancesMessages.errorTitle },
}

function FlowsPreview({ variant, loading, error, flows, token }: UiProps & { variant: keyof typeof looks }) {
  const { Row, errorText } = looks[variant]
  const openFlow = useOpenFlowDetail()
  return (
    <ActivityPreview
      rows={flows}
      loading={loading}
      error={error}
      renderRow={(flow, isLast) => (
        <Row key={flow.id} flow={flow} token={token} onPress={openFlow} isLast={isLast} />
      )}
      errorText={errorText}
      emptyText={activityMessages.flowsPreviewEmpty}
      spinnerTestID="fa-activity-preview-loading-spinner"
    />
  )
}

const FinancialAccountsActivityPreviewUi = (props: UiProps) => <FlowsPreview {...props} variant="classic" />

/** `onReady` is called once the first load is over, also if it failed. */
function NewFinancialAccountsActivityPreviewUi({ onReady, ...props }: UiProps & { onReady?: () => void }) {
  // A reload that still holds earlier flows is not a first load: `loading` true with `flows` set
  // gives false.
  const isFirstLoad = props.loading && !props.flows
  useEffect(() => {
    // The effect also runs again when `onReady` changes identity, so a caller that wants a single
    // call must pass a stable function.
    if (!isFirstLoad) onReady?.()
  }, [isFirstLoad, onReady])
  return <FlowsPreview {...props} variant="2026" />
}

const shared = {
  project: 'plinthar',
  headlessComponent: 'FlowsListHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

export const FinancialAccountsActivityPreview = attach(
  FlowsListHeadless,
  FinancialAccountsActivityPreviewUi,
  {
    ...shared,
    uuid: '00DR1WAV',
    component: 'FinancialAccountsActivityPreview',
  },
)

export const NewFinancialAccountsActivityPreview = attach(
  FlowsListHeadless,
  NewFinancialAccountsActivityPreviewUi,
  {
    ...shared,
    uuid: '00UASX99',
    component: 'NewFinancialAccountsActivityPreview',
  },
)
