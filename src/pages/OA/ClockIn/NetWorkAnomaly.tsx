import { ScrollView, StyleSheet } from 'react-native';
import { Card } from '@/components/ui/Card';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { AppName } from '@/services/constants';

interface Step {
  title: string;
  description: string;
  tip?: string;
}

const steps: Step[] = [
  { title: '第1步:检查Wi-Fi连接状态', description: '请检查当前设备是否已经打开并连接 Wi-Fi' },
  {
    title: '第2步：检查定位授权状态',
    description: `请检查当前设备是否已经开启对${AppName}的定位授权`,
    tip: `如果是 iOS 系统且版本号大于 i0S14，请前往 设置＞隐私＞定位服务 确认已为${AppName}打开“精确位置”功能`,
  },
  {
    title: '第3步：重启设备',
    description: '若尝试以上两种方式后，仍无法获取，请尝试重启设备后重试',
  },
];

/** What to check when a phone isn't found in the office's network. */
export default function NetWorkAnomaly() {
  return (
    <ScrollView>
      {steps.map(({ title, description, tip }) => (
        <Card key={title} style={styles.step}>
          <Text kind="blockTitle" role="heading">
            {title}
          </Text>
          <Text style={styles.line}>{description}</Text>
          {tip && (
            <Text kind="label" style={styles.line}>
              {tip}
            </Text>
          )}
        </Card>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ step: { gap: space.sm }, line: { lineHeight: 24 } });
