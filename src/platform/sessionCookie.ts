/** How a request carries the session: the cookie text (null without a session) as request settings. */
export function sessionRequest(cookie: string | null): {
  headers: Record<string, string>;
  withCredentials: boolean;
} {
  // With an own Cookie header the platform's cookie store must stay out: on Android it would replace the header.
  return cookie === null
    ? { headers: {}, withCredentials: true }
    : { headers: { Cookie: cookie }, withCredentials: false };
}
