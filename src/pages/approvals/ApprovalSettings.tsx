import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Switch } from '@/components/ui/Switch';
import { edge, space } from '@/components/ui/theme';
import { useLeave } from '@/components/useLeave';
import type { ApprovalKey } from '@/services/approvalTypes';
import { $ShowToast } from '@/services/events';
import { useUser } from '@/services/state';
import { sections, typesIn } from './definitions';
import { Sections, TypeIcon, TypeNames } from './Sections';
import { isOffered, isShown, SaveShenHeconfig, useSettings } from './settings';

/** Chooses which kinds of approval the centre shows. */
export default function ApprovalSettings() {
  const leave = useLeave();
  const { role } = useUser();
  const { content: saved, failed, reload } = useSettings();
  /** What the user has switched since. */
  const [edits, setEdits] = useState<Partial<Record<ApprovalKey, boolean>>>({});
  const shown = (type: Parameters<typeof isShown>[0]) => edits[type.BillPage] ?? isShown(type, saved);

  const save = async () => {
    const settings = sections
      .flatMap(({ title }) => typesIn(title, role))
      .filter(isOffered)
      .map((type) => ({ id: type.id, name: type.name, isShow: shown(type) }));
    if (!(await SaveShenHeconfig(settings))) return;
    $ShowToast({ type: 'success', text: '保存成功！' });
    leave();
  };

  return (
    <View style={styles.page}>
      <CustomScrollView getDatas={() => void reload()}>
        {saved ? (
          <Sections
            shows={isOffered}
            row={(type, color) => {
              const { BillPage, name } = type;
              const isShow = shown(type);
              const flip = () => setEdits({ ...edits, [BillPage]: !isShow });
              return (
                <Pressable key={BillPage} onPress={flip} style={styles.row}>
                  <TypeIcon {...{ type, color }} />
                  <TypeNames type={type} />
                  <Switch accessibilityLabel={name} value={isShow} onValueChange={flip} />
                </Pressable>
              );
            }}
          />
        ) : (
          <LoadingPlaceholder onRetry={failed ? () => void reload() : undefined} />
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
  row: { flexDirection: 'row', alignItems: 'center', gap: edge.inside, paddingVertical: space.sm },
  end: { height: space.xl },
});
