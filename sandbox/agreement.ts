import { Router } from 'express';
import { htmlPage } from './html';

interface Text {
  title: string;
  /** Headings with their paragraphs. */
  sections: Record<string, string[]>;
}

const texts: Record<string, Text> = {
  'index.aspx': {
    title: '隐私政策',
    sections: {
      我们收集什么: [
        '登录时使用您的手机号、用户名和密码，用来确认您是所在公司的员工。',
        '您在应用里填写的单据、备注，以及主动上传的图片、视频和文件，保存在您公司的业务服务器上。',
      ],
      何时需要权限: [
        '相机和相册：扫码、拍照上传附件时使用。',
        '位置和无线网络信息：考勤打卡时核对打卡地点。',
        '通知：有单据等待审核或货物到仓时提醒您。',
        '拒绝某项权限只影响对应功能，其他功能照常使用。',
      ],
      信息给谁看: ['业务数据只对您公司授权的同事可见。除法律要求外，我们不向第三方提供您的个人信息。'],
      保存与删除: ['退出登录后，手机上不再保留登录信息。需要更正或删除账号资料，请联系公司的系统管理员。'],
    },
  },
  'user.aspx': {
    title: '用户协议',
    sections: {
      账号: ['账号由您所在的公司开通，仅供本人使用。请妥善保管密码；离职或调岗后，公司可以停用或调整账号。'],
      使用: [
        '请如实填写单据，按授权范围查看和审核数据。',
        '客户、供应商、价格和库存属于公司的商业信息，请勿截屏外传或用于其他目的。',
      ],
      服务: ['服务器维护或网络故障时，部分功能可能暂时无法使用。重要操作完成后，请在列表中确认结果。'],
      变更: ['协议更新后会在应用内提示。继续使用即表示您同意更新后的内容。'],
    },
  },
  'help.aspx': {
    title: '使用帮助',
    sections: {
      无法登录: [
        '请核对用户名和密码。公司使用独立服务器的，还需要填写客户编码。仍无法登录时，请联系系统管理员。',
      ],
      查找单据: ['在列表右上角点“筛选”，可按型号、客户、日期和单号查找。点“重置”恢复默认条件。'],
      看不到数据: ['业务员和采购员只能看到自己的单据。需要查看更多内容时，请管理员调整岗位权限。'],
      没有收到提醒: ['请在手机系统设置中允许通知，并确认没有开启勿扰模式。'],
    },
  },
  'app.aspx': {
    title: '下载 Tessary',
    sections: {
      安卓手机: ['安装包由公司的系统管理员发布。安装时如有提示，请允许来自浏览器的应用。'],
      苹果手机: ['请在应用商店中搜索 Tessary 并更新。'],
      更新之后: ['登录状态和筛选条件会保留，无需重新设置。'],
    },
  },
};

const style = `
  body { margin: 0; background: #f4f6f9; color: #1f2733; font: 16px/1.75 system-ui, "PingFang SC", "Noto Sans CJK SC", sans-serif }
  main { max-width: 680px; margin: 0 auto; padding: 28px 20px 48px; background: #fff; min-height: 100vh; box-sizing: border-box }
  h1 { font-size: 24px; margin: 0 0 4px }
  h2 { font-size: 17px; margin: 28px 0 6px; padding-left: 10px; border-left: 4px solid #06f; line-height: 1.3 }
  p { margin: 6px 0 }
  small { color: #8a94a3 }
`;

export const agreementRoutes = () =>
  Router().get('/:page', (request, response, next) => {
    const text = texts[request.params.page];
    if (!text) return next();
    const sections = Object.entries(text.sections).map(
      ([heading, paragraphs]) =>
        `<h2>${heading}</h2>${paragraphs.map((words) => `<p>${words}</p>`).join('')}`,
    );
    response.send(
      htmlPage(
        text.title,
        style,
        `<main><h1>${text.title}</h1><small>Tessary</small>${sections.join('')}</main>`,
      ),
    );
  });
