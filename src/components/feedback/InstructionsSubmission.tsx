/*
 * Shows the rules for what users write: a heading that stays in place over an introduction and a
 * numbered list that scroll. It takes no props and its texts are constants.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '../ui/Text';
import { space } from '../ui/theme';

const opening =
  '您在使用本服务时应当遵守法律法规，不得上传、发布或传播含有下列内容的信息，不得从事相关行为，也不得为他人从事这些行为提供帮助：';

/**
 * The order here gives the numbers shown. Each text is also its React key, so no two may be alike.
 */
const prohibited = [
  '反对宪法所确定的基本原则的；',
  '危害国家安全，泄露国家秘密，颠覆国家政权，破坏国家统一的；',
  '损害国家荣誉和利益的；',
  '煽动民族仇恨、民族歧视，破坏民族团结的；',
  '破坏国家宗教政策，宣扬邪教和封建迷信的；',
  '散布谣言，扰乱社会秩序，破坏社会稳定的；',
  '散布淫秽、色情、赌博、暴力、凶杀、恐怖内容，或者教唆犯罪的；',
  '侮辱或者诽谤他人，侵害他人合法权益的；',
  '违背“七条底线”的，即法律法规底线、社会主义制度底线、国家利益底线、公民合法权益底线、社会公共秩序底线、道德风尚底线和信息真实性底线。',
];

/** What must not be written in feedback and complaints. */
export function InstructionsSubmission() {
  // The hook follows a turn of the device. A window 880 high leaves the scrolling part at most
  // 400.
  const { height } = useWindowDimensions();
  return (
    <View style={styles.column}>
      <Text kind="pageTitle" role="heading" style={styles.heading}>
        使用须知
      </Text>
      <ScrollView style={{ maxHeight: height / 2.2 }}>
        <Text style={styles.text}>{opening}</Text>
        {prohibited.map((kind, position) => (
          <Text key={kind} style={styles.text}>{`${position + 1}. ${kind}`}</Text>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  heading: { marginBottom: space.md, textAlign: 'center' },
  text: { marginBottom: space.sm, lineHeight: 22 },
});
