import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SureModal, type SureModalHandle } from '@/components/ui/SureModal';
import { BillListFrame } from '@/components/list/BillListFrame';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { LabelledKey, Row } from '@/components/list/cards/card';
import type { Criteria, Criterion } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import type { Drawer } from '@/components/list/filters/types';
import { getParams } from '@/components/list/listRequest';
import type { CardProps } from '@/components/list/TabList';
import { useTabPosition, type TabPosition } from '@/components/list/TabStrip';
import { useDealtWith } from '@/components/list/useDealtWith';
import { usePages } from '@/components/list/usePages';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, radius, space } from '@/components/ui/theme';
import { useLate } from '@/components/useLate';
import { useSteady } from '@/platform/useSteady';
import { ask } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { goodsMoves } from '@/services/endpoints';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { openPage, type PageTaking } from '@/services/navigation';
import { failureText, report } from '../report';

/** The button that sends a document on its way. Its words follow the document's id, or go before it. */
interface Onward {
  label: string;
  path: string;
  Proce: string;
  done: string;
  /** What has failed, if it has. */
  step: string;
  /** The document is still at its step after it. */
  stays?: true;
}

/** A step on the way of the goods, and the list of what stands at it. */
interface Step {
  title: string;
  path: string;
  fields: readonly LabelledKey[];
  /** The card tells when the goods have come here. */
  dated?: true;
  /** The card tells how long they took. */
  timed?: true;
  onward?: Onward;
}

interface Way {
  steps: readonly Step[];
  /** The page of one document, and its title. */
  page: PageTaking<BillParams>;
  docTitle: string;
  /** A tap on a title shows the first page. */
  tapShowsFirst?: true;
}

interface WayDefinition<Key extends string> extends Way {
  name: string;
  drawerName: string;
  criteria: Readonly<Record<Key, Criterion>>;
  drawer: Drawer<NoInfer<Key>>;
}

/** Makes a page of lists that documents move through from left to right. */
export const defineSteps = <Key extends string>({
  name,
  drawerName,
  criteria,
  drawer,
  ...way
}: WayDefinition<Key>) =>
  function StepsPage() {
    const position = useTabPosition();
    return (
      <FilteredList {...{ name, drawerName, criteria, drawer }}>
        {(params) => <Steps {...way} {...{ params, position }} />}
      </FilteredList>
    );
  };

const useStep = ({ path }: Step, params: Criteria) =>
  useDealtWith(
    usePages(
      useCallback(
        (pageindex: number) => ask(path, { query: { pageindex }, body: getParams(params) }),
        [path, params],
      ),
      { changes: goodsMoves },
    ),
  );

interface StepsProps extends Way {
  params: Criteria;
  position: TabPosition;
}

function Steps({ steps, page, docTitle, tapShowsFirst, params, position }: StepsProps) {
  // eslint-disable-next-line react-hooks/rules-of-hooks -- a way never gets longer or shorter
  const lists = steps.map((step) => useStep(step, params));
  const { send, notices } = useSend();
  const sendOn = useSteady((step: number, { BillID, PENO }: Row, onward: Onward) => {
    const [, deal] = lists[step];
    const act = () => send(onward, textOf(BillID), textOf(PENO) || textOf(BillID));
    void (onward.stays ? act() : deal(BillID, act));
  });
  const tabs = useMemo(
    () =>
      steps.map((step, place) => ({
        title: step.title,
        card: cardAt(step, {
          open: ({ BillID }) => openPage(page, { BillID: textOf(BillID), title: docTitle }),
          sendOn: (...sent) => sendOn(place, ...sent),
        }),
        layout: { top: ['CompanyName', ...(step.dated ? ['CreateTime'] : [])], fields: step.fields },
      })),
    [steps, page, docTitle, sendOn],
  );
  return (
    <View style={styles.page}>
      <BillListFrame
        position={position}
        tapShowsFirst={tapShowsFirst}
        tabs={tabs.map((tab, place) => ({ ...tab, pages: lists[place][0] }))}
      />
      {notices}
    </View>
  );
}

/** Sends documents on their way. `notices` tell on the page what becomes of that. */
function useSend() {
  const navigation = useNavigation();
  const dialog = useRef<SureModalHandle>(null);
  const [underWay, setUnderWay] = useState(0);
  // Answers to several taps come together on a slow network: a success shall not hide a failure.
  const unread = useRef<string[]>([]);
  const say = (text: string) => {
    unread.current.push(text);
    dialog.current?.settingModal(unread.current.join('\n'));
  };
  const send = async (
    { path, Proce, done, step }: Onward,
    BillID: string,
    name: string,
  ): Promise<boolean> => {
    setUnderWay((count) => count + 1);
    const isDone = await report(path, { body: { Code: `;${BillID}`, Proce } }, (reply, reason) => {
      const text = reply ? `${name} ${done}` : failureText(step, name, reason);
      if (navigation.isFocused() && dialog.current) say(text);
      // The user has left, and thinks that it went well.
      else if (!reply) $ShowToast({ type: 'error', text });
    });
    setUnderWay((count) => count - 1);
    return isDone;
  };
  const notices = (
    <>
      {underWay > 0 && <UnderWay />}
      <SureModal ref={dialog} sure={() => (unread.current = [])} />
    </>
  );
  return { send, notices };
}

interface CardActions {
  open: (row: Row) => void;
  sendOn: (row: Row, onward: Onward) => void;
}

/** The card of a document that stands at a step. */
const cardAt = ({ timed, onward }: Step, { open, sendOn }: CardActions) =>
  function StepCard({ row, layout }: CardProps<Row>) {
    return (
      <BillListNewRoot
        {...{ row, layout }}
        onPress={() => open(row)}
        holdsButtons={Boolean(onward)}
        right={
          <>
            {timed && <Duration text={textOf(row.PaiSong)} />}
            {onward && <WordButton inline acts title={onward.label} onPress={() => sendOn(row, onward)} />}
          </>
        }
      />
    );
  };

/** The row has gone from its list already. */
const UnderWay = () =>
  useLate() && (
    <View style={styles.underWay}>
      <ActivityIndicator color={AppColor.ColorW} />
      <Text tone="white">正在提交...</Text>
    </View>
  );

const Duration = ({ text }: { text: string }) =>
  text !== '' && (
    <Text kind="label" style={styles.time}>
      用时：
      <Text kind="same" tone="green">
        {text}
      </Text>
    </Text>
  );

const styles = StyleSheet.create({
  page: { flex: 1 },
  time: { flexShrink: 0 },
  underWay: {
    position: 'absolute',
    bottom: space.lg,
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: space.sm,
    paddingVertical: space.sm,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: AppColor.mask,
    pointerEvents: 'none',
  },
});
