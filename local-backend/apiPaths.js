// Plain JavaScript: the proxy of `npm start`, which runs without a compiler, needs it too.

/** Paths that are the backend's. Everything else on the shared address belongs to the app. */
exports.apiPaths = /^\/(v1|ajax|graphql|0|observability|_control|preview|settings\.js)(\/|\?|$)/
