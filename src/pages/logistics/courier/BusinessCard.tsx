import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import { Divider } from '@/components/ui/Divider';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, radius, space } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';
import type { OrderProps } from './expressPage';

/** Who sends the parcel, and who gets it. */
export function BusinessCard({ expressInfo, edit }: OrderProps) {
  return (
    <Card style={styles.card}>
      <View style={styles.way}>
        <Badge text="寄" color={AppColor.ColorB} />
        {dots.map((place) => (
          <View key={place} style={styles.dot} />
        ))}
        <Badge text="收" color={AppColor.colorRed} />
      </View>
      <View style={styles.parties}>
        <Party
          book="地址簿2"
          prompt="请选择寄件人"
          name={expressInfo.sendManName}
          tel={expressInfo.sendManMobile}
          address={expressInfo.sendManPrintAddr}
          onPick={({ name, tel, address }) =>
            edit({ sendManName: name, sendManMobile: tel, sendManPrintAddr: address })
          }
        />
        <Divider />
        <Party
          book="地址簿"
          prompt="请选择收件人"
          name={expressInfo.recManName}
          tel={expressInfo.recManMobile}
          address={expressInfo.recManPrintAddr}
          onPick={({ name, tel, address }) =>
            edit({ recManName: name, recManMobile: tel, recManPrintAddr: address })
          }
        />
      </View>
    </Card>
  );
}

const dots = [0, 1, 2, 3, 4, 5, 6];

const Badge = ({ text, color }: { text: string; color: string }) => (
  <View style={[styles.badge, { backgroundColor: color }]}>
    <Text kind="note" tone="white">
      {text}
    </Text>
  </View>
);

interface Contact {
  name: string;
  tel: string;
  address: string;
}

interface PartyProps extends Contact {
  /** The link to the address book. */
  book: string;
  prompt: string;
  onPick: (picked: Contact) => void;
}

const Party = ({ book, prompt, name, tel, address, onPick }: PartyProps) => (
  <View style={styles.party}>
    <View style={styles.texts}>
      {name ? (
        <>
          <View style={styles.who}>
            <Text strong numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
              {name}
            </Text>
            <Text kind="note" numberOfLines={1}>
              {tel}
            </Text>
          </View>
          <Text kind="label" numberOfLines={2}>
            {address}
          </Text>
        </>
      ) : (
        <Text tone="hint">{prompt}</Text>
      )}
    </View>
    <WordButton title={book} onPress={() => openPage('NewAddressList', { selectManInfo: onPick })} />
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: space.md },
  way: { alignItems: 'center', justifyContent: 'space-between', paddingVertical: space.lg },
  dot: { width: 3, height: 3, borderRadius: radius.pill, backgroundColor: AppColor.LightGrey },
  parties: { flex: 1, gap: space.sm },
  party: { flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: 56 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    height: 26,
    borderRadius: radius.pill,
  },
  texts: { flex: 1, gap: space.xs },
  who: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { flexShrink: 1 },
});
