import { useCallback, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChartBlock } from '@/components/figures/ChartBlock';
import { FigurePage } from '@/components/figures/FigurePage';
import { askForRows } from '@/components/figures/figureRows';
import { Card } from '@/components/ui/Card';
import { ChipTabs } from '@/components/ui/ChipTabs';
import { useUser } from '@/services/state';
import { boardChart, monthBoards } from './boards/monthBoards';
import { ShipmentTiles } from './boards/ShipmentTiles';

/** The company month by month, one side at a time. */
export default function HomeDaPan() {
  const [selected, setSelected] = useState(monthBoards[0]);
  return (
    <FigurePage key={useUser().app_channel}>
      <Card>
        <ChipTabs
          names={monthBoards.map(({ title }) => title)}
          shown={monthBoards.indexOf(selected)}
          onShow={(place) => setSelected(monthBoards[place])}
          share={styles.chip}
          style={styles.chips}
        />
        <ShipmentTiles />
      </Card>
      <MonthBoard key={selected.area} board={selected} />
    </FigurePage>
  );
}

function MonthBoard({ board }: { board: (typeof monthBoards)[number] }) {
  const { role } = useUser();
  const { area } = board;
  const request = useCallback(() => askForRows(`home/dapan/${area}.ashx?action=Month`), [area]);
  const chart = useMemo(() => boardChart(board, role), [board, role]);
  return (
    <Card>
      <ChartBlock {...chart} request={request} />
    </Card>
  );
}

const styles = StyleSheet.create({
  chips: { flexWrap: 'wrap', justifyContent: 'space-between', gap: 0 },
  chip: { width: '31%' },
});
