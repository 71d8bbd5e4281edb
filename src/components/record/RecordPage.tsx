import { useRoute } from '@react-navigation/native';
import { useRef, useState, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { CustomScrollView } from '../list/CustomScrollView';
import { useTitle } from '../pageHeader';
import type { Retry } from '../readings';
import { titleOfPage } from '../routes';
import { LoadingPlaceholder } from '../ui/LoadingPlaceholder';
import { AppColor, fontSizeMap } from '../ui/theme';
import { BillFormTab } from './BillFormTab';

export interface RecordTab {
  name: string;
  /** Stands beside the name when there is something to count. */
  count?: number;
  /** Stays at the top while the body scrolls: the titles of a table. */
  titles?: ReactNode;
  body: ReactNode;
}

interface RecordPageProps {
  /** In the page's header; without one, that of the route table. */
  title: string;
  record: { content?: unknown; retry?: Retry };
  /** Above the blocks: tiles with what can be done. */
  header?: ReactNode;
  /** Blocks of fields; none while there is no record to fill them. */
  children?: ReactNode;
  tabs?: readonly RecordTab[];
  /** State with the place of the tab in front, for pages that turn the tabs themselves. */
  turned?: [inFront: number, turn: (tab: number) => void];
  /** Pinned below everything that scrolls. */
  foot?: ReactNode;
}

/** The page of one record: a document, a stock row, a customer. Each puts its parts together itself. */
export function RecordPage({ title, record, header, children, tabs = [], turned, foot }: RecordPageProps) {
  const { name } = useRoute();
  useTitle(title || titleOfPage(name), styles.title);
  const own = useState(0);
  const [inFront, setInFront] = turned ?? own;
  const tab = tabs[inFront] ?? tabs[0];
  const scrolled = useRef<ViewInstance>(null);
  const body = useRef<ViewInstance>(null);
  const [minHeight, setMinHeight] = useState(0);
  const select = (position: number) => {
    // A shorter tab would pull the page down, and what it shows out of sight.
    setMinHeight(Math.floor(rectOf(scrolled).bottom - rectOf(body).top));
    setInFront(position);
  };
  return (
    <View style={styles.page}>
      <View ref={scrolled} style={styles.scrolled}>
        <CustomScrollView stickyHeaderIndices={titles}>
          <View>{header}</View>
          <View style={!tabs.length && styles.whole}>
            {record.retry && <LoadingPlaceholder onRetry={record.retry} />}
            {(!record.retry || record.content !== undefined) && children}
          </View>
          <View>
            {tabs.length > 0 && <BillFormTab tabs={tabs} inFront={tabs.indexOf(tab)} onSelect={select} />}
          </View>
          <View>{tab?.titles}</View>
          <View ref={body} style={{ minHeight }}>
            {tab?.body}
          </View>
        </CustomScrollView>
      </View>
      {foot}
    </View>
  );
}

/** The same for each tab, with titles or without: another value builds the scroll view anew. */
const titles = [3];

const rectOf = (view: RefObject<ViewInstance | null>) => view.current!.getBoundingClientRect();

const styles = StyleSheet.create({
  title: { fontSize: fontSizeMap.md },
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  scrolled: { flex: 1 },
  whole: { flexGrow: 1 },
});
