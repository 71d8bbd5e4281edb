import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { field } from '@/components/layout/layout';
import { ImageUpload } from '@/components/media/ImageUpload';
import type { PickedAsset } from '@/components/media/picked';
import { Btn } from '@/components/ui/Btn';
import { Card } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { BlockTitle } from '@/components/ui/Titles';
import { UploadForm } from '@/platform/UploadForm';
import { upload, write } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';

const fields = [field('PartNo', '型号名称', 'input')];

/** Adds pictures of a part to the library. */
export default function PictureUpload() {
  const [PartNo, setPartNo] = useState('');
  const [pictures, setPictures] = useState<PickedAsset[]>([]);
  const empty = () => {
    setPartNo('');
    setPictures([]);
  };
  const uploadPartNoImage = async () => {
    const missing = (!PartNo && '请输入型号名称') || (!pictures.length && '请上传图片');
    if (missing) return $ShowToast({ type: 'warning', text: missing });
    const body = new UploadForm();
    body.append('PartNo', PartNo);
    body.append('appCookie', 'true');
    for (const { uri, fileName } of pictures) await body.appendFile('files', uri, fileName);
    if (!(await write('uploader/uploader_stock_partno.ashx', upload(body), '上传失败'))) return;
    $ShowToast({ type: 'success', text: '上传成功' });
    empty();
  };
  return (
    <View style={styles.page}>
      <FormScroll>
        <FormTemplate
          fields={fields}
          record={{ PartNo }}
          onChange={({ value }) => setPartNo(textOf(value))}
        />
        <Card>
          <BlockTitle title="上传图片" />
          <ImageUpload image={pictures} setImage={setPictures} />
        </Card>
      </FormScroll>
      <Foot>
        <Btn quiet title="取消" onPress={empty} />
        <Btn title="上传图片" onPress={() => void uploadPartNoImage()} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
