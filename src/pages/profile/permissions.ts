import type { Explanation, PermissionName } from '@/platform/permissions';

export interface PermissionRecord {
  name: PermissionName;
  title: string;
  desc?: string;
  /** Android users read it before the system asks. */
  explanation: Explanation;
  /** Shown when the system no longer asks. */
  refused?: string;
}

export const notifications: PermissionRecord = {
  name: 'notifications',
  title: '接受通知消息',
  explanation: { title: '通知权限申请', message: '需要申请通知权限，用于消息推送' },
};

export const privacy: PermissionRecord[] = [
  {
    name: 'camera',
    title: '允许Tessary访问相机权限',
    desc: '用于拍摄图片,上传图片。',
    explanation: { title: '相机权限申请', message: '需要申请相机权限，用于扫码服务' },
    refused: '相机权限申请被拒绝了，请去设置打开',
  },
  {
    name: 'album',
    title: '允许Tessary访问相册权限',
    desc: '用于图片,视频的选择与上传',
    explanation: { title: '相册权限申请', message: '需要申请相册权限，用于图片上传' },
    refused: '相册权限申请被拒绝了，请去设置打开',
  },
  {
    name: 'location',
    title: '允许Tessary访问位置信息权限',
    desc: '用于定位打卡等功能',
    explanation: { title: '位置权限申请', message: '需要申请位置权限，用于定位打卡' },
    refused: '位置权限申请被拒绝了，请去设置打开',
  },
];
