import { accountHandlers } from './login';
import { listHandlers } from './lists';
import { optionHandlers } from './options';
import type { Handlers } from './types';

export const handlers: Handlers = { ...accountHandlers, ...optionHandlers, ...listHandlers };
