export type CategoryLists = {
  allowedCategories: readonly string[] | null
  blockedCategories: readonly string[] | null
}

/** The categories that a card allows or blocks, in the order in which both looks list them. */
export const getCategoryRows = (lists: CategoryLists | null | undefined) =>
  [
    ...(lists?.allowedCategories ?? []).map((name) => ({ name, isAllowed: true })),
    ...(lists?.blockedCategories ?? []).map((name) => ({ name, isAllowed: false })),
  ].sort((one, other) => one.name.localeCompare(other.name))
