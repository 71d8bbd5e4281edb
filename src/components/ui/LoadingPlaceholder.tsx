import type { ReactNode } from 'react';
import type { Retry } from '../readings';
import { EmptyState } from './EmptyState';
import { Waiting } from './Waiting';

interface LoadingPlaceholderProps {
  isEmpty?: boolean;
  data?: readonly unknown[];
  /** The request has failed; a tap asks again. */
  onRetry?: Retry;
  children?: ReactNode;
}

/** Stands in for a list until it has arrived, and where there is none. */
export function LoadingPlaceholder({ isEmpty, data, onRetry, children }: LoadingPlaceholderProps) {
  if (onRetry) return <EmptyState onPress={onRetry} />;
  if (isEmpty) return <EmptyState text="暂无数据。" />;
  if (!data?.length) return <Waiting />;
  return children;
}
