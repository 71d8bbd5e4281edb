import { copyText } from '@/platform/clipboard';
import { $ShowToast } from './events';

/** Puts a text on the clipboard and says so. */
export async function Copy(text: string, toast = '复制成功'): Promise<void> {
  try {
    await copyText(text);
    $ShowToast({ type: 'success', text: toast });
  } catch {
    $ShowToast({ type: 'error', text: '复制失败，请重试' });
  }
}
