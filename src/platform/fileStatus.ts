/** A web server may show a page where a file is missing, as if all were well. */
export function fileStatus(status: number, headers: object, name: string): number {
  const type = Object.entries(headers).find(([key]) => key.toLowerCase() === 'content-type')?.[1];
  const isPage = String(type).startsWith('text/html') && !/\.x?html?$/i.test(name);
  return status === 200 && isPage ? 404 : status;
}
