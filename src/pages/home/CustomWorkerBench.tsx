import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { Accordion } from '@/components/ui/Accordion';
import { Btn } from '@/components/ui/Btn';
import { ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { IconTile } from '@/components/ui/IconTile';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Switch } from '@/components/ui/Switch';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import { $ShowToast } from '@/services/events';
import { useUser } from '@/services/state';
import { GetWorkBenchConfig, SaveWorkBenchConfig, switchesOf } from './workbench/switches';

/** Switches the entries of the workbench on and off. */
export default function CustomWorkerBench() {
  const leave = useLeave();
  const { role } = useUser();
  /** What the user has switched since, by place. */
  const [edits, setEdits] = useState<Readonly<Record<number, boolean>>>({});
  const {
    content: saved,
    failed,
    reload,
  } = useRecord(
    role,
    async () => {
      const config = await GetWorkBenchConfig();
      if (config.length) setEdits({});
      return config;
    },
    once,
  );
  const switches = switchesOf(role, saved).map((one) => ({ ...one, isShow: edits[one.place] ?? one.isShow }));

  const save = async () => {
    if (!(await SaveWorkBenchConfig(switches))) return;
    $ShowToast({ type: 'success', text: '保存成功！' });
    leave();
  };

  return (
    <View style={styles.page}>
      <CustomScrollView getDatas={reload}>
        {saved ? (
          [...new Set(switches.map(({ section }) => section))].map((section) => (
            <Accordion key={section.key} title={section.key}>
              <ListMenu style={styles.list}>
                {switches
                  .filter((one) => one.section === section)
                  .map(({ place, item: { name, icon }, isShow }) => {
                    const flip = () => setEdits({ ...edits, [place]: !isShow });
                    return (
                      <Pressable key={place} onPress={flip} style={styles.row}>
                        <IconTile icon={icon} color={section.color} size={36} />
                        <View style={styles.texts}>
                          <Text kind="title">{name}</Text>
                          <Text kind="note">{name}</Text>
                        </View>
                        <Switch accessibilityLabel={name} value={isShow} onValueChange={flip} />
                      </Pressable>
                    );
                  })}
              </ListMenu>
            </Accordion>
          ))
        ) : (
          <LoadingPlaceholder onRetry={failed ? reload : undefined} />
        )}
        <View style={styles.end} />
      </CustomScrollView>
      <Foot>
        <Btn title="保存配置" disabled={!saved} onPress={() => void save()} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { marginTop: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: edge.inside, paddingVertical: space.sm },
  texts: { flex: 1 },
  end: { height: space.xl },
});
