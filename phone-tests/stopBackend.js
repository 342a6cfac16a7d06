// Kills the backend process that startBackend.js kept on globalThis, and returns nothing.
module.exports = () => void globalThis.localBackend.kill()
