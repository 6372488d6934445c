const API = '/api/v1';

/** The cloud folder that the calendar uploads all files to. */
export const CLOUD_FOLDER = 'Календарь';

const inFolder = (name: string): string => `${encodeURIComponent(CLOUD_FOLDER)}/${encodeURIComponent(name)}`;

/** Paths of the file cloud's API, relative to its base URL. `name` is a file name in the calendar's folder. */
export const cloudPaths = {
  root: `${API}/private/list/`,
  folder: `${API}/private/mkdir/${encodeURIComponent(CLOUD_FOLDER)}`,
  file: (name: string) => `${API}/private/list/${inFolder(name)}`,
  upload: (name: string) => `${API}/private/create/${inFolder(name)}`,
  publish: (name: string) => `${API}/private/share/${inFolder(name)}`,
  remove: (name: string) => `${API}/private/delete/${inFolder(name)}`,
  userInfo: `${API}/user/info`,
  acceptLicense: `${API}/user/agree-la`,
};

export const getThumbUrl = (name: string): string => `${window.CLOUD_THUMB_URL}/thumb/xw12/${inFolder(name)}`;
