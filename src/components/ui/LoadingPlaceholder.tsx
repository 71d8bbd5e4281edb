import type { Retry } from '../readings';
import { EmptyState } from './EmptyState';
import { Waiting } from './Waiting';

interface LoadingPlaceholderProps {
  isEmpty?: boolean;
  /** The request has failed; a tap asks again. */
  onRetry?: Retry;
}

/** Stands in for a list until it has arrived, and where there is none. */
export function LoadingPlaceholder({ isEmpty, onRetry }: LoadingPlaceholderProps) {
  if (onRetry) return <EmptyState onPress={onRetry} />;
  return isEmpty ? <EmptyState text="暂无数据。" /> : <Waiting />;
}
