import { tabMemory } from '@/platform/tabMemory';
import {
  belongsToOpener,
  heldPage,
  holdPages,
  navigationRef,
  simpleParams,
  type StackPage,
} from './navigation';
import { ownKey } from './storage';

const place = 'drafts';

/** A picture or file that was picked in a browser is gone after a reload. */
const isGone = (item: unknown) => String((item as { uri?: unknown } | null)?.uri).startsWith('blob:');

function withoutGone(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((item) => !isGone(item)).map(withoutGone);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, withoutGone(part)]));
}

/** What has been entered and not saved, by user and form. It ends with the app, and in a browser with its tab. */
const drafts = new Map(Object.entries(withoutGone(tabMemory.read(place) ?? {}) as Record<string, unknown>));

/** The user and the page. An address gives numbers as texts. */
const ownerOf = (page: { name: string; params?: object }) =>
  `${ownKey([page.name, ...simpleParams(page).map((param) => param.join('='))].join('&'))} `;

/** Names the form on a page, or a `part` of the page, for the user who is logged in. */
export const draftKey = (page: Parameters<typeof ownerOf>[0], part = '') => ownerOf(page) + part;

export const draftOf = (key: string): unknown => drafts.get(key);

/** Without a value, nothing is kept any more. */
export function keepDraft(key: string, value?: unknown): void {
  if (value === undefined && !drafts.has(key)) return;
  if (value === undefined) drafts.delete(key);
  else drafts.set(key, value);
  tabMemory.write(place, Object.fromEntries(drafts));
}

let left: { user: string; pages: StackPage[] } | undefined;

/** Notes where the user is while his session ends. */
export function noteForm(): void {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const pages = routes.slice(1).map(({ name, params }) => ({ name, params }) as StackPage);
  const borrowed = pages.findIndex(belongsToOpener);
  left = { user: ownKey(''), pages: borrowed < 0 ? pages : pages.slice(0, borrowed) };
}

/** Leads him, and nobody else, back to what he was writing there. What was on its way then may have been saved since. */
export function returnToForm(): void {
  const pages = left?.user === ownKey('') && !heldPage() ? left.pages : [];
  const isWritten = (page: StackPage) => [...drafts.keys()].some((key) => key.startsWith(ownerOf(page)));
  const last = pages.findLastIndex(isWritten);
  if (last >= 0) holdPages(pages.slice(0, last + 1));
  left = undefined;
}
