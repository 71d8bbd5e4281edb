import { useEffect, useMemo, useState } from 'react';
import { Platform, View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { useStoredRecord } from '@/components/form/useStoredRecord';
import { field } from '@/components/layout/layout';
import { newOnes, type Listed, type PickedAsset } from '@/components/media/picked';
import { useTitle } from '@/components/pageHeader';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { useLeave } from '@/components/useLeave';
import { showAlert } from '@/platform/alert';
import { allows, askFor, openSystemSettings } from '@/platform/permissions';
import { askOnce, showFailure, writeFiles } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { addressHere } from '@/services/geocoder';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { OptionSource } from '@/services/options';
import type { BillRecord } from '@/services/rows';
import { changed, draftOf, fieldsOf, followed, newFollowUp, type Draft } from './followUp';
import { followUpTypes, GetCus_GenJinView, handler, picturesOf, type FollowUpParams } from './requests';

/** A stored text may be longer than what is typed. */
const fieldsWith = (types: OptionSource, stored: BillRecord = {}) => [
  field('CompanyName', '客户名称', 'jump', {
    party: 'companyname',
    idKey: 'VendorID',
    placeholder: '选择客户名称',
  }),
  field('ContactID', '联系人', 'jump', {
    party: 'contacts',
    customerKey: 'VendorID',
    placeholder: '选择联系人',
  }),
  field('Content', '跟进内容', 'remark', {
    placeholder: '请填写跟进内容',
    maxLength: Math.max(2000, textOf(stored.Content).length),
  }),
  field('file', '附件', 'pictures'),
  field('Type', '跟进类型', 'select', { options: types }),
  field('Positioning', '地理定位', 'InputSelect', {
    placeholder: '请点击图标确认当前定位',
    icon: 'ion/location-outline',
  }),
  field('Date_Begin', '到访时间', 'time', { placeholder: '未填写到访时间' }),
  field('Date_End', '结束时间', 'time', { placeholder: '未填写结束时间' }),
  field('Date_Next', '下次跟进时间', 'time', { placeholder: '未填写下次跟进时间' }),
];

/** Records a follow-up, or changes one. */
export default function FollowUpForm() {
  const { BillID } = usePageParams<FollowUpParams>();
  return BillID === undefined ? <Form /> : <Edit BillID={BillID} />;
}

/** Nothing can be saved before the stored follow-up is there. */
function Edit({ BillID }: FollowUpParams) {
  useTitle('编辑客户跟进');
  const { content, retry } = useStoredRecord(BillID, GetCus_GenJinView);
  return content ? <Form stored={content} /> : <LoadingPlaceholder onRetry={retry} />;
}

const listed = (stored: BillRecord): Listed<PickedAsset>[] =>
  picturesOf(stored).map((picture) => ({ ...picture, type: '', stored: true }));

let askedForPlace = false;

/** Android is asked for the user's place when the first form opens, so that it is at hand by the time it is wanted. */
function usePlaceAllowed() {
  useEffect(() => {
    if (Platform.OS !== 'android' || askedForPlace) return;
    askedForPlace = true;
    askFor('location').catch(() => undefined);
  }, []);
}

function Form({ stored }: { stored?: BillRecord }) {
  const leave = useLeave();
  usePlaceAllowed();
  const form = useDraft<Draft>(
    () => (stored ? { ...draftOf(stored), file: listed(stored) } : newFollowUp(Date.now())),
    { stored: !!stored, followed },
  );
  const { value: draft, fill } = form;
  const change = (key: string, value: unknown) => form.enter((now) => changed(now, key, value));

  const [types] = useState(() => askOnce(followUpTypes));
  const fields = useMemo(() => fieldsWith(types, stored), [types, stored]);
  useEffect(() => {
    if (stored) return;
    let wanted = true;
    types().then(
      ([first]) => wanted && fill((now) => (now.Type || !first ? now : { ...now, Type: first.label })),
      () => undefined,
    );
    return () => {
      wanted = false;
    };
  }, [stored, types, fill]);

  /** What has been typed since the tap stands. */
  const place = (address: string) =>
    form.enter((now) => (now.Positioning === draft.Positioning ? changed(now, 'Positioning', address) : now));

  const submit = () => {
    const missing = ['CompanyName', 'Content'].find((key) => !textOf(draft[key]).trim());
    if (missing) {
      const text = missing === 'Content' ? '请填写跟进内容' : '请选择客户名称';
      return $ShowToast({ type: 'error', text });
    }
    void form.submit(save);
  };
  const save = async () => {
    const files = newOnes((draft.file ?? []) as Listed<PickedAsset>[]);
    const call = { files, fields: fieldsOf(draft, stored), query: { BillPage: 0 }, creates: !stored };
    if (!(await writeFiles(`${handler}?action=Save`, call, '提交失败'))) return false;
    $ShowToast({ type: 'success', text: '成功' });
    return true;
  };

  return (
    <View style={{ flex: 1 }}>
      <FormScroll form={form}>
        <FormTemplate
          fields={fields}
          record={draft}
          onChange={({ key, value }) => change(key, value)}
          jumps={{ Positioning: () => void locate(place) }}
        />
      </FormScroll>
      <Foot>
        <Btn quiet title="取消" onPress={leave} />
        <Btn acts title="保存" onPress={submit} />
      </Foot>
    </View>
  );
}

/** Asks where the user is, and for the address of that place. */
async function locate(take: (address: string) => void) {
  const state = await askFor('location');
  if (state === 'blocked') {
    return showAlert('定位权限申请', '定位权限申请被拒绝了，请去设置打开', [
      { text: '取消', style: 'cancel' },
      { text: '确认', onPress: openSystemSettings },
    ]);
  }
  if (!state || !allows(state)) return;
  try {
    take(await addressHere());
  } catch (reason) {
    showFailure(reason, '定位失败，请重试');
  }
}
