import { useNavigation } from '@react-navigation/native';
import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UploadForm } from '@/platform/UploadForm';
import { $ShowToast } from '@/services/events';
import { setFileStatus, useAppDispatch, useSlice } from '@/services/state';
import { ImageUpload } from '../media/ImageUpload';
import { images } from '../media/picked';
import { Btn } from '../ui/Btn';
import { FormScroll } from '../ui/FormScroll';
import { Icon } from '../ui/Icon';
import { PickerViewSingleChoice } from '../ui/pickers/PickerViewSingleChoice';
import { WordButton } from '../ui/Press';
import { Text, TextInput } from '../ui/Text';
import { AppColor, edge, radius, space } from '../ui/theme';
import { FeedbackPageOptions } from './areas';
import { InstructionsSubmission } from './InstructionsSubmission';
import { SureModal, type SureModalHandle } from './SureModal';

const longest = 200;

interface AreaField {
  heading: string;
  prompt: string;
  optional?: boolean;
}

/** What one kind of feedback has of its own. */
export interface FeedbackFormProps {
  /** Stands in the empty text box. */
  prompt: string;
  /** Names the rules, at the foot of the page. */
  rules: string;
  /** A choice from the areas of the app. */
  area?: AreaField;
  /** Fields above the text. */
  children?: ReactNode;
  /** Tells what is still missing. An empty text isn't sent in any case. */
  missing?: (text: string) => string | undefined;
  /** What is sent before the pictures, in this order. */
  fields: (text: string, area: string) => Record<string, string>;
  /** Gives nothing when it has failed, of which the user has been told. */
  save: (request: { Form: FormData }) => Promise<object | undefined>;
  /** Said once it has been saved. */
  thanks: string;
}

/** A page on which a user writes to the company, with screenshots. It closes once that has been saved. */
export function FeedbackForm({
  prompt,
  rules,
  area,
  children,
  missing,
  fields,
  save,
  thanks,
}: FeedbackFormProps) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const { image } = useSlice('file');
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState<number>();
  const notice = useRef<SureModalHandle>(null);
  const sending = useRef(false);

  const submit = async () => {
    const warning = missing?.(text);
    if (warning) return $ShowToast({ type: 'warning', text: warning });
    if (!text || sending.current) return;
    sending.current = true;
    try {
      const Form = new UploadForm();
      const page = chosen === undefined ? '' : FeedbackPageOptions[chosen].value;
      Object.entries({ appCookie: 'true', ...fields(text, page) }).forEach(([name, value]) =>
        Form.append(name, value),
      );
      for (const { uri, fileName } of image) await Form.appendFile('files', uri, fileName);
      if (!(await save({ Form }))) return;
      $ShowToast({ type: 'success', text: thanks });
      // The user may have gone elsewhere meanwhile.
      if (navigation.isFocused()) navigation.goBack();
    } catch {
      // A picked picture has gone since.
      $ShowToast({ type: 'error', text: '提交失败' });
    } finally {
      sending.current = false;
    }
  };

  return (
    <View style={styles.page}>
      <FormScroll contentContainerStyle={styles.fields}>
        {children}
        <View style={styles.box}>
          <TextInput
            multiline
            value={text}
            maxLength={longest}
            placeholder={prompt}
            onChangeText={setText}
            style={styles.input}
          />
          <Text kind="note" style={styles.count}>{`${text.length}/${longest}`}</Text>
        </View>
        <View style={styles.headingRow}>
          <Heading title="上传截图" optional />
          <Text kind="note">{`${image.length}/${images.limit}`}</Text>
        </View>
        <ImageUpload
          image={image}
          setImage={(list) => dispatch(setFileStatus({ image: JSON.stringify(list) }))}
          isTag={false}
        />
        {area && <AreaChoice {...area} chosen={chosen} onChoose={setChosen} />}
        <Btn title="提交" onPress={submit} btnStyle={styles.submit} />
      </FormScroll>
      <WordButton
        role="link"
        title={rules}
        onPress={() => notice.current?.settingModal(() => <InstructionsSubmission />)}
        style={{ marginBottom: bottom }}
      />
      <SureModal ref={notice} />
    </View>
  );
}

function Heading({ title, optional = false }: { title: string; optional?: boolean }) {
  return (
    <Text kind="blockTitle" role="heading">
      {title}
      {optional && (
        <Text kind="note" style={styles.optional}>
          （选填）
        </Text>
      )}
    </Text>
  );
}

interface AreaChoiceProps extends AreaField {
  /** Position in the list. */
  chosen?: number;
  onChoose: (position: number) => void;
}

function AreaChoice({ heading, optional, prompt, chosen, onChoose }: AreaChoiceProps) {
  const [picking, setPicking] = useState(false);
  const area = chosen === undefined ? undefined : FeedbackPageOptions[chosen].value;
  return (
    <>
      <View style={styles.headingRow}>
        <Heading title={heading} optional={optional} />
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={() => setPicking(!picking)}
        style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      >
        <Text kind="title" tone={area === undefined ? 'hint' : 'plain'} style={styles.choiceText}>
          {area ?? prompt}
        </Text>
        <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />
      </Pressable>
      <PickerViewSingleChoice
        pickerTitle={area ?? prompt}
        list={FeedbackPageOptions}
        pickerIndex={chosen ?? 0}
        visible={picking}
        setVisible={setPicking}
        onChange={({ value, index }) => {
          if (value !== undefined) onChoose(Number(index));
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  fields: { padding: edge.inside },
  box: { height: 180, padding: space.md, borderRadius: radius.lg, backgroundColor: AppColor.MainGrey },
  input: { flex: 1, lineHeight: 22, textAlignVertical: 'top' },
  count: { marginTop: space.xs, textAlign: 'right' },
  headingRow: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: space.xl,
    marginBottom: 10,
  },
  optional: { fontWeight: 'normal' },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.LightGrey,
  },
  pressed: { opacity: 0.6 },
  choiceText: { flex: 1 },
  submit: { marginTop: 32 },
});
