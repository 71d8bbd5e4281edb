import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormItem } from '@/components/form/FormItem';
import { LongInput } from '@/components/form/parts';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { ListMenu } from '@/components/ui/Card';

interface TaskFormProps {
  /** Texts that take a whole row each: key, prompt, and what is written so far. */
  texts: readonly [key: string, placeholder: string, value: string][];
  onText: (key: string, text: string) => void;
  onSubmit: () => Promise<void>;
  /** The other fields. */
  children: ReactNode;
}

/** What the pages for a new task and for one that changes have in common. */
export function TaskForm({ texts, onText, onSubmit, children }: TaskFormProps) {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <FormScroll>
        <ListMenu>
          {texts.map(([key, placeholder, value], place) => (
            <FormItem key={key} stacked>
              <LongInput
                value={value}
                placeholder={placeholder}
                onChangeText={(text) => onText(key, text)}
                style={[styles.text, place > 0 && styles.long]}
              />
            </FormItem>
          ))}
        </ListMenu>
        {children}
      </FormScroll>
      <Foot>
        <Btn quiet title="取消" onPress={() => navigation.goBack()} />
        <Btn title="提交" onPress={() => void onSubmit()} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { minHeight: 44, paddingTop: 12 },
  long: { minHeight: 100 },
});
