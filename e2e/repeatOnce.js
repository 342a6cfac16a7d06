// A browser test depends on real time, so a failed one runs once more. `npm test` lists those that needed it:
// each is a race, in the test or in the app, that someone should look into.
jest.retryTimes(1, { logErrorsBeforeRetry: true })
