/** Whether cards are all that this person may see. */
export function isCardholderOnlyUser(user: { roles: readonly string[] } | null | undefined): boolean {
  return user?.roles.length === 1 && user.roles[0] === 'urole_cardholder'
}
