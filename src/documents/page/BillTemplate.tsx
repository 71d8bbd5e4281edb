import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { showError } from '@/services/constants';
import { AppEvents } from '@/services/events';
import { openPage } from '@/services/navigation';
import { Logout } from '@/services/sessionCheck';
import { useUser } from '@/services/state';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, space } from '@/components/ui/theme';
import { BillActionSheet, type SheetAction } from '@/components/record/BillActionSheet';
import { BillFormTab } from '@/components/record/BillFormTab';
import { BillHeaderHouQin, BillHeaderOther, type HeaderButton } from '@/components/record/BillHeader';
import { BillPrint } from './BillPrint';
import { BillTab, type BottomBarEntry } from '@/components/record/BillTab';
import { BillForm } from '@/components/form/BillForm';
import type { DslColumn, DslField } from '@/components/layout/layout';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { shipToAddress } from './requests';
import { SearchModelModal } from './SearchModelModal';
import { CustomColumns, CustomForm } from '@/components/layout';
import { TableLabel } from '@/components/table';
import type { TabName } from './tabs';
import { useAnswer } from './useAnswer';
import { useBill, type BillId, type BillSource } from './useBill';
import { useBillFiles } from './useBillFiles';
import { useColumns } from './useColumns';
import { useLinePictures } from './useLinePictures';
import { useLineTable } from './useLineTable';
import { useOpen, type OpenState } from '@/components/useOpen';
import { useUpload } from './useUpload';
import { ViewBillBottom } from './ViewBillBottom';

/** Types whose lines end with their sum. */
const withSum = ['ChuHuoDan', 'RuKu', 'CaiGouDD', 'XiaoShou', 'BaoJiaDan'];
const allTabs: TabName[] = ['明细', '单据', '附件', '图片', '进度'];

export interface BillTemplateProps extends Pick<BillSource, 'BillPage' | 'getDanView'> {
  /** Tabs, in order. */
  bottomComponent?: readonly TabName[];
  /** Built-in columns, and where a list that the server has sent or the user has saved is kept. */
  TableDsl?: DslColumn[];
  getDSLTable?: () => DslColumn[];
  saveDSLTable?: (columns: DslColumn[]) => void;
  /** The built-in columns hold whatever the server keeps. */
  customTableDsl?: boolean;
  HeadDSLView: DslField[];
  /** Key under which the user's arrangement of them is kept. */
  arranged?: string;
  /** A logistics page: tiles in place of the arrows, and logistics staff see every document. */
  isHouQin?: boolean;
  /** In place of the standard buttons. One named "拍照上传" uploads to the document, whatever it brings. */
  customButtonData?: readonly HeaderButton[];
  /** Adds a scan icon to every line. */
  Type?: 'KuWei' | 'SaoMa';
  actions?: readonly SheetAction[];
  /** Buttons at the foot. */
  tab?: readonly BottomBarEntry[];
  /** A caller whose own tile opens the action sheet. */
  sheet?: OpenState;
}

/** The page of one document, whatever its type. */
export function BillTemplate({
  BillPage,
  getDanView,
  bottomComponent = allTabs,
  HeadDSLView,
  arranged,
  isHouQin = false,
  customButtonData,
  Type,
  actions,
  tab,
  sheet: ownSheet,
  ...tableLayout
}: BillTemplateProps) {
  const navigation = useNavigation();
  const { params } = useRoute();
  const { BillID = '', title = '' } = (params ?? {}) as { BillID?: BillId; title?: string };
  const { app_role } = useUser();

  const { bill, reload, goTo } = useBill({
    BillPage,
    BillID,
    opening: params,
    getDanView,
    seesAll: isHouQin && (app_role === 'houqin' || app_role === 'admin'),
    onRefused: async () => {
      // An expired session is refused in the same words.
      if (await Logout()) return;
      const leave = () => navigation.isFocused() && navigation.goBack();
      showAlert('提示', '无权限。', [{ text: '确认', onPress: leave }]);
    },
  });
  const { id, loads } = bill;
  const onScreen = { BillID: id, BillPage, reading: loads };
  const { files, images, counts, reload: reloadFiles } = useBillFiles(onScreen, bottomComponent);
  const { lines, recount } = useLinePictures(BillPage, bill.lines);
  const columns = useColumns({ BillPage, loads, ...tableLayout });

  const hasAddress = HeadDSLView.some(({ key }) => key === 'ShipTo_Address');
  const { content: ShipTo_Address } = useAnswer(hasAddress ? shipToAddress : undefined, asItIs, onScreen);
  const head = useMemo(
    () => (bill.head && ShipTo_Address !== undefined ? { ...bill.head, ShipTo_Address } : bill.head),
    [bill.head, ShipTo_Address],
  );

  const [SelectType, setSelectType] = useState('0');
  const [searchText, setSearchText] = useState('');
  const search = useOpen();
  const sheetOfOurs = useOpen();
  const sheet = ownSheet ?? sheetOfOurs;
  const [printing, setPrinting] = useState(false);
  const [scanned, setScanned] = useState('');
  useEffect(() => AppEvents.addListener('code', setScanned), []);

  const company = String(head?.CompanyName ?? '') || (bill.failed || head ? '' : '加载中...');
  const { onOpen: openSearch } = search;
  useLayoutEffect(() => {
    navigation.setOptions({
      title: [title, company].filter(Boolean).join(' - '),
      headerTitleStyle: { fontSize: fontSizeMap.md },
      headerRight: () => <SearchButton active={searchText !== ''} onPress={openSearch} />,
    });
  }, [navigation, title, company, searchText, openSearch]);

  const upload = useUpload({ BillID: id, BillPage }, String(head?.PENO ?? ''), (line) => {
    reloadFiles();
    if (line) recount(line.id);
  });
  const tableProps = useLineTable({
    BillID: id,
    columns: columns.shown,
    lines,
    summed: head !== undefined && withSum.includes(BillPage),
    searchText,
    Type,
    upload,
  });

  const openSettings = (component: () => React.ReactNode) => {
    sheet.onClose();
    openPage('CustomTable', { component });
  };
  const { settings } = columns;
  const entries: readonly SheetAction[] =
    actions ??
    [
      { text: '分享', click: () => showError() },
      arranged && {
        text: '自定义单据信息',
        click: () => openSettings(() => <CustomForm fields={HeadDSLView} arranged={arranged} />),
      },
      settings && {
        text: '自定义明细表格',
        click: () => openSettings(() => <CustomColumns {...settings} />),
      },
    ].flatMap((entry) => (entry ? { ...entry, icon: 'material/alpha-a-circle-outline' as const } : []));

  const uploadToBill = () => upload();
  const ownButtons = customButtonData?.map((button) =>
    button.text === '拍照上传' ? { ...button, onPress: uploadToBill } : button,
  );

  const linesInFront = SelectType === '0' && bottomComponent.includes('明细');
  return (
    <View style={styles.page}>
      <CustomScrollView getDatas={reload} stickyHeaderIndices={linesInFront ? [4] : undefined}>
        {isHouQin ? (
          <BillHeaderHouQin
            data={
              ownButtons ?? [
                { text: '拍照上传', icon: 'ion/camera-outline', onPress: uploadToBill },
                { text: '打印', icon: 'ion/print-outline', onPress: () => setPrinting(true) },
                { text: '更多操作', icon: 'ion/ellipsis-horizontal', onPress: sheet.onOpen },
              ]
            }
          />
        ) : (
          <BillHeaderOther
            data={
              ownButtons ?? [
                { onPress: () => goTo('ViewUp') },
                { onPress: () => goTo('ViewDown') },
                { onPress: uploadToBill },
                { onPress: sheet.onOpen },
              ]
            }
          />
        )}
        <View>{scanned !== '' && <Text style={styles.scanned}>{`扫码：${scanned}`}</Text>}</View>
        <View>
          {bill.failed && <LoadingPlaceholder onRetry={reload} />}
          {(head || !bill.failed) && (
            <BillForm title="单据信息" fields={HeadDSLView} arranged={arranged} record={head} />
          )}
        </View>
        <BillFormTab
          data={bottomComponent.map((name) => ({ name, count: counts[name] ?? 0 }))}
          SelectType={SelectType}
          setSelectType={setSelectType}
        />
        {linesInFront ? <TableLabel {...tableProps} /> : <View />}
        {/* What belongs to the document is asked for only once the user may see it. */}
        {(loads > 0 || !bill.failed) && (
          <ViewBillBottom
            SelectType={SelectType}
            bottomComponent={bottomComponent}
            tableProps={tableProps}
            bill={onScreen}
            DataBill={head}
            files={files}
            images={images}
          />
        )}
        {tab?.length ? <View style={styles.roomForBar} /> : <View />}
      </CustomScrollView>
      <SearchModelModal
        visible={search.isOpen}
        onClose={search.onClose}
        searchText={searchText}
        setSearchText={setSearchText}
      />
      <BillActionSheet isOpen={sheet.isOpen} onClose={sheet.onClose} BillID={id} actions={entries} />
      {isHouQin && <BillPrint visible={printing} setVisible={setPrinting} />}
      {!!tab?.length && <BillTab tab={tab} />}
    </View>
  );
}

const asItIs = <Content,>(reply: Content) => reply;

function SearchButton({ active, onPress }: { active: boolean; onPress: () => void }) {
  const color = active ? AppColor.MianColor : AppColor.ColorB;
  return (
    <Pressable accessibilityRole="button" hitSlop={space.sm} onPress={onPress} style={styles.search}>
      <Text style={{ color }}>搜索</Text>
      <Icon name="ion/search" size={fontSizeMap.sm} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  scanned: { paddingHorizontal: space.lg, paddingBottom: space.sm },
  search: { flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: space.sm },
  roomForBar: { height: 60 },
});
