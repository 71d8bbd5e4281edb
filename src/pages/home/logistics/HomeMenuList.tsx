/*
 * Turns ten entries of the workbench's 后勤管理 section into shortcuts when the module loads. The
 * first two become the large buttons and the other eight the tiles, so the order of `names`
 * decides the layout. A press opens the entry's page by its path alone.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import { Icon } from '@/components/ui/Icon';
import { MenuTile, MenuTiles } from '@/components/ui/MenuTile';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { openStackPage } from '@/services/navigation';
import { benchList } from '../workbench/benchList';

const orange = 'rgb(246,152,74)';

/**
 * The order here is the order on screen: 扫码送货 and 拿货签收 get the large buttons. Each string has to
 * equal an entry's `name` in `benchList`.
 */
const names = [
  ...['扫码送货', '拿货签收', '送货签收', '快递发货', '上门自提'],
  ...['上传附件', '拿货扫码', '扫码拣货', '扫码验货', '扫码上架'],
];
/**
 * The `!` relies on this exact key. If the section were renamed, reading `data` would throw while
 * the module loads.
 */
const menu = benchList.find(({ key }) => key === '后勤管理')!.data;
/**
 * Going through `names` rather than `menu` keeps the order above. A name without an entry gives
 * `[]`, which `flatMap` drops, so later shortcuts move up a place.
 */
const HouqinShortcuts = names.flatMap((name) => menu.find((item) => item.name === name) ?? []);

/** What the warehouse does most: two large buttons, and tiles under them. */
export const HomeMenuList = () => (
  <View style={styles.menu}>
    <Card style={styles.large}>
      {HouqinShortcuts.slice(0, 2).map(({ name, icon, path }, place) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          onPress={() => openStackPage({ name: path })}
          style={({ pressed }) => [styles.button, place > 0 && styles.second, pressed && styles.pressed]}
        >
          <View style={styles.texts}>
            <Text kind="blockTitle">{name}</Text>
            <Text kind="note">{name}</Text>
          </View>
          <Icon name={icon} size={32} color={orange} />
        </Pressable>
      ))}
    </Card>
    <MenuTiles>
      {HouqinShortcuts.slice(2).map(({ name, icon, path }) => (
        <MenuTile
          key={name}
          name={name}
          title={name}
          icon={icon}
          color={orange}
          onPress={() => openStackPage({ name: path })}
        />
      ))}
    </MenuTiles>
  </View>
);

const styles = StyleSheet.create({
  menu: { gap: edge.card },
  large: { flexDirection: 'row', paddingHorizontal: 0 },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: edge.inside },
  second: { borderLeftWidth: 1, borderLeftColor: AppColor.borderColor },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: space.xs },
});
