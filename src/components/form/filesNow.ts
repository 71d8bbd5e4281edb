import type { Listed } from '../media/picked';

type File = Listed<{ uri: string; name?: string; fileName?: string; size?: number }>;

/** None where a field holds something else. */
export const filesIn = (value: unknown): File[] =>
  Array.isArray(value) ? value.filter((item) => typeof (item as File | null)?.uri === 'string') : [];

/** The files that are stored now, then what the user has picked, without what the server has taken of that. */
export function filesNow([own, began, stored, unclear]: File[][]): File[] {
  const isIn = (list: File[]) => (file: File) => list.some(({ uri }) => uri === file.uri);
  const nameOf = ({ name, fileName, size }: File) => `${name ?? fileName} ${size}`;
  const picked = own.filter((file) => !file.stored);
  const came = stored.filter((file) => !isIn(began)(file));
  const names = came.map(nameOf);
  // Some are stored without their names: as many have come as may have been taken.
  const nameless = came.filter(({ size }) => size === undefined);
  const sent = picked.filter(isIn(unclear));
  const taken = nameless.length >= sent.length ? sent : [];
  return [...stored, ...picked.filter((file) => !taken.includes(file) && !names.includes(nameOf(file)))];
}
