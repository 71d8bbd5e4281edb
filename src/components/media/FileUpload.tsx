import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { openPicked } from '@/platform/files';
import type { FileUrl } from '@/services/files';
import { formatBytes, normalReportDate } from '@/services/format';
import { Btn } from '../ui/Btn';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { px2dp } from '../ui/theme';
import { openDocument } from './attachments';
import { DeleteCross } from './DeleteCross';
import type { Gallery } from './gallery';
import {
  canBeDrawn,
  documentTypes,
  files,
  lookOf,
  newOnes,
  without,
  type Listed,
  type PickedFile,
  type PickedList,
} from './picked';
import { PickedHeading } from './PickedHeading';
import { PreviewList } from './PreviewList';
import { ProgressBar } from './ProgressBar';
import { useAdd } from './useAdd';

interface FileUploadProps {
  file: readonly Listed<PickedFile>[];
  setFile: (file: Listed<PickedFile>[]) => void;
  /** What may be picked: documents, unless it says otherwise. */
  kind?: PickedList<PickedFile>;
}

/** A list of files that the user picks. */
export function FileUpload({ file, setFile, kind = files }: FileUploadProps) {
  const pick = async () => (await kind.pick()).map((picked) => ({ ...picked, time: Date.now() }));
  // What the server has already takes no room.
  const count = newOnes(file).length;
  const limit = kind.limit + file.length - count;
  const add = useAdd(file, setFile, { ...kind, limit, pick });
  const [gallery, setGallery] = useState<Gallery>();
  const [progress, setProgress] = useState(1);
  const open = ({ uri, name, stored }: Listed<PickedFile>) => {
    const pictures = file.filter(({ mimeType, name }) => mimeType.startsWith('image/') && canBeDrawn(name));
    const place = pictures.findIndex((picture) => picture.uri === uri);
    if (place >= 0) setGallery({ images: pictures, first: place });
    else if (stored) void openDocument({ uri: uri as FileUrl, localName: name }, setProgress);
    // A phone without an app for the file says so itself.
    else openPicked(uri, name).catch(() => undefined);
  };
  return (
    <View style={styles.list}>
      <PickedHeading {...kind} count={count} />
      {count < kind.limit && <Btn title={kind.button} onPress={add} btnStyle={styles.button} />}
      <View style={styles.grid}>
        {file.map((item, index) => {
          const { uri, name, mimeType, size, time, stored } = item;
          const about = [time && normalReportDate(time), size !== undefined && formatBytes(size)];
          const { icon, color } = documentTypes[mimeType] ?? lookOf(name);
          return (
            <View key={uri} style={styles.tile}>
              <Pressable
                accessibilityRole="button"
                onPress={() => open(item)}
                style={({ pressed }) => [styles.file, pressed && styles.pressed]}
              >
                <Icon name={icon} size={px2dp(80)} color={color} />
                <Text kind="note" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
                  {name}
                </Text>
                <Text kind="note" style={styles.about}>
                  {about.filter(Boolean).join('\n')}
                </Text>
              </Pressable>
              {!stored && (
                <DeleteCross name={name} onPress={() => setFile(without(file, index))} style={styles.cross} />
              )}
            </View>
          );
        })}
      </View>
      {gallery && <PreviewList {...gallery} onClose={() => setGallery(undefined)} />}
      <ProgressBar progress={progress} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  button: { width: 80, height: 40, marginTop: 0, padding: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '33%', paddingVertical: 10 },
  file: { alignItems: 'center', gap: 6, paddingHorizontal: 6 },
  pressed: { opacity: 0.6 },
  name: { maxWidth: '100%' },
  about: { textAlign: 'center' },
  cross: { position: 'absolute', top: 6, right: 10 },
});
