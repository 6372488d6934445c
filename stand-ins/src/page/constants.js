// Settings that a deployment provides to the client. Here, all services but the webmail are on the page's own origin.
Object.assign(window, {
  AUTH_URL: `${location.origin}/cgi-bin/auth`,
  AVATAR_URL: `${location.origin}/avatars/pic?email=`,
  OAUTH_HOST: `${location.origin}/oauth`,
  OAUTH_URL: `${location.origin}/oauth-api`,
  OAUTH_CLIENT_ID: '3b7d02c9e61f48a5b0d97e2c15f36a40',
  EMAIL_URL: 'mail.localhost',
  BASE_STATIC_URL: `${location.origin}/static-host/`,
});
