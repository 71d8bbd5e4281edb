import { WordButton } from './Press';

interface RetryProps {
  /** Absent as long as nothing has failed. */
  onRetry?: () => unknown;
}

/** Says under figures that they couldn't be read, where `EmptyState` would take too much room. */
export const Retry = ({ onRetry }: RetryProps) =>
  onRetry && (
    <WordButton title="加载失败，点击重试" icon="ion/refresh" tone="quiet" onPress={() => void onRetry()} />
  );
