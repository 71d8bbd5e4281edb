import { ask, type Call } from '@/services/ask';
import { rowsOf } from '@/services/rows';

export type FigureRow = Readonly<Record<string, unknown>>;

export const askForRows = async (path: string, call?: Call): Promise<FigureRow[]> =>
  rowsOf(await ask(path, call));
