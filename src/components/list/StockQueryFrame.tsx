import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { openPage } from '@/services/navigation';
import { processWide } from '@/services/processWide';
import { BackButton } from '../ui/BackButton';
import { Icon } from '../ui/Icon';
import { usePageInsets } from '../ui/pageInsets';
import { AppColor, fontSizeMap, space } from '../ui/theme';
import { BillListFrame } from './BillListFrame';
import { HeaderRight } from './FilterMainRoute';
import { MenuSearch } from './MenuSearch';
import { StockForm, type ColumnItem } from '../layout/StockForm';
import type { TabPosition } from './tabPosition';

type FrameProps<LeftRow, RightRow, LeftField, RightField> = Omit<
  ComponentProps<typeof BillListFrame<LeftRow, RightRow, LeftField, RightField>>,
  'isNeedStatistics' | 'searchText' | 'headerLeft' | 'headerRight' | 'search'
>;

interface SearchProps {
  /** Searches the tab in front. The first pages are already those of `processWide.StockSearchTextID`. */
  SearchList: (text: string, offset: TabPosition) => void;
  /** The fields that the cards can show, how a choice of them is saved, and where "恢复" keeps them. */
  HeadDSLView: ColumnItem[];
  saveDSLView: (fields: ColumnItem[]) => void;
  storage: string;
}

/** Two lists in a page without a header: theirs holds the way back, the filter, the card's fields and a search box. */
export function StockQueryFrame<LeftRow, RightRow, LeftField, RightField>({
  SearchList,
  HeadDSLView,
  saveDSLView,
  storage,
  ...frame
}: FrameProps<LeftRow, RightRow, LeftField, RightField> & SearchProps) {
  const navigation = useNavigation<{ navigate: (inner: string) => void }>();
  const { top } = usePageInsets();
  const [text, setText] = useState(processWide.StockSearchTextID);
  useEffect(
    () => () => {
      processWide.StockSearchTextID = '';
    },
    [],
  );

  const chooseFields = () =>
    openPage('CustomTable', {
      component: () => <StockForm formArr={HeadDSLView} saveDsl={saveDSLView} storage={storage} />,
    });

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <BillListFrame
        {...frame}
        isNeedStatistics={false}
        searchText={text}
        headerLeft={<BackButton />}
        headerRight={
          <>
            <HeaderRight filterOpen filter={() => navigation.navigate('StockQueryBottomDrawer')} />
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="自定义"
              hitSlop={space.sm}
              onPress={chooseFields}
              style={styles.more}
            >
              <Icon name="ion/ellipsis-horizontal" size={fontSizeMap.xl} />
            </Pressable>
          </>
        }
        search={
          <MenuSearch
            SearchText={text}
            setSearchText={setText}
            onChangeSearch={() => SearchList(text, frame.offset)}
            placeHolder="请输入型号"
            isNeedClear={false}
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  more: { marginLeft: space.xs, marginRight: space.md },
});
