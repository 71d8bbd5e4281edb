import { Pressable, StyleSheet, View } from 'react-native';
import { InertView } from '@/platform/InertView';
import { $ShowToast } from '@/services/events';
import { CustomScrollView } from '../list/CustomScrollView';
import { Accordion } from '../ui/Accordion';
import { Btn } from '../ui/Btn';
import { ListMenu } from '../ui/Card';
import { Foot } from '../ui/Foot';
import type { IconName } from '../ui/Icon';
import { IconTile } from '../ui/IconTile';
import { LoadingPlaceholder } from '../ui/LoadingPlaceholder';
import { Switch } from '../ui/Switch';
import { Text } from '../ui/Text';
import { edge, space } from '../ui/theme';
import { useDraft } from './useDraft';

interface SwitchRow {
  /** Unique on the page. */
  id: string;
  name: string;
  /** Smaller, under the name. */
  note?: string;
  icon: IconName;
  /** As it is saved. */
  isOn: boolean;
}

export interface SwitchSection {
  title: string;
  color: string;
  rows: readonly SwitchRow[];
}

/** What the user has switched since, by the ids of the rows. */
export type Switched = Readonly<Record<string, boolean>>;

interface SwitchPageProps {
  /** Absent until what is saved has arrived. */
  sections?: readonly SwitchSection[];
  retry?: () => void;
  /** Gives nothing when that has failed, of which the user has been told. */
  save: (switched: Switched) => Promise<unknown>;
}

/** Switches under the titles of their sections, saved together. */
export function SwitchPage({ sections, retry, save }: SwitchPageProps) {
  const { value: switched, enter, submit, resting } = useDraft<Switched>({});
  const send = async () => {
    if (!(await save(switched))) return false;
    $ShowToast({ type: 'success', text: '保存成功！' });
    return true;
  };
  const row = ({ id, name, note, icon, isOn }: SwitchRow, color: string) => {
    const value = switched[id] ?? isOn;
    const flip = () =>
      enter(({ [id]: _, ...others }) => (value === isOn ? { ...others, [id]: !value } : others));
    return (
      <Pressable key={id} onPress={flip} style={styles.row}>
        <IconTile icon={icon} color={color} size={36} />
        <View style={styles.names}>
          <Text kind="title">{name}</Text>
          {note && <Text kind="note">{note}</Text>}
        </View>
        <Switch accessibilityLabel={name} value={value} onValueChange={flip} />
      </Pressable>
    );
  };
  return (
    <View style={styles.page}>
      <InertView inert={resting} style={styles.page}>
        <CustomScrollView>
          {sections ? (
            sections.map(({ title, color, rows }) => (
              <Accordion key={title} title={title}>
                <ListMenu style={styles.section}>{rows.map((one) => row(one, color))}</ListMenu>
              </Accordion>
            ))
          ) : (
            <LoadingPlaceholder onRetry={retry} />
          )}
          <View style={styles.end} />
        </CustomScrollView>
      </InertView>
      <Foot>
        <Btn acts title="保存配置" disabled={!sections} onPress={() => void submit(send)} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  section: { marginTop: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: edge.inside, paddingVertical: space.sm },
  names: { flex: 1, gap: 2 },
  end: { height: space.xl },
});
