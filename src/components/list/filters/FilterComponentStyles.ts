import { StyleSheet } from 'react-native';
import { AppColor, radius } from '@/components/ui/theme';

/** Height of every text field and select field. */
export const normalHeight = 32;

/** The look of the filter fields, which forms elsewhere share. */
export const FilterComponentStyles = StyleSheet.create({
  Container: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  input: {
    height: normalHeight,
    paddingHorizontal: 8,
    borderWidth: 0.6,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.md,
    fontSize: 15,
    color: AppColor.ColorB,
  },
  SelectText: { flex: 1, fontSize: 15, color: AppColor.ColorB },
  title: { fontSize: 16, color: AppColor.ColorB },
  SingleChoice: { flex: 1, alignItems: 'center', borderRadius: radius.md },
  btns: {
    width: '43.5%',
    alignItems: 'center',
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.md,
    backgroundColor: AppColor.MianColor,
  },
  btnsText: { fontSize: 17, fontWeight: 'bold', color: AppColor.ColorW },
});
