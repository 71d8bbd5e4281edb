/*
 * Lists tasks page by page under status tabs and a project filter, for both the task list and the
 * search. The page around it owns the status and the project, and hears of changes through
 * callbacks; only whether the project sheet is open is kept here. A change in any of the four
 * inputs makes a new request function for `usePages`. The coloured tag is shared with the detail
 * page.
 */
import dayjs from 'dayjs';
import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Criteria } from '@/components/list/criteria';
import { TabList, type CardProps } from '@/components/list/TabList';
import { rowCountOf, usePages } from '@/components/list/usePages';
import { ActionSheet } from '@/components/ui/ActionSheet';
import { AskedOptions } from '@/components/ui/AskedOptions';
import { Card } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { WordButton } from '@/components/ui/Press';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { useOpen } from '@/components/useOpen';
import { onGetFormatDate } from '@/services/dates';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import type { Option, OptionSource } from '@/services/options';
import type { BillRecord } from '@/services/rows';
import { fetchProjectName, plan, requestTasks, statuses, type Status } from './requests';

/**
 * `TaskList` passes `criteria` and `TaskSearch` passes `searched`; both may be left out.
 */
interface TasksProps {
  status: Status;
  onStatus: (status: Status) => void;
  /** The chosen project. Filters and searches come and go; it stays with the page. */
  category?: Option;
  onCategory: (category: Option) => void;
  /**
   * Compared by identity, not by its text, so a new object asks again even for the same words.
   */
  searched?: { text: string };
  criteria?: Criteria;
}

/**
 * Its empty value stands for no project, so the button goes back to its general title once this is
 * chosen.
 */
const all: Option = { label: '全部', value: '' };
/**
 * Puts '全部' first in the finished list and also in each partial one shown on the way. Otherwise
 * the places in the list would shift by one when the last part arrived. Without `show`, no partial
 * lists are reported.
 */
const offerProjects: OptionSource = async (show) => [
  all,
  ...(await fetchProjectName(show && ((soFar) => show([all, ...soFar])))),
];

/** Tasks by their status and project. */
export function Tasks({ status, onStatus, category, onCategory, searched, criteria }: TasksProps) {
  const projects = useOpen();
  // Only the value goes into the request, so a new option object with the same value doesn't cause
  // another one.
  const wanted = category?.value;
  // The callback keeps its identity until the status, project, search or criteria change. Building
  // it afresh in each render would make every render look like a new question.
  const pages = usePages(
    useCallback(
      (page: number) => requestTasks({ status, category: wanted, text: searched?.text, criteria }, page),
      [status, wanted, searched, criteria],
    ),
    { changes: [plan] },
  );
  // Undefined as long as the count isn't known; the bar then leaves the place empty instead of
  // showing a zero.
  const total = rowCountOf(pages);

  // The sheet answers with a place, not an option. It is looked up in the same `options` whose
  // labels were handed over, so their order and number must stay alike.
  return (
    <>
      <View style={styles.bar}>
        <View role="tablist" style={styles.tabs}>
          {(Object.keys(statuses) as Status[]).map((name) => (
            <Pressable
              key={name}
              role="tab"
              aria-selected={name === status}
              onPress={() => onStatus(name)}
              style={styles.tab}
            >
              <Text kind="label" strong={name === status} tone={name === status ? 'blue' : undefined}>
                {name}
              </Text>
              {name === status && <View style={styles.chosen} />}
            </Pressable>
          ))}
        </View>
        <WordButton
          title={category?.value ? category.label : '类别筛选'}
          icon="ion/caret-down"
          tone="quiet"
          onPress={projects.onOpen}
          style={styles.category}
        />
        <Text kind="note" style={styles.count}>
          {total !== undefined && `共${total}条`}
        </Text>
      </View>
      <TabList pages={pages} card={BacklogItem} size={30} underTotals={!searched} />
      {projects.isOpen && (
        <AskedOptions ask={offerProjects} onClose={projects.onClose}>
          {(options) => (
            <ActionSheet
              title="类别筛选"
              options={options?.map(({ label }) => label)}
              chosen={category?.label}
              onChoose={(place) => onCategory(options![place])}
              onClose={projects.onClose}
            />
          )}
        </AskedOptions>
      )}
    </>
  );
}

/**
 * The keys are the very words that a task's tag carries; a tag that isn't among them is still
 * shown, in a quiet tone.
 */
const tagTones = { 普通: 'blue', 紧急: 'orange', 非常紧急: 'red' } as const;

export const TaskTag = ({ tag }: { tag: string }) =>
  tag !== '' && <Tag text={tag} tone={tagTones[tag as keyof typeof tagTones] ?? 'quiet'} />;

/**
 * Compares calendar days in the device's time, so any hour of today counts and yesterday evening
 * does not. A task without a start is never marked.
 */
const startsToday = (time: string) => time !== '' && dayjs(time).isSame(dayjs(), 'day');

/**
 * Passes the name along with the id, so the detail page has a title before its task has arrived.
 * The tinted card means a start today, the check mark a `State` of '1'.
 */
function BacklogItem({ row }: CardProps<BillRecord>) {
  const Name = textOf(row.TaskName);
  const BillID = textOf(row.BillID);
  const CreateTime = textOf(row.CreateTime);
  return (
    <Pressable accessibilityRole="button" onPress={() => openPage('BacklogDetails', { BillID, Name })}>
      <Card style={[styles.card, startsToday(textOf(row.StartBillDate)) && styles.today]}>
        <View style={styles.line}>
          {textOf(row.State) === '1' && (
            <Icon name="ion/checkmark-circle" size={18} color={AppColor.colorGreen} />
          )}
          <Text kind="title" numberOfLines={1} style={styles.name}>
            {Name}
          </Text>
          {CreateTime !== '' && <Text kind="note">{onGetFormatDate(CreateTime)}</Text>}
        </View>
        <Text kind="label">{textOf(row.ProjectName) || '-'}</Text>
        <View style={styles.line}>
          <Text kind="label" style={styles.name}>
            {textOf(row.UserName)}
          </Text>
          <TaskTag tag={textOf(row.Tags)} />
        </View>
      </Card>
    </Pressable>
  );
}

/**
 * The negative margin of `tabs` equals the padding of a `tab`, which lines the first word up with
 * the edge of the bar. `chosen` is placed absolutely so that the mark doesn't move the words. The
 * automatic margin pushes the count to the far side, and it never shrinks, so a long project name
 * gives way first.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: edge.inside,
    backgroundColor: AppColor.ColorW,
  },
  tabs: { flexDirection: 'row', marginLeft: -space.sm },
  tab: { justifyContent: 'center', minHeight: finger, paddingHorizontal: space.sm },
  chosen: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: 20,
    height: 3,
    borderRadius: radius.sm,
    backgroundColor: AppColor.MianColor,
  },
  // A project's name may be long.
  category: { flexShrink: 1 },
  count: { flexShrink: 0, marginLeft: 'auto' },
  card: { gap: space.xs },
  today: { backgroundColor: '#fdf5ec' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { flex: 1 },
});
