import { lazyPage } from '@/components/lazyPage';

/** The page of any document. Its code is loaded when the first one opens. */
export const DocumentPage = lazyPage(async () => ({
  default: (await import('./BillTemplate')).BillTemplate,
}));
