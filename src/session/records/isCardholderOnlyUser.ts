/** Whether the user is only a cardholder, who may see nothing but cards. */
export function isCardholderOnlyUser(user: { roles: readonly string[] } | null | undefined): boolean {
  return user?.roles.length === 1 && user.roles[0] === 'urole_cardholder'
}
