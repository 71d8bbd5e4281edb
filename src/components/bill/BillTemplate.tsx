/*
 * Shows one document: its header buttons, head fields, tabs and table of lines, with search,
 * upload, printing and an action sheet around them. The route names the document, useBill loads it
 * and useColumns settles the columns; from these the page derives the rows and the table's props,
 * which the fixed column heads and the tab's content share. Uploads go back through useBill to
 * refresh the files. Differences between document types arrive as props, so this component serves
 * them all.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { showError } from '@/services/constants';
import { $ShowToast, AppEvents } from '@/services/events';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import { CustomScrollView } from '../list/CustomScrollView';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, space } from '../ui/theme';
import { BillActionSheet, type SheetAction } from './BillActionSheet';
import { BillFormTab } from './BillFormTab';
import { BillHeaderHouQin, BillHeaderOther, type HeaderButton } from './BillHeader';
import { BillPrint } from './BillPrint';
import { BillTab, type BottomBarEntry } from './BillTab';
import { BillForm } from './form/BillForm';
import type { DslColumn, DslField } from './layout';
import { LoadingPlaceholder } from './LoadingPlaceholder';
import { ErpUpload, UploadSelect, type PickedMedia } from './media/upload';
import type { BillRecord } from './requests';
import { SearchModelModal } from './SearchModelModal';
import { CustomColumns, CustomForm } from './settings';
import { createTableColumn, createTableProps, processData, TableLabel, useTableOffset } from './table';
import type { TabName } from './tabs';
import { useBill, type BillId, type BillSource } from './useBill';
import { useColumns } from './useColumns';
import { useOpen, type OpenState } from './useOpen';
import { ViewBillBottom } from './ViewBillBottom';

/**
 * Document types whose table ends in a row with the total amount.
 */
const withSum = ['ChuHuoDan', 'RuKu', 'CaiGouDD', 'XiaoShou', 'BaoJiaDan'];
/**
 * Kept outside the component, so the default is the same array on each render and doesn't look
 * like a change to the hooks that receive it.
 */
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
  /**
   * A field with the key ShipTo_Address here also makes useBill fetch with needsAddress set.
   */
  HeadDSLView: DslField[];
  getDSLView?: () => Promise<DslField[]>;
  /**
   * Without it the action sheet offers no entry for customising the head fields.
   */
  saveDSLView?: (fields: DslField[]) => void;
  /** Key of the stored head fields. */
  storage?: string;
  /** A logistics page: tiles in place of the arrows, and logistics staff see every document. */
  isHouQin?: boolean;
  /**
   * Replaces the default buttons entirely. On a logistics page, a button with the text '拍照上传' has
   * its onPress replaced by the page's own upload, so the caller needn't supply one.
   */
  customButtonData?: readonly HeaderButton[];
  /** Adds a scan icon to every line. */
  Type?: 'KuWei' | 'SaoMa';
  /**
   * Replaces the default entries of the sheet, including those that open the settings.
   */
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
  getDSLView,
  saveDSLView,
  storage,
  isHouQin = false,
  customButtonData,
  Type,
  actions,
  tab,
  sheet: ownSheet,
  ...tableLayout
}: BillTemplateProps) {
  const navigation = useNavigation();
  // The params may be missing altogether, hence the empty object and the defaults.
  const { BillID = '', title = '' } = (useRoute().params ?? {}) as { BillID?: BillId; title?: string };
  const { app_role } = useUser();

  // The alert's single button leaves the page, as there is nothing to show without the permission.
  const onRefused = useCallback(
    () => showAlert('提示', '无权限。', [{ text: '确认', onPress: () => navigation.goBack() }]),
    [navigation],
  );
  // seesAll takes both a logistics page and a fitting role: an admin on an ordinary page doesn't
  // get it.
  const { bill, reload, goTo, reloadFiles, recountLine } = useBill({
    BillPage,
    BillID,
    getDanView,
    tabs: bottomComponent,
    needsAddress: useMemo(() => HeadDSLView.some(({ key }) => key === 'ShipTo_Address'), [HeadDSLView]),
    seesAll: isHouQin && (app_role === 'houqin' || app_role === 'admin'),
    onRefused,
  });
  // What follows uses this id, not the route's BillID, because the arrows ask useBill for another
  // document while the route stays the same.
  const { id, head, lines } = bill;
  const columns = useColumns({ BillPage, ...tableLayout });

  const [SelectType, setSelectType] = useState('0');
  const [searchText, setSearchText] = useState('');
  const search = useOpen();
  const sheetOfOurs = useOpen();
  // The own state is created even when the caller brings one, since hooks must run in the same
  // order on each render.
  const sheet = ownSheet ?? sheetOfOurs;
  const [printing, setPrinting] = useState(false);
  const [scanned, setScanned] = useState('');
  // The setter never changes, so this subscribes once; what addListener returns serves as the
  // clean-up. A later code replaces the earlier one.
  useEffect(() => AppEvents.addListener('code', setScanned), []);

  // The loading text stands only while there is neither a head nor a failure. A loaded head
  // without a company name gives an empty string, which the title then drops.
  const company = String(head?.CompanyName ?? '') || (bill.failed || head ? '' : '加载中...');
  // Taken out so that the effect depends on the function alone, not on the whole search object.
  const { onOpen: openSearch } = search;
  // Runs before the screen is painted, so the header doesn't flash an old title. Empty parts are
  // left out: a title without a company gets no trailing dash.
  useLayoutEffect(() => {
    navigation.setOptions({
      title: [title, company].filter(Boolean).join(' - '),
      headerRight: () => <SearchButton active={searchText !== ''} onPress={openSearch} />,
    });
  }, [navigation, title, company, searchText, openSearch]);

  // Without a line the files belong to the document, with one to that line. Buttons must call it
  // through an arrow function, or the press event would be taken for the line.
  const upload = useCallback(
    (line?: { id: unknown; imageid: string }) =>
      UploadSelect(async (picked: PickedMedia | null) => {
        // Cancelling, a picker error or an empty choice ends here without a toast.
        if (!picked?.assets?.length || picked.didCancel || picked.errorCode) return;
        try {
          await ErpUpload({
            asset: picked.assets,
            BillPage,
            BillID: id,
            PENO: String(head?.PENO ?? ''),
            ...(line && { isOri: true, id: String(line.id), imageid: line.imageid }),
          });
          $ShowToast({ type: 'success', text: '上传成功' });
          reloadFiles();
          // A line's own picture count has to be refreshed besides the document's files.
          if (line) recountLine(line.id);
        } catch {
          // The files are reloaded only after the upload has resolved, so a failed one leaves the
          // lists as they are.
          $ShowToast({ type: 'error', text: '上传失败，请重试' });
        }
      }),
    [BillPage, id, head, reloadFiles, recountLine],
  );

  // Matches part numbers regardless of case: 'ab' keeps 'XAB-1'. A line without a part number
  // counts as empty text, so any search hides it. With no search the same array is handed on,
  // which spares the rows below a rebuild.
  const kept = useMemo(() => {
    const wanted = searchText.toLowerCase();
    return wanted
      ? lines.filter(({ PartNo }) =>
          String(PartNo ?? '')
            .toLowerCase()
            .includes(wanted),
        )
      : lines;
  }, [lines, searchText]);
  // The total covers all lines, even those the search hides: amounts 10, 20.5 and an unreadable
  // one give 30.5 whatever is filtered. It waits for the head, so no total of 0 appears while
  // loading. Rounding to 15 digits turns 0.1 + 0.2 into 0.3 instead of 0.30000000000000004.
  const rows = useMemo(
    () => (withSum.includes(BillPage) && head ? [...kept, { Amount: sumOf(lines) }] : kept),
    [BillPage, head, kept, lines],
  );

  // One offset for the column heads and the rows, both of which receive it through tableProps;
  // separate ones would let them drift apart.
  const translateX = useTableOffset();
  const tableColumns = useMemo(
    () =>
      processData(
        createTableColumn({
          dsl: columns.shown,
          Type,
          cameraUpload: (line, image) =>
            upload({ id: line, imageid: String(image) === String(line) ? '' : String(image) }),
          // The line's id steps in only when StockID is null or undefined; 0 or an empty string
          // would be passed on.
          kuWeiBind: (line) => openPage('ScanBillPutOnKuWei', { id: line.StockID ?? line.id }),
          SaoMaBind: (line) => openPage('ScanCodeTakeQrCode', { BillID: id, id: line.id }),
        }),
      ),
    [columns.shown, Type, upload, id],
  );
  // Later entries win, so the columns, rows and offset of this page override any defaults of the
  // same name.
  const tableProps = useMemo(
    () => ({ ...createTableProps(), ...tableColumns, data: rows, translateX }),
    [tableColumns, rows, translateX],
  );

  // Closes the sheet first, so it isn't still open when the user comes back from the settings
  // page.
  const openSettings = (component: () => React.ReactNode) => {
    sheet.onClose();
    openPage('CustomTable', { component });
  };
  const entries: readonly SheetAction[] = actions ?? [
    { text: '分享', icon: 'ion/share-outline', click: () => showError() },
    ...(saveDSLView
      ? [
          {
            text: '自定义单据信息',
            icon: 'ion/list-outline' as const,
            click: () =>
              openSettings(() => (
                <CustomForm
                  storage={storage}
                  formArr={HeadDSLView}
                  getDsl={getDSLView}
                  saveDsl={saveDSLView}
                />
              )),
          },
        ]
      : []),
    ...(columns.settings
      ? [
          {
            text: '自定义明细表格',
            icon: 'ion/grid-outline' as const,
            // The entry exists only if settings are there; the type checker doesn't carry that
            // into the callback, hence the assertion.
            click: () => openSettings(() => <CustomColumns {...columns.settings!} />),
          },
        ]
      : []),
  ];

  const linesInFront = SelectType === '0' && bottomComponent.includes('明细');
  // The sticky index 4 counts the scroll view's children: header, scanned code, head fields, tab
  // bar, column heads. Each place must therefore hold exactly one element, which is why empty
  // views stand in where there is nothing to show. Dropping one, or adding a child above the
  // column heads, would make the wrong part stick.
  return (
    <View style={styles.page}>
      <CustomScrollView getDatas={reload} stickyHeaderIndices={linesInFront ? [4] : undefined}>
        {isHouQin ? (
          <BillHeaderHouQin
            data={(
              customButtonData ?? [
                { text: '拍照上传', icon: 'ion/camera-outline' },
                { text: '打印', icon: 'ion/print-outline', onPress: () => setPrinting(true) },
                { text: '更多操作', icon: 'ion/ellipsis-horizontal', onPress: sheet.onOpen },
              ]
            ).map((button) => (button.text === '拍照上传' ? { ...button, onPress: () => upload() } : button))}
          />
        ) : (
          <BillHeaderOther
            data={
              customButtonData ?? [
                { onPress: () => goTo('ViewUp') },
                { onPress: () => goTo('ViewDown') },
                { onPress: () => upload() },
                { onPress: sheet.onOpen },
              ]
            }
          />
        )}
        <View>{scanned !== '' && <Text style={styles.scanned}>{`扫码：${scanned}`}</Text>}</View>
        {bill.failed ? (
          <LoadingPlaceholder isEmpty={false} data={[]} onRetry={reload}>
            {null}
          </LoadingPlaceholder>
        ) : (
          <BillForm title="单据信息" getDsl={getDSLView} dslOptions={HeadDSLView} DataBill={head} />
        )}
        <BillFormTab
          data={bottomComponent.map((name) => ({ name, count: bill.counts[name] ?? 0 }))}
          SelectType={SelectType}
          setSelectType={setSelectType}
        />
        {linesInFront ? <TableLabel {...tableProps} /> : <View />}
        <ViewBillBottom
          SelectType={SelectType}
          bottomComponent={bottomComponent}
          tableProps={tableProps}
          BillID={id}
          BillPage={BillPage}
          DataBill={head}
          files={bill.files}
          images={bill.images}
        />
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

/** An amount that can't be read counts nothing. */
const sumOf = (lines: BillRecord[]) =>
  Number(lines.reduce((sum, { Amount }) => sum + (Number(Amount) || 0), 0).toPrecision(15));

/**
 * Stays highlighted while a search text is set, so that hidden lines can be noticed after the
 * search box has closed.
 */
function SearchButton({ active, onPress }: { active: boolean; onPress: () => void }) {
  const color = active ? AppColor.MianColor : AppColor.ColorB;
  return (
    <Pressable accessibilityRole="button" hitSlop={space.sm} onPress={onPress} style={styles.search}>
      <Text style={{ color }}>搜索</Text>
      <Icon name="ion/search" size={fontSizeMap.sm} color={color} />
    </Pressable>
  );
}

/**
 * roomForBar ends the scrolled content when there are buttons at the foot, leaving space for them
 * below the last row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.MainGrey },
  scanned: { paddingHorizontal: space.lg, paddingBottom: space.sm },
  search: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  roomForBar: { height: 60 },
});
