// Placeholder: the balances tab has no cached title yet.
export async function loadBalancesTitleCache(
  _scope?: { accountToken: string; liveMode: boolean } | null,
): Promise<void> {}
