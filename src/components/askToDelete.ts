import { showAlert } from '@/platform/alert';

/** Has the user confirm that something shall go. */
export const askToDelete = (
  question: string,
  remove: () => unknown,
  { title = '提示', answer = '删除' } = {},
): void =>
  showAlert(title, question, [
    { text: '取消', style: 'cancel' },
    { text: answer, style: 'destructive', onPress: () => void remove() },
  ]);
