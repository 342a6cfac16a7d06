/*
 * Draws a card transaction as a classic row whose details are resolved row by row. The outer
 * component adds the time zone and wraps onPress, the headless one resolves merchant, card,
 * amount, date and status, and the content maps these to ActivityRow. On a press the resolved info
 * travels back to the outer component, which combines it with the flow into finished route
 * parameters for the caller.
 */
import { UNKNOWN_VALUE, useIntl } from '@wisp/intl'
import { type CardTransactionInfo, CardTransactionItemHeadless, type MappedFlow } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useSession } from '@/session/records/useSession'
import {
  buildCardoraFlowDetailParams,
  type FlowDetailParams,
} from '@/ui/screen/Activity/flows/flowDetailParams'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ActivityRow } from './ActivityRow'
import { statusLabelVariant, statusMessages } from './transactionStatus'

type CardTransactionItemProps = { flow: MappedFlow; onPress?: (params: FlowDetailParams) => void }

/** A card's purchase, refund or dispute credit in the classic look. */
export function CardTransactionItem({ flow, onPress }: CardTransactionItemProps) {
  const timeZone = useSession().sessionInfo?.account.timezone
  // Without a simplified type among the mapped fields, the type of the inner flow is used.
  const simplifiedType = flow.fields?.simplifiedType ?? flow.flow.type
  // A missing handler stays undefined here, which keeps the row from being pressable.
  const open =
    onPress &&
    ((info: CardTransactionInfo) => onPress(buildCardoraFlowDetailParams(flow, simplifiedType, info)))
  return <CardTransactionItemInner flow={flow} timeZone={timeZone} onPress={open} />
}

type ContentProps = CardTransactionInfo & { onPress?: (info: CardTransactionInfo) => void }

function CardTransactionItemContent(props: ContentProps) {
  const { merchant, card, amount, createdDate, status, onPress } = props
  const intl = useIntl()
  // The detail shows only what the row hands it, so it cannot open before these have loaded.
  const canOpen = !merchant.isLoading && !card.isLoading
  // A load that ended without a value no longer holds back the press: the row shows UNKNOWN_VALUE
  // and can still open. Without a status there is no badge.
  return (
    <ActivityRow
      logo={merchant.value?.logo}
      merchant={textOf(merchant, merchant.value?.name)}
      date={textOf(createdDate, createdDate.value)}
      amount={textOf(amount, amount.value)}
      badge={
        status && { text: intl.formatMessage(statusMessages[status]), variant: statusLabelVariant[status] }
      }
      onPress={onPress && canOpen ? () => onPress(props) : undefined}
    />
  )
}

/**
 * Null means loading to ActivityRow, so a value that is missing after loading must become
 * UNKNOWN_VALUE, or its skeleton would stay for good.
 */
const textOf = ({ isLoading }: { isLoading: boolean }, text: string | null | undefined) =>
  isLoading ? null : (text ?? UNKNOWN_VALUE)

const CardTransactionItemInner = attach(CardTransactionItemHeadless, CardTransactionItemContent, {
  uuid: '00YZOW8W',
  project: 'mobile_apps',
  component: 'CardTransactionItem',
  headlessComponent: 'CardTransactionItemHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})
