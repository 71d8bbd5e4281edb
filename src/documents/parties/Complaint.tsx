/*
 * Shows an empty form, or a saved complaint for reading when the page is given a `BillID`. Both
 * take their wording from `party`, so one page serves customers and suppliers. A new complaint is
 * stored through `complaints.save`; a saved one is fetched from the party's handler with
 * View_FeedBack.
 */
import { FeedbackForm, type About } from '@/components/feedback/FeedbackForm';
import { Choice, Heading, pageStyles, Written } from '@/components/feedback/parts';
import { ImageUpload } from '@/components/media/ImageUpload';
import { useRecord } from '@/components/record/useRecord';
import { FormScroll } from '@/components/ui/FormScroll';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Text } from '@/components/ui/Text';
import { askRecord } from '@/services/ask';
import { uploadUrl } from '@/services/files';
import { joinedIn, textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import type { ComplaintParams, PartyProps } from './party';

/** A complaint about a customer or a supplier: a new one, or one that was written before. */
export default function Complaint({ party }: PartyProps) {
  const { BillID } = usePageParams<ComplaintParams>();
  // Only undefined means a new complaint. An empty string would count as an id and be asked for,
  // so callers must leave the parameter out instead.
  return BillID === undefined ? <NewComplaint party={party} /> : <OldComplaint {...{ party, BillID }} />;
}

function NewComplaint({ party: { word, complaints } }: PartyProps) {
  // The choice comes back through a callback: the selection page calls `select`, which passes name
  // and id on to the form by `choose`. The name chosen so far goes along as `check`.
  const pick = ({ CompanyName }: About, choose: (about: About) => void) =>
    openPage('SelectCus', {
      type: complaints.picker,
      check: CompanyName ?? '',
      // Only the first row counts. For an empty selection `chosen` is undefined, which the
      // optional chaining lets through without throwing.
      select: ([chosen]) =>
        choose({ CompanyName: textOf(chosen?.CompanyName), VendorID: textOf(chosen?.id) }),
    });
  // `missing` goes by `VendorID` and not by the name on display, so a party counts as chosen only
  // when its id is there. The id is also what `fields` sends; the name stays in the form.
  return (
    <FeedbackForm
      prompt={`请简略描述您投诉该${word}的理由（至少5个字）`}
      rules="《意见反馈须知》"
      missing={({ VendorID }) => (VendorID ? undefined : `${word}名称不能为空`)}
      fields={(Content, _, { VendorID }) => ({ VendorID, Content, Type: '' })}
      save={complaints.save}
      thanks="新增成功"
      below={<Heading title="问题类别" optional />}
      about={(about, choose) => (
        <>
          <Heading first title={`${word}名称`} />
          <Choice text={about.CompanyName} prompt={`请选择${word}名称`} onPress={() => pick(about, choose)} />
        </>
      )}
    />
  );
}

function OldComplaint({ party: { word, handler }, BillID }: PartyProps & ComplaintParams) {
  const { content, retry } = useRecord(
    BillID,
    (id) => askRecord(`${handler}?action=View_FeedBack`, { query: { BillID: id } }),
    { changes: [`${handler}?action=Save_FeedBack`] },
  );
  if (!content) return <LoadingPlaceholder onRetry={retry} />;
  // `Files` holds several names in one value. Each becomes an object in the shape ImageUpload
  // takes, its address built from the name; with no names, a short text takes the place of the
  // pictures.
  const pictures = joinedIn(content.Files).map((name) => ({
    uri: uploadUrl(name),
    fileName: name,
    type: '',
  }));
  return (
    <FormScroll style={pageStyles.page} contentContainerStyle={pageStyles.fields}>
      <Heading first title={`${word}名称`} />
      <Text kind="title">{textOf(content.CompanyName) || '-'}</Text>
      <Heading title="投诉与建议" />
      <Written text={textOf(content.Content)} />
      <Heading title="上传截图" />
      {pictures.length > 0 ? <ImageUpload image={pictures} /> : <Text kind="label">暂无上传的图片</Text>}
      <Heading title="问题类别" />
      <Text kind="title">{textOf(content.Type) || '-'}</Text>
    </FormScroll>
  );
}
