import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UploadForm } from '@/platform/UploadForm';
import { $ShowToast } from '@/services/events';
import { setFileStatus, useAppDispatch, useSlice } from '@/services/state';
import { ImageUpload } from '../media/ImageUpload';
import { images } from '../media/picked';
import { Btn } from '../ui/Btn';
import { FormScroll } from '../ui/FormScroll';
import { PickerViewSingleChoice } from '../ui/pickers/PickerViewSingleChoice';
import { WordButton } from '../ui/Press';
import { Text } from '../ui/Text';
import { FeedbackPageOptions } from './areas';
import { InstructionsSubmission } from './InstructionsSubmission';
import { Choice, Heading, pageStyles, TextBox } from './parts';
import { SureModal, type SureModalHandle } from '../ui/SureModal';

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
  /** Above the text, and below the pictures. */
  children?: ReactNode;
  below?: ReactNode;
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
  below,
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
  // A page that is opened for a choice leaves the pictures where they are.
  useEffect(() => () => void dispatch(setFileStatus({ image: [] })), [dispatch]);

  const submit = async () => {
    const warning = missing?.(text);
    if (warning) return $ShowToast({ type: 'warning', text: warning });
    if (!text || sending.current) return;
    sending.current = true;
    try {
      const Form = new UploadForm();
      const page = chosen === undefined ? '' : FeedbackPageOptions[chosen];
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
    <View style={pageStyles.page}>
      <FormScroll contentContainerStyle={pageStyles.fields}>
        {children}
        <TextBox text={text} prompt={prompt} onChange={setText} />
        <Heading title="上传截图" optional>
          <Text kind="note">{`${image.length}/${images.limit}`}</Text>
        </Heading>
        <ImageUpload
          image={image}
          setImage={(list) => dispatch(setFileStatus({ image: JSON.stringify(list) }))}
        />
        {below}
        {area && <AreaChoice {...area} chosen={chosen} onChoose={setChosen} />}
        <Btn title="提交" onPress={submit} btnStyle={styles.submit} />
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
