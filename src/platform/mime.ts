import { Mime } from 'mime/lite';
import standard from 'mime/types/standard.js';

const office = 'application/vnd.openxmlformats-officedocument';

/** Types by the endings of files. The full table of the package is three times as long, and takes drawings for pictures. */
export const mime = new Mime(standard, {
  [`${office}.wordprocessingml.document`]: ['docx'],
  [`${office}.spreadsheetml.sheet`]: ['xlsx'],
  [`${office}.presentationml.presentation`]: ['pptx'],
  'application/vnd.ms-excel': ['xls'],
  'application/vnd.ms-powerpoint': ['ppt'],
  'application/vnd.rar': ['rar'],
});
