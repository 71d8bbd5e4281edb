import dayjs from 'dayjs';
import { memo, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useHeaderRight } from '@/components/pageHeader';
import { EmptyState } from '@/components/ui/EmptyState';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, ink, radius, space } from '@/components/ui/theme';
import { useRead } from '@/platform/held';
import { clearLog, loggedRequests, startLog, type LoggedRequest } from './networkLog';
import { RequestSheet } from './RequestSheet';

/** Lists the app's requests with their answers, newest first, from the moment when this page is first opened. */
export default function Network() {
  useState(startLog);
  const requests = useRead(loggedRequests);
  const [opened, setOpened] = useState<LoggedRequest>();
  useHeaderRight(() => <WordButton title="清空" tone="plain" onPress={clearLog} />, []);
  return (
    <>
      <FlatList
        data={requests}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <RequestRow request={item} open={setOpened} />}
        contentContainerStyle={styles.list}
        ListEmptyComponent={<EmptyState text="暂无网络请求" detail="此后的请求会显示在这里" />}
      />
      {opened && <RequestSheet request={opened} close={() => setOpened(undefined)} />}
    </>
  );
}

interface RequestRowProps {
  request: LoggedRequest;
  open: (request: LoggedRequest) => void;
}

const RequestRow = memo(function RequestRow({ request, open }: RequestRowProps) {
  const { method, address, action, time, answer } = request;
  const server = address.split('services_app/');
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!answer}
      onPress={() => open(request)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Status answer={answer} />
      <View style={styles.texts}>
        <Text>
          {server.at(-1)}
          {action !== '' && <Text tone="blue">{`  ${action}`}</Text>}
        </Text>
        <Text kind="note">
          {[method, dayjs(time).format('HH:mm:ss'), answer && `${answer.duration} ms`]
            .filter(Boolean)
            .join('  ')}
        </Text>
      </View>
    </Pressable>
  );
});

function Status({ answer }: Pick<LoggedRequest, 'answer'>) {
  const succeeded = answer?.status !== undefined && answer.status < 400;
  const look = !answer ? styles.awaited : succeeded ? styles.succeeded : styles.failed;
  return (
    <Text kind="note" strong style={[styles.status, look]}>
      {answer ? (answer.status ?? '失败') : '…'}
    </Text>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: edge.card, padding: edge.card },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: edge.inside,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.6 },
  status: {
    width: 44,
    paddingVertical: 3,
    borderRadius: radius.sm,
    overflow: 'hidden',
    textAlign: 'center',
  },
  awaited: { color: ink.quiet, backgroundColor: AppColor.LightGreyBackground },
  succeeded: { color: ink.green, backgroundColor: 'rgba(7,193,96,.1)' },
  failed: { color: AppColor.colorRed, backgroundColor: AppColor.LightRed },
  texts: { flex: 1, gap: space.xs },
});
