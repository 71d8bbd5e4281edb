import { StackActions, useNavigation } from '@react-navigation/native';
import { BillForm } from '@/components/form/BillForm';
import { field } from '@/components/layout/layout';
import { BillHeaderHouQin } from '@/components/record/BillHeader';
import { RecordPage } from '@/components/record/RecordPage';
import { useRecord } from '@/components/record/useRecord';
import { EmptyState } from '@/components/ui/EmptyState';
import { askRecord } from '@/services/ask';
import { ApiNext, goodsMoves } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';

export interface StockItemParams {
  id: string;
}

const shown = (key: string, name: string) => field(key, name, 'text');

const ProductDSL = [
  shown('PartNo', '型号'),
  shown('Brand', '厂商'),
  shown('Pack', '封装'),
  shown('ProductID', '产品编码'),
  shown('SPQ', '标准包装'),
];
const StockDSL = [
  shown('StockQty', '库存量'),
  shown('WareHouse', '仓库'),
  shown('KuWei', '库位'),
  shown('DC', '批号'),
  shown('InStockDate', '入库日期'),
];

const GetStockView = (id: string) => askRecord(ApiNext.FormView, { query: { id, BillPage: 'Stock' } });

/** Goods that are put on the shelf: their place and their batch are scanned. */
export default function StockItem() {
  const { id = '' } = usePageParams<StockItemParams>();
  const { content: record, failed, retry } = useRecord(id, GetStockView, { changes: goodsMoves });
  const navigation = useNavigation();
  /** The server says why it gives nothing for this label. */
  const isUnknown = !record && retry?.refusal !== undefined;
  const title = record ? textOf(record.PartNo) : failed ? '' : '加载中...';
  return (
    <RecordPage
      title={['上架', title].filter(Boolean).join(' - ')}
      record={{ content: record, retry: isUnknown ? undefined : retry }}
      header={
        // What the server doesn't know can't be put anywhere.
        (record || !failed) && (
          <BillHeaderHouQin
            tiles={[
              { text: '扫描库位', icon: 'ion/scan', onPress: () => openPage('ScanCodePutOnKuWei', { id }) },
              { text: '扫描批号', icon: 'ion/scan', onPress: () => openPage('ScanCodePutOnPiHao', { id }) },
            ]}
          />
        )
      }
    >
      {isUnknown ? (
        <EmptyState
          text={`没有找到库存“${id}”`}
          detail={retry.refusal}
          action="重新扫码"
          onPress={() => navigation.dispatch(StackActions.replace('ScanCodePutOn'))}
        />
      ) : (
        <>
          <BillForm title="产品信息" fields={ProductDSL} record={record} />
          <BillForm title="库存信息" fields={StockDSL} record={record} />
        </>
      )}
    </RecordPage>
  );
}
