/** Nothing is drawn for a prefetch, not even its failure. */
export const PrefetchErrorView = () => null

/** For the boundaries' own report: theirs are made with the hook's name. */
export const reportElsewhere = () => {}
