import type { V1PermissionTable } from './V1PermissionTable'

/** Cardholders can read their own cards and add them to their phone's wallet; the backend returns no others. */
export const cardPermissions: V1PermissionTable = {
  Query_v1CardoraAuthorizations: [],
  Query_v1CardoraCardholders: [],
  Query_v1CardoraCardsCard: [],
  Query_v1CardoraDisputes: [],
  Query_v1CardoraProgramsList: [],
  Mutation_v1CardoraCardholders: ['cardora_card_write'],
  Mutation_v1CardoraCardholdersCardholder: ['cardora_card_write'],
  Mutation_v1CardoraCards: ['cardora_card_write'],
  Mutation_v1CardoraCardsCardInitiateApplePayWebProvisioning: [],
  Mutation_v1CardoraCardsCardInitiateGooglePayWebProvisioning: [],
}
