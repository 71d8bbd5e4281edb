import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeaderRight, useTitle } from '@/components/pageHeader';
import { EmptyState } from '@/components/ui/EmptyState';
import { IconButton } from '@/components/ui/Press';
import { addressFromOutside } from '@/platform/outside';
import { shareLink } from '@/platform/share';
import { canShow, openOutside, WebPage, type WebPageHandle } from '@/platform/WebPage';
import { agreementPage } from '@/services/constants';
import { Copy } from '@/services/copy';
import { usePageParams } from '@/services/navigation';

/** Shows a page of the web: the agreements, links in help articles, files of the server. */
export default function WebLoad() {
  const url = addressFromOutside(usePageParams<{ url: string }>().url ?? '');
  if (!url) return <EmptyState icon="ion/unlink-outline" text="无法打开该网址" />;
  return canShow(url) ? <Inside url={url} /> : <Outside url={url} />;
}

function Inside({ url }: { url: string }) {
  const navigation = useNavigation();
  const web = useRef<WebPageHandle>(null);
  const [page, setPage] = useState({ title: '', url: '' });
  const reload = () => web.current?.reload();

  useTitle(page.title);
  useHeaderRight(
    () => (
      <View style={styles.buttons}>
        <IconButton icon="ion/share-outline" label="分享" onPress={() => share(page)} />
        <IconButton icon="ion/refresh" label="刷新" onPress={reload} />
      </View>
    ),
    [page],
  );

  return (
    <WebPage
      ref={web}
      uri={url}
      onLoad={setPage}
      onRefused={() => navigation.setParams({ url: agreementPage('help') } as never)}
      failure={
        <EmptyState icon="ion/cloud-offline-outline" text="网页加载失败，请检查网络" onPress={reload} />
      }
    />
  );
}

async function share({ title, url }: { title: string; url: string }) {
  if (!url) return;
  try {
    const link = { title, message: '当前分享的链接', url };
    if (!(await shareLink(link))) Copy(url, '链接已复制');
  } catch (reason) {
    console.log(reason);
  }
}

/** A browser shows pages of other servers in a tab of their own, which it opens for a tap only. */
function Outside({ url }: { url: string }) {
  return (
    <EmptyState
      icon="ion/open-outline"
      text="该网页将在新标签页中打开"
      detail={new URL(url).host}
      action="打开网页"
      onPress={() => openOutside(url)}
    />
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row' } });
