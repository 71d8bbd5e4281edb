/*
 * Collects a part number and pictures in one draft and sends them together as files with a PartNo
 * field. Both inputs write into the draft through enter, and uploadPartNoImage checks it before
 * handing the upload to form.submit. A finished upload and the cancel button both put the draft
 * back to nothing.
 */
import { StyleSheet, View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { field } from '@/components/layout/layout';
import { ImageUpload } from '@/components/media/ImageUpload';
import type { PickedAsset } from '@/components/media/picked';
import { Btn } from '@/components/ui/Btn';
import { Card } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { BlockTitle } from '@/components/ui/Titles';
import { writeFiles } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';

const fields = [field('PartNo', '型号名称', 'input')];

/**
 * Serves as the starting draft and as the value to return to, so it must not be mutated.
 */
const nothing = { PartNo: '', pictures: [] as PickedAsset[] };

/** Adds pictures of a part to the library. */
export default function PictureUpload() {
  const { value, enter, ...form } = useDraft(nothing);
  const { PartNo, pictures } = value;
  const uploadPartNoImage = async () => {
    // The first gap found is the one reported: with both missing, the user is asked for the part
    // number.
    const missing = (!PartNo && '请输入型号名称') || (!pictures.length && '请上传图片');
    if (missing) return $ShowToast({ type: 'warning', text: missing });
    const call = { files: pictures, fields: { PartNo } };
    // The first function does the upload, the second is what follows its success.
    await form.submit(
      () => writeFiles('uploader/uploader_stock_partno.ashx', call, '上传失败'),
      () => {
        $ShowToast({ type: 'success', text: '上传成功' });
        enter(nothing);
      },
    );
  };
  // Edits build on the current draft through the function form of enter, so setting the pictures
  // keeps a part number typed meanwhile, and the other way round. PartNo is the form's only field,
  // so onChange need not look at which one was edited.
  return (
    <View style={styles.page}>
      <FormScroll form={form}>
        <FormTemplate
          fields={fields}
          record={{ PartNo }}
          onChange={(edit) => enter((now) => ({ ...now, PartNo: textOf(edit.value) }))}
        />
        <Card>
          <BlockTitle title="上传图片" />
          <ImageUpload image={pictures} setImage={(image) => enter((now) => ({ ...now, pictures: image }))} />
        </Card>
      </FormScroll>
      <Foot>
        <Btn quiet acts title="取消" onPress={() => enter(nothing)} />
        <Btn acts title="上传图片" onPress={() => void uploadPartNoImage()} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
