import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormItem } from '@/components/form/FormItem';
import { LongInput } from '@/components/form/parts';
import type { Draft } from '@/components/form/useDraft';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll, type FormState } from '@/components/ui/FormScroll';
import { ListMenu } from '@/components/ui/Card';
import { useLeave } from '@/components/useLeave';
import { $ShowToast } from '@/services/events';
import { RichInput } from '../RichInput';

interface TaskFormProps {
  /** Texts that take a whole row each: key, prompt, what is written so far, and whether it has formats. The name is the first. */
  texts: readonly [key: string, placeholder: string, value: string, rich?: boolean][];
  onText: (key: string, text: string) => void;
  form: FormState & Pick<Draft<unknown>, 'submit'>;
  /** Gives something when the task is saved. */
  save: () => Promise<unknown>;
  /** The other fields. */
  children: ReactNode;
}

/** What the pages for a new task and for one that changes have in common. */
export function TaskForm({ texts, onText, form, save, children }: TaskFormProps) {
  const leave = useLeave();
  const [[, namePrompt, name]] = texts;
  const submit = () => {
    if (name.trim()) void form.submit(save);
    // Without it, the task would be a blank card in the lists.
    else $ShowToast({ type: 'warning', text: namePrompt });
  };
  return (
    <View style={styles.page}>
      <FormScroll form={form}>
        <ListMenu>
          {texts.map(([key, placeholder, value, rich], place) => (
            <FormItem key={key} stacked>
              {rich ? (
                <RichInput {...{ value, placeholder }} onChange={(text) => onText(key, text)} />
              ) : (
                <LongInput
                  value={value}
                  placeholder={placeholder}
                  onChangeText={(text) => onText(key, text)}
                  style={[styles.text, place > 0 && styles.long]}
                />
              )}
            </FormItem>
          ))}
        </ListMenu>
        {children}
      </FormScroll>
      <Foot>
        <Btn quiet title="取消" onPress={leave} />
        <Btn acts title="提交" onPress={submit} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { minHeight: 44, paddingTop: 12 },
  long: { minHeight: 100 },
});
