import { ask } from '@/services/ask';

/** How often goods were brought, sent and fetched this month. */
export const getHQHomeTotal = () =>
  ask<Partial<Record<'SongHuo' | 'KuaiDi' | 'NaHuo', unknown>>>('houqin/home.ashx?action=Total', {
    quiet: true,
  });
