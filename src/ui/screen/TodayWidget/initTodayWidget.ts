// Placeholder until there is a home-screen widget.
export function initTodayWidget(): void {}
