import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FileUpload } from '@/components/media/FileUpload';
import { ImageUpload } from '@/components/media/ImageUpload';
import type { PickedAsset, PickedFile, PickedVideo } from '@/components/media/picked';
import { VideoUpload } from '@/components/media/VideoUpload';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { usePageParams } from '@/services/navigation';

/** What a create form collects beside its fields; it may hold more than these. */
export interface OtherForm {
  Image: PickedAsset[];
  Video: PickedVideo[];
  File: PickedFile[];
}

export interface FilePageParams {
  otherForm: OtherForm;
  /** Called with the new record after each change. */
  setOtherForm?: (form: OtherForm) => void;
}

const nothing: OtherForm = { Image: [], Video: [], File: [] };

/** Collects the pictures, videos and documents that go with a new document. */
export default function FilePage() {
  const { otherForm, setOtherForm } = usePageParams<FilePageParams>();
  const [form, setForm] = useState<OtherForm>({ ...nothing, ...otherForm });
  const change = (lists: Partial<OtherForm>) => {
    const changed = { ...form, ...lists };
    setForm(changed);
    setOtherForm?.(changed);
  };
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.column}>
      <Block title="选择图片">
        <ImageUpload image={form.Image} setImage={(Image) => change({ Image })} />
      </Block>
      <Block title="选择视频">
        <VideoUpload video={form.Video} setVideo={(Video) => change({ Video })} />
      </Block>
      <Block title="选择其他文件">
        <FileUpload file={form.File} setFile={(File) => change({ File })} />
      </Block>
    </ScrollView>
  );
}

function Block({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View>
      <Text kind="label" role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.picker}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  column: { paddingBottom: space.xl },
  title: {
    paddingHorizontal: edge.inside,
    paddingVertical: space.sm,
    backgroundColor: AppColor.MainGrey,
  },
  picker: { paddingHorizontal: edge.inside, paddingVertical: space.md },
});
