import { useState, type ReactNode } from 'react';
import { RefreshControl, type ViewProps } from 'react-native';

export interface PullRefreshProps extends ViewProps {
  /** The user has pulled far enough and let go: the header stays open until this has ended. */
  onRefresh: () => Promise<void>;
  /** The header has closed. */
  onClose: () => void;
  /** Above the content, where the platform lets us draw it. */
  header: ReactNode;
  /** The header in one line, for the phone's own indicator. */
  title: string;
}

/** The phone's own refresh control. iOS writes the title under its indicator; Android has no place for it. */
export function PullRefresh({ onRefresh, onClose, header, title, ...scrollView }: PullRefreshProps) {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await onRefresh();
    setRefreshing(false);
    onClose();
  };
  return (
    <RefreshControl
      {...scrollView}
      refreshing={refreshing}
      onRefresh={refresh}
      title={title}
      titleColor="rgb(153,153,153)"
      tintColor="rgb(153,153,153)"
      colors={['rgb(0,102,255)']}
    />
  );
}
