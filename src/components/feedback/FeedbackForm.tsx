import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { $ShowToast } from '@/services/events';
import { setFileStatus, useAppDispatch, useSlice } from '@/services/state';
import { useDraft } from '../form/useDraft';
import { ImageUpload } from '../media/ImageUpload';
import { images, type PickedAsset } from '../media/picked';
import { Btn } from '../ui/Btn';
import { FormScroll } from '../ui/FormScroll';
import { PickerViewSingleChoice } from '../ui/pickers/PickerViewSingleChoice';
import { WordButton } from '../ui/Press';
import { Text } from '../ui/Text';
import { InstructionsSubmission } from './InstructionsSubmission';
import { Choice, Heading, pageStyles, TextBox } from './parts';
import { SureModal, type SureModalHandle } from '../ui/SureModal';

/** The areas of the app that it can be about. */
const FeedbackPageOptions = [
  '常用功能',
  '销售管理',
  '采购管理',
  '客户管理',
  '供应商管理',
  '财务管理',
  '后勤管理',
  '绩效考核',
  'OA管理',
];

interface AreaField {
  heading: string;
  prompt: string;
  optional?: boolean;
}

/** Whom it is about, by field. */
export type About = Readonly<Record<string, string>>;

/** What one kind of feedback has of its own. */
export interface FeedbackFormProps {
  /** Stands in the empty text box. */
  prompt: string;
  /** Names the rules, at the foot of the page. */
  rules: string;
  /** A choice from the areas of the app. */
  area?: AreaField;
  /** Above the text: a choice of whom it is about. */
  about?: (about: About, choose: (about: About) => void) => ReactNode;
  /** Below the pictures. */
  below?: ReactNode;
  /** Tells what is still missing besides the text. */
  missing?: (about: About) => string | undefined;
  /** What is sent before the pictures, in this order. */
  fields: (text: string, area: string, about: About) => Record<string, string>;
  /** Gives nothing when it has failed, of which the user has been told. */
  save: (pictures: readonly PickedAsset[], fields: Record<string, string>) => Promise<object | undefined>;
  /** Said once it has been saved. */
  thanks: string;
}

interface Entered {
  text: string;
  /** Position of the area in the list. */
  area?: number;
  about: About;
  image: PickedAsset[];
}

const nothing: Entered = { text: '', about: {}, image: [] };

/** A page on which a user writes to the company, with screenshots. It closes once that has been saved. */
export function FeedbackForm({
  prompt,
  rules,
  area,
  about,
  below,
  missing,
  fields,
  save,
  thanks,
}: FeedbackFormProps) {
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const { image } = useSlice('file');
  const form = useDraft(nothing);
  const { text, area: chosen } = form.value;
  const enter = (edit: Partial<Entered>) => form.enter((now) => ({ ...now, ...edit }));
  const notice = useRef<SureModalHandle>(null);
  const [kept] = useState(form.value.image);
  // A page that is opened for a choice leaves the pictures where they are.
  useEffect(() => {
    if (kept.length) dispatch(setFileStatus({ image: kept }));
    return () => void dispatch(setFileStatus({ image: [] }));
  }, [dispatch, kept]);

  const submit = async () => {
    const warning = missing?.(form.value.about) ?? (text.trim() ? undefined : '内容不能为空！');
    if (warning) return $ShowToast({ type: 'warning', text: warning });
    await form.submit(send);
  };
  const send = async () => {
    const page = chosen === undefined ? '' : FeedbackPageOptions[chosen];
    if (!(await save(image, fields(text, page, form.value.about)))) return false;
    $ShowToast({ type: 'success', text: thanks });
    return true;
  };

  return (
    <View style={pageStyles.page}>
      <FormScroll form={form} contentContainerStyle={pageStyles.fields}>
        {about?.(form.value.about, (chosenNow) => enter({ about: chosenNow }))}
        <TextBox text={text} prompt={prompt} onChange={(typed) => enter({ text: typed })} />
        <Heading title="上传截图" optional>
          <Text kind="note">{`${image.length}/${images.limit}`}</Text>
        </Heading>
        <ImageUpload
          image={image}
          setImage={(list) => {
            dispatch(setFileStatus({ image: JSON.stringify(list) }));
            enter({ image: list });
          }}
        />
        {below}
        {area && <AreaChoice {...area} chosen={chosen} onChoose={(position) => enter({ area: position })} />}
        <Btn acts title="提交" onPress={submit} btnStyle={styles.submit} />
      </FormScroll>
      <WordButton
        role="link"
        title={rules}
        onPress={() => notice.current?.settingModal(<InstructionsSubmission />)}
        style={{ marginBottom: bottom }}
      />
      <SureModal ref={notice} />
    </View>
  );
}

interface AreaChoiceProps extends AreaField {
  /** Position in the list. */
  chosen?: number;
  onChoose: (position: number) => void;
}

function AreaChoice({ heading, optional, prompt, chosen, onChoose }: AreaChoiceProps) {
  const [picking, setPicking] = useState(false);
  const area = chosen === undefined ? undefined : FeedbackPageOptions[chosen];
  return (
    <>
      <Heading title={heading} optional={optional} />
      <Choice text={area} prompt={prompt} onPress={() => setPicking(true)} />
      {picking && (
        <PickerViewSingleChoice
          title={area ?? prompt}
          options={FeedbackPageOptions}
          chosen={chosen}
          onChoose={onChoose}
          onClose={() => setPicking(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ submit: { marginTop: 32 } });
