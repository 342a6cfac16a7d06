/*
 * Lets the user rename a financial account in a sheet. The headless flow holds the typed name, its
 * length check and the submission, and its result is spread into the form. The sheet adds what the
 * flow does not keep: the message of the last failed request, and whether the stricter character
 * rule applies. Success and failure both lead to onSettled, so the parent reloads in either case.
 */
import { useState } from 'react'
import { DSInputField } from '@/design-system/field/DSInputField'
import {
  FINANCIAL_ACCOUNT_NAME_MAX_LENGTH,
  hasValidDdaFinancialAccountNameCharacters,
  RenameAccountFlowHeadless,
} from '@/money-management'
import type { RenameAccountFlowResult } from '@/money-management/accounts/RenameAccountFlowHeadless'
import type { FinancialAccountDetails as Account } from '@/money-management/accounts/toFinancialAccountDetails'
import { useNewUI } from '@/session/access/useNewUI'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { LookButton, LookText } from '@/ui/sections/look'
import { useIntl } from '@wisp/intl'
import { Block, Sheet, type SheetControl } from '../parts/Sheet'
import { accountMessages as messages } from './accountMessages'

type Props = {
  control: SheetControl
  token: CapabilityToken
  account: Account
  /** Also called after a failure: the name may have changed without an answer. */
  onSettled: () => unknown
}

export function RenameAccountSheet({ control, token, account, onSettled }: Props) {
  const intl = useIntl()
  const getErrorMessage = useGetErrorMessage()
  // Kept outside the flow's render function and cleared at submission, so an old failure does not
  // stand beside a running retry. Typing alone does not clear it.
  const [failure, setFailure] = useState<string>()
  return (
    <RenameAccountFlowHeadless
      token={token}
      financialAccountId={account.id}
      currentDisplayName={account.displayName}
      onClose={control.close}
      onSubmit={() => setFailure(undefined)}
      onSuccess={onSettled}
      onError={(error) => {
        // The error becomes a text here, so the form can treat it like its own problems.
        setFailure(getErrorMessage(error))
        onSettled()
      }}
    >
      {(flow) => (
        <Sheet
          control={control}
          title={intl.formatMessage(messages.renameTitle)}
          isLocked={flow.isSubmitting}
        >
          <NameForm
            {...flow}
            failure={failure}
            isChecking={account.fundsHoldingStructure === 'demand_deposit_account'}
          />
        </Sheet>
      )}
    </RenameAccountFlowHeadless>
  )
}

/**
 * All that the flow gives, plus the two values that the sheet adds.
 */
type FormProps = RenameAccountFlowResult & { failure: string | undefined; isChecking: boolean }

function NameForm({
  name,
  onNameChange,
  validationError,
  isSubmitting,
  onSubmit,
  failure,
  isChecking,
}: FormProps) {
  const intl = useIntl()
  const newUI = useNewUI()
  const label = intl.formatMessage(messages.name)
  // A checking account's name goes to its bank, which takes only some characters.
  const hasBadCharacters = isChecking && name !== '' && !hasValidDdaFinancialAccountNameCharacters(name)

  // The first problem found wins: characters, then length, then the last failure from the server.
  // On a checking account "Rent, food" is stopped by its comma, while an empty name counts as too
  // short and not as wrongly spelled.
  function findProblem() {
    if (hasBadCharacters) return intl.formatMessage(messages.nameCharacters, { signs: '_ ? ; . $ @ # \\ -' })
    if (validationError === 'too_short') return intl.formatMessage(messages.nameTooShort)
    if (validationError === 'too_long')
      return intl.formatMessage(messages.nameTooLong, { max: FINANCIAL_ACCOUNT_NAME_MAX_LENGTH })
    return failure
  }
  // Both looks show this one text. Save is disabled by bad characters alone; a name of the wrong
  // length leaves the button enabled, and the flow reports it as validationError.
  const problem = findProblem()
  return (
    <>
      <Block>
        {newUI ? (
          <DSInputField
            label={label}
            value={name}
            onChangeText={onNameChange}
            disabled={isSubmitting}
            status={problem ? 'error' : 'default'}
            message={problem}
          />
        ) : (
          <>
            <LookText kind="strong">{label}</LookText>
            <LumoTextInput
              color="color.text"
              accessibilityLabel={label}
              value={name}
              onChangeText={onNameChange}
              editable={!isSubmitting}
            />
            {problem && <InlineErrorMessage text={problem} />}
          </>
        )}
      </Block>
      <Block>
        <LookButton
          label={intl.formatMessage(messages.save)}
          enabled={!hasBadCharacters}
          isLoading={isSubmitting}
          onPress={onSubmit}
        />
      </Block>
    </>
  )
}
