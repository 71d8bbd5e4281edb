import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Divider } from '@/components/ui/Divider';
import { WordButton } from '@/components/ui/Press';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { useLate } from '@/components/useLate';
import { approvalOf } from '@/services/approvalTypes';
import type { BillParams } from '@/services/billPages';
import { formatTime, type Time } from '@/services/dates';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { Avatar, type Sender } from './Avatar';

interface BubbleProps {
  time: Time;
  sender: Sender;
  mine?: boolean;
  children: ReactNode;
}

/** When somebody has said something, and beside the picture what it was. */
const Bubble = ({ time, sender, mine = false, children }: BubbleProps) => (
  <View style={styles.message}>
    <Text kind="note" style={styles.time}>
      {formatTime(time, 'MM-DD HH:mm')}
    </Text>
    <View style={[styles.row, mine && styles.mine]}>
      <Avatar sender={sender} />
      <View style={[styles.body, mine && styles.own]}>{children}</View>
    </View>
  </View>
);

interface IMChatProps extends Omit<BubbleProps, 'children' | 'sender'> {
  sender?: Sender;
  content: string;
  /** Says who writes, where that isn't the colleague. */
  username?: string;
  underWay?: boolean;
  /** It couldn't be sent: it can be sent again, or given up. */
  unsent?: { again: () => void; drop: () => void };
}

export const IMChat = ({
  sender = 'colleague',
  content,
  username,
  underWay,
  unsent,
  ...bubble
}: IMChatProps) => (
  <Bubble sender={sender} {...bubble}>
    {username && <Text kind="note">{username}</Text>}
    <Text whole selectable>
      {textOf(content)}
    </Text>
    {underWay && <Sending />}
    {unsent && (
      <View style={styles.unsent}>
        <Text kind="note" tone="red">
          未发送
        </Text>
        <WordButton inline acts title="重新发送" onPress={unsent.again} />
        <WordButton inline acts title="删除" tone="red" onPress={unsent.drop} />
      </View>
    )}
  </Bubble>
);

const Sending = () => useLate() && <Text kind="note">发送中...</Text>;

const stamps = {
  pass: { text: '已通过', tone: 'green' },
  unpass: { text: '未通过', tone: 'red' },
  pending: { text: '待审核', tone: 'orange' },
} as const;

/** A document that somebody sends on, or wants to have approved. */
export interface DocumentMessage {
  id?: string | number;
  type: 'review' | 'bill';
  time: Time;
  content: {
    title?: string;
    /** Who asks, or sends it on. */
    subTitle?: string;
    /** Labels by the document's fields, in their order, and their values. */
    transformBillKey?: Record<string, string> | null;
    billValue?: BillRecord | null;
    BillID?: BillParams['BillID'];
    BillPage?: string;
    reviewType?: string;
  } | null;
}

/** "review" asks for an approval and leads to it; "bill" only shows a document. */
export function DocumentCard({ type, time, content, username }: DocumentMessage & { username: string }) {
  const { title, subTitle, transformBillKey, billValue, BillID, BillPage, reviewType } = content ?? {};
  const review = type === 'review';
  const stamp = review ? stamps[reviewType as keyof typeof stamps] : undefined;
  const approval = review ? approvalOf(textOf(BillPage)) : undefined;
  return (
    <Bubble time={time} sender="approvals">
      <View style={styles.title}>
        <Text strong style={styles.name}>
          {title}
        </Text>
        {stamp && <Tag {...stamp} />}
      </View>
      <Divider />
      <Text kind="note" strong>
        {review ? '申请人' : '转发人'}
      </Text>
      <Text>{subTitle || username}</Text>
      <Text kind="note" strong>
        {review ? '审批事项' : '单据事项'}
      </Text>
      {Object.entries(transformBillKey ?? {}).map(([key, label]) => (
        <Text key={key}>{`${label}: ${textOf(billValue?.[key])}`}</Text>
      ))}
      {approval && textOf(BillID) && (
        <Btn
          quiet
          title="查看详情"
          onPress={() =>
            openPage('ShenHePageDetailViewBill', { BillID: BillID!, BillPath: approval.BillPage, title })
          }
        />
      )}
    </Bubble>
  );
}

const styles = StyleSheet.create({
  message: { gap: space.xs, paddingHorizontal: edge.card, paddingTop: edge.inside },
  time: { textAlign: 'center' },
  row: { flexDirection: 'row', gap: space.sm },
  mine: { flexDirection: 'row-reverse' },
  body: {
    flexShrink: 1,
    gap: space.xs,
    maxWidth: '75%',
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  own: { backgroundColor: AppColor.MianColor2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  unsent: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  name: { flexShrink: 1 },
});
