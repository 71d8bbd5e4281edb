import { billHandlers } from './bills';
import { feedbackHandlers } from './feedback';
import { listHandlers } from './lists';
import { accountHandlers } from './login';
import { messageHandlers } from './messages';
import { optionHandlers } from './options';
import type { Handlers } from './types';

export const handlers: Handlers = {
  ...accountHandlers,
  ...optionHandlers,
  ...listHandlers,
  ...billHandlers,
  ...messageHandlers,
  ...feedbackHandlers,
};
