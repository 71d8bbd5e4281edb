const names = ['app_userid', 'app_companyid', 'app_groupid', 'app_token', 'app_code'];

/** A page may not set a Cookie header, so the session travels as cookies of the page's own origin. */
export function sessionRequest(cookie: string | null) {
  const values = new Map(
    (cookie ?? '')
      .split(';')
      .filter(Boolean)
      .map((pair) => [pair.slice(0, pair.indexOf('=')), pair.slice(pair.indexOf('=') + 1)] as const),
  );
  const rules =
    window.location.protocol === 'https:' ? 'path=/; SameSite=Strict; Secure' : 'path=/; SameSite=Strict';
  for (const name of names) {
    const value = values.get(name);
    document.cookie = `${name}=${value ?? ''}; ${rules}${value === undefined ? '; max-age=0' : ''}`;
  }
  return { headers: {}, withCredentials: true };
}
