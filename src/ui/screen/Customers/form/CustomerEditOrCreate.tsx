import { useEffect, useRef, useState } from 'react'
import { SprigEvent } from '@/analytics/SprigEvent'
import { type CreatedCustomer, customerFlowState } from '@/navigation/customerFlowState'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { surveys } from '@/platform/surveys'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import useCustomerQuery, { customerQuery } from '@/ui/records/customer/queries/useCustomerQuery'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { customerMessages } from '../detail/customerMessages'
import { CustomerCreated } from './CustomerCreated'
import { type CustomerFields, CustomerForm } from './CustomerForm'
import { customerFormMessages as messages } from './customerFormMessages'
import useCreateCustomerMutation from './useCreateCustomerMutation'
import useEditCustomerMutation, { updateCustomerListRow } from './useEditCustomerMutation'

/** Edits the customer with this id, or creates one when it is null. */
export function CustomerEditOrCreate({ id }: { id: string | null }) {
  return id ? <EditCustomer id={id} /> : <CreateCustomer />
}

/** Takes over what the opener left in the flow state, so that a form opened later by a link finds none of it. */
function useOpener() {
  const [opener] = useState(() => ({
    isNested: customerFlowState.getIsNestedFlow(),
    wantsCustomer: customerFlowState.shouldReturnCreatedCustomerToCaller(),
    originRoute: customerFlowState.getOriginRoute(),
  }))
  useEffect(() => {
    customerFlowState.setIsNestedFlow(false)
    customerFlowState.setShouldReturnCreatedCustomer(false)
    customerFlowState.clearOriginRoute()
  }, [])
  return opener
}

function CreateCustomer() {
  const title = useIntl().formatMessage(messages.createTitle)
  const { isNested, wantsCustomer, originRoute } = useOpener()
  const isTransitionComplete = useFocusOnTransitionEnd()
  const [create, { loading, error }] = useIdempotentMutation(useCreateCustomerMutation)
  const [created, setCreated] = useState<CreatedCustomer>()
  useToastOnError(loading, error)

  const save = async (input: CustomerFields) => {
    const outcome = await create({ variables: { input } })
    const customerId = !outcome.error && outcome.data.v1Customers?.id
    if (!customerId) return false
    const customer = { customerId, name: input.name, email: input.email }
    if (isNested && wantsCustomer) customerFlowState.setPendingCustomerSelection(customer)
    setCreated(customer)
    surveys.trackAndPresent(SprigEvent.CREATE_CUSTOMER_SUCCESS)
    return true
  }

  if (!created)
    return <CustomerForm title={title} isTransitionComplete={isTransitionComplete} onSave={save} />
  return <CustomerCreated title={title} customer={created} isNested={isNested} originRoute={originRoute} />
}

function EditCustomer({ id }: { id: string }) {
  const title = useIntl().formatMessage(messages.editTitle)
  const dismiss = useRouterSafeDismiss()
  // Here and not in the form, which may mount after the transition has ended.
  const isTransitionComplete = useFocusOnTransitionEnd()
  const [saved, setSaved] = useState<CustomerFields>()
  /** Also those of failed attempts, which may have taken effect all the same, even if the user has put them back. */
  const sentFields = useRef(new Set<keyof CustomerFields>())
  const [edit, { loading, error }] = useIdempotentMutation(useEditCustomerMutation, {
    refetchQueries: [customerQuery],
    update: updateCustomerListRow,
  })
  useToastOnError(loading, error)

  const save = async (fields: CustomerFields) => {
    const names = Object.keys(fields) as (keyof CustomerFields)[]
    for (const name of names) if (fields[name] !== saved?.[name]) sentFields.current.add(name)
    // No others: they may have been changed elsewhere while the form was open.
    const changes = Object.fromEntries([...sentFields.current].map((name) => [name, fields[name]]))
    const outcome = await edit({ variables: { input: { customer: id, ...changes } } })
    if (outcome.error) return false
    const customer = outcome.data.v1CustomersCustomer
    if (customer) createPaymentStore.updateCustomer(customer)
    dismiss()
    return true
  }

  if (!saved) return <LoadCustomer id={id} title={title} onLoaded={setSaved} />
  return (
    <CustomerForm title={title} isTransitionComplete={isTransitionComplete} initial={saved} onSave={save} />
  )
}

type LoadCustomerProps = { id: string; title: string; onLoaded: (fields: CustomerFields) => void }

/** Saving sends what was changed, so the form must start from the server's values: not from the cache, and never empty. */
function LoadCustomer({ id, title, onLoaded }: LoadCustomerProps) {
  const intl = useIntl()
  const { data, loading, error, refetch } = useCustomerQuery({
    variables: { input: { customer: id } },
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
    component: 'CustomerEditOrCreate',
  })
  const customer = loading || error ? undefined : data?.v1CustomersCustomer
  useNavigationOptions({ title, onClose: useRouterSafeDismiss() })
  useToastOnError(loading, error)
  useEffect(() => {
    if (customer?.__typename !== 'OpenapiCustomer') return
    // The address may have been added elsewhere, or by a save whose response was lost.
    createPaymentStore.updateCustomer(customer)
    onLoaded({
      name: customer.name ?? '',
      email: customer.email ?? '',
      description: customer.description ?? '',
    })
  }, [customer, onLoaded])

  if (customer?.__typename === 'OpenapiDeletedCustomer') {
    return <MessageScreen title={intl.formatMessage(customerMessages.customerDeleted)} />
  }
  if (loading || customer) return <LoadingScreen />
  return (
    <MessageScreen
      type="error"
      title={intl.formatMessage(messages.loadFailed)}
      onActionPressed={() => void refetch().catch(() => {})}
    />
  )
}
