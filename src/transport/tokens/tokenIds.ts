import { getV2VerifiedToken } from './tokenForId'
import { V2_USER_BASIC_PERMISSIONS } from './V2_USER_BASIC_PERMISSIONS'

/** The id of a compartment nested under another. */
export const composeTokenId = (parentId: string, childId: string) => `${parentId}/${childId}`

const userToken = getV2VerifiedToken([...V2_USER_BASIC_PERMISSIONS, 'Tollgate_v2IsTokenEligible'], '')

/** For user-level queries made before any compartment is known. Always returns the same object. */
export const getUserTokenWithoutCompartmentId = () => userToken
