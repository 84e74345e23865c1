import { service } from '../../../core/service';
import { host } from '../../../host/host';

/** The paths of downloaded codes, by their address. */
const files = service(() => new Map<string, string>());

/** Saves a picture to the player's album, and tells him how that went. */
export function saveCode(url: string) {
  const { wechat } = host;
  if (!wechat) return;
  /** Replaces the loading sign. */
  const say = (title: string, icon: 'success' | 'none' = 'none') => wechat.showToast({ title, icon, duration: 2000 });
  const save = (filePath: string) =>
    wechat.saveImageToPhotosAlbum({
      filePath,
      success: () => say('保存图片成功', 'success'),
      fail: () => say('保存图片失败'),
    });

  wechat.showLoading({ title: '二维码正在保存中', mask: true });
  const file = files().get(url);
  if (file) return save(file);
  wechat.downloadFile({
    url,
    success({ statusCode, tempFilePath }) {
      if (statusCode !== 200) return say('获取图片失败');
      files().set(url, tempFilePath);
      save(tempFilePath);
    },
    fail: () => say('获取图片失败'),
  });
}
