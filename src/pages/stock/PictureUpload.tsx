import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormItem } from '@/components/form/FormItem';
import { ImageUpload } from '@/components/media/ImageUpload';
import type { PickedAsset } from '@/components/media/picked';
import { Btn } from '@/components/ui/Btn';
import { Card, ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { TextInput } from '@/components/ui/Text';
import { BlockTitle } from '@/components/ui/Titles';
import { UploadForm } from '@/platform/UploadForm';
import { upload, write } from '@/services/ask';
import { $ShowToast } from '@/services/events';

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
        <ListMenu>
          <FormItem label="型号名称" strong>
            <TextInput value={PartNo} placeholder="请输入型号名称" onChangeText={setPartNo} />
          </FormItem>
        </ListMenu>
        <Card>
          <BlockTitle title="上传图片" />
          <ImageUpload image={pictures} setImage={setPictures} isTag={false} deactive={false} />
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
