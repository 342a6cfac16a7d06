/** What the classic action bar covers at a screen's end. */
export const actionButtonHeight = 80
