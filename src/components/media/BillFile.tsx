import { useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { Picture } from '@/platform/Picture';
import { FileName } from '../ui/FileName';
import { Icon } from '../ui/Icon';
import { IconButton } from '../ui/Press';
import { Text } from '../ui/Text';
import { AppColor, edge, fontSizeMap, radius, space } from '../ui/theme';
import { LoadingPlaceholder } from '../ui/LoadingPlaceholder';
import type { BillRecord } from '@/services/rows';
import { attachmentOf, openDocument, saveAttachment, type Attachment, type Opening } from './attachments';
import type { Gallery } from './gallery';
import { canBeDrawn, lookOf } from './picked';
import { PreviewList } from './PreviewList';
import { ProgressBar } from './ProgressBar';
import { VideoPlayer } from './VideoPlayer';

interface BillFileProps {
  files: readonly BillRecord[];
  /** Where they lie, if not with the ERP server. */
  website?: string;
  opening?: Opening;
  /** Shows pictures as they are, and a sign for the kind of everything else. */
  pictured?: boolean;
}

const isDrawn = ({ type, fileName }: Attachment) => type === 'image' && canBeDrawn(fileName);

/** The attachments of a document. */
export function BillFile({ files, website, opening, pictured }: BillFileProps) {
  const attachments = useMemo(() => files.map((file) => attachmentOf(file, website)), [files, website]);
  const [gallery, setGallery] = useState<Gallery>();
  const [video, setVideo] = useState<string>();
  const [progress, setProgress] = useState(1);

  const open = (attachment: Attachment) => {
    if (isDrawn(attachment)) {
      const pictures = attachments.filter(isDrawn);
      setGallery({ images: pictures, first: pictures.indexOf(attachment) });
    } else if (attachment.type === 'Video') setVideo(attachment.uri);
    else if (['file', 'image'].includes(attachment.type)) void openDocument(attachment, setProgress, opening);
  };

  const offerMore = (attachment: Attachment) =>
    showAlert('操作', '', [
      { text: '取消', style: 'cancel' },
      { text: '保存', onPress: () => saveAttachment(attachment, setProgress) },
    ]);

  return (
    <View style={styles.page}>
      {!files.length && <LoadingPlaceholder isEmpty />}
      {attachments.map((attachment, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.apart]}>
          <Pressable
            accessibilityRole="button"
            onPress={() => open(attachment)}
            style={({ pressed }) => [styles.file, pressed && styles.pressed]}
          >
            {pictured ? (
              <Look {...attachment} />
            ) : (
              <View style={styles.badge}>
                <Text kind="blockTitle" tone="white">
                  {attachment.fileName.slice(-3)}
                </Text>
              </View>
            )}
            <View style={styles.texts}>
              <FileName kind="title" name={attachment.fileName} style={!pictured && styles.name} />
              <Text kind="note" numberOfLines={1}>
                {attachment.about}
              </Text>
            </View>
          </Pressable>
          <IconButton
            icon="ion/ellipsis-horizontal"
            label={`更多：${attachment.fileName}`}
            color={AppColor.ColorGrey}
            onPress={() => offerMore(attachment)}
          />
        </View>
      ))}
      {gallery && <PreviewList {...gallery} onClose={() => setGallery(undefined)} />}
      {video !== undefined && <VideoPlayer uri={video} onClose={() => setVideo(undefined)} />}
      <ProgressBar progress={progress} />
    </View>
  );
}

function Look(attachment: Attachment) {
  const { icon, color } = lookOf(attachment.fileName);
  return (
    <View style={[styles.badge, styles.look]}>
      {isDrawn(attachment) ? (
        <Picture source={attachment.uri} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <Icon name={icon} size={24} color={color} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 10, backgroundColor: AppColor.ColorW },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: edge.inside,
  },
  apart: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColor.LightGrey },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md, paddingVertical: 10 },
  pressed: { opacity: 0.6 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    borderRadius: radius.lg,
    backgroundColor: AppColor.MianColor,
  },
  look: { overflow: 'hidden', backgroundColor: AppColor.MainGrey },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: fontSizeMap.xl },
});
