import { getV2VerifiedToken } from './tokenForId'
import { V2_USER_BASIC_PERMISSIONS } from './V2_USER_BASIC_PERMISSIONS'

/** The id of a compartment below another one. */
export const composeTokenId = (parentId: string, childId: string) => `${parentId}/${childId}`

const userToken = getV2VerifiedToken([...V2_USER_BASIC_PERMISSIONS, 'Tollgate_v2IsTokenEligible'], '')

/** For what a user may ask before any compartment is known. Always the same token. */
export const getUserTokenWithoutCompartmentId = () => userToken
