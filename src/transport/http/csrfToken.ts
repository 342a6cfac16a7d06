/** The backend still requires the header but no longer checks its value. */
export const DEPRECATED_CSRF_TOKEN = 'mock-obsolete-csrfval'
