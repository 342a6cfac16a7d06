/*
 * Renders nothing; being a component lets its parent run the hook conditionally.
 */
import { useOnChangedUser } from './useOnChangedUser'

export function OnChangeLoggedUser({ onChangeLoggedUser }: { onChangeLoggedUser: () => void }) {
  useOnChangedUser(onChangeLoggedUser)
  return null
}
