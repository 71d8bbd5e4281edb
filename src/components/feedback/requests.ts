/*
 * Makes the functions that send feedback with its pictures; they differ only in their path.
 */
import { writeFiles } from '@/services/ask';
import type { PickedAsset } from '../media/picked';

/**
 * Taking the path first leaves a function of files and fields, as the form's `save` expects.
 */
const save = (path: string) => (files: readonly PickedAsset[], fields: Record<string, string>) =>
  writeFiles(path, { files, fields, creates: true }, '提交失败');

/** Opinions. */
export const SaveFeedback = save('sys/feedback.ashx?action=Save');

/** Problem reports. */
export const SaveGug = save('sys/bug.ashx?action=Save');

/** Complaints about customers and suppliers. */
export const CusSaveGug = save('cus/cus.ashx?action=Save_FeedBack');
export const SupSaveGug = save('sup/sup.ashx?action=Save_FeedBack');
