import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { Row } from '@/components/list/cards/card';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { Text } from '@/components/ui/Text';
import { ask } from '@/services/ask';
import { goodsMoves } from '@/services/endpoints';
import { shortTime, textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { PillButton } from './PillButton';
import { QrCode } from './QrCode';
import { useScan, type ScanFlow } from './useScan';

interface ScanListProps {
  flow: ScanFlow;
  /** Lists what has come to the step. */
  path: string;
}

/** A scanner that makes room for the documents at its step once a code has been taken. */
export function ScanList({ flow, path }: ScanListProps) {
  const [isScanning, setIsScanning] = useState(true);
  const { scan, pause, objection, dialog } = useScan(flow, () => setIsScanning(false));
  return (
    <View style={styles.page}>
      {isScanning ? (
        <QrCode topTitle={flow.title} barCodeCallback={scan} objection={objection} pause={pause} />
      ) : (
        <>
          <PillButton icon="ion/scan" title={flow.title} onPress={() => setIsScanning(true)} />
          <AtStep path={path} />
        </>
      )}
      {dialog}
    </View>
  );
}

const layout = {
  top: ['CompanyName'],
  fields: [
    { name: '单号:', key: 'PENO' },
    { name: '业务员:', key: 'OwnerID' },
  ],
};

function AtStep({ path }: Pick<ScanListProps, 'path'>) {
  const request = useCallback((pageindex: number) => ask(path, { query: { pageindex } }), [path]);
  return <TabList pages={usePages(request, { changes: goodsMoves })} card={StepCard} layout={layout} />;
}

const StepCard = ({ row, ...card }: CardProps<Row>) => (
  <BillListNewRoot
    row={row}
    {...card}
    right={
      <Text kind="label" style={styles.time}>
        {shortTime(textOf(row.CreateTime))}
      </Text>
    }
    onPress={() => openPage('ScanCodePickingBillCh', { BillID: textOf(row.BillID), title: '拣货单' })}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 }, time: { flexShrink: 0 } });
