/*
 * Sends the address form to the server and then keeps the result on the phone. A location that has
 * an id is updated, and otherwise a new one is created. Both answers are turned into the same
 * stored form, saved under the account token and mode, and returned to the caller.
 */
import { useSession } from '@/session/records/useSession'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { toStoredLocation } from '../reader/locationRules'
import { type StoredLocation, storeLocation } from '../reader/storedLocation'
import useCreateKioskoLocationMutation from '../reader/useCreateKioskoLocationMutation'
import useUpdateKioskoLocationMutation from '../useUpdateKioskoLocationMutation'
import { type AddressForm, toAddressInput } from './readerAddress'

const newLocationName = 'Default'

/**
 * Saves the place where this phone reads cards, and remembers it on the phone. Resolves with nothing when nobody is
 * signed in, and rejects when it could not be saved.
 */
export function useSaveReaderAddress(existing: StoredLocation | null) {
  const { sessionInfo, testMode } = useSession()
  const accountToken = sessionInfo?.account.token
  const [create] = useIdempotentMutation(useCreateKioskoLocationMutation)
  const [update] = useIdempotentMutation(useUpdateKioskoLocationMutation)

  // Returns the location as the server answered it, or undefined when the answer holds none.
  const send = async (form: AddressForm) => {
    const address = toAddressInput(form)
    if (!existing?.id) {
      const { data, error } = await create({
        variables: { input: { display_name: newLocationName, ...address } },
      })
      if (error) throw error
      return data?.v1KioskoLocations
    }
    // Sends the existing display name along, so an edit of the address does not rename the
    // location.
    const { data, error } = await update({
      variables: { input: { location: existing.id, display_name: existing.displayName, ...address } },
    })
    if (error) throw error
    const saved = data?.v1KioskoLocationsLocation
    // The type name narrows the answer to a location; any other type is treated as no result.
    return saved?.__typename === 'OpenapiKioskoLocationLocation' ? saved : undefined
  }

  return async (form: AddressForm): Promise<StoredLocation | undefined> => {
    if (!accountToken) return undefined
    const saved = await send(form)
    // An answer without an error can still lack a location, and this makes it a failure for the
    // caller.
    if (!saved) throw new Error('Unexpected response type')
    const location = toStoredLocation(saved, form.country)
    // Comes after the request, so a refused address does not replace the one already stored on the
    // phone.
    await storeLocation(accountToken, testMode, location)
    return location
  }
}
