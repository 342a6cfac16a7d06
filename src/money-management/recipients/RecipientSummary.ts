/** A recipient as the screens show it. */
export type RecipientSummary = {
  id: string
  name: string | null
  email: string | null
  /** Missing while only the recipient's id is known. */
  country?: string | null
}
