import {
  CloudListMutation,
  CreateCloudDirectoryMutation,
  PublishCloudFileMutation,
} from '@quillon/calendar-api';
import { useCallback } from 'react';
import { getTokenValidationByURI } from '../../common/graphql/links/createOauthRestLink';
import { useOauthService } from '../../services/container';
import { CLOUD_FOLDER, cloudPaths } from './cloudPaths';
import { useRestMutation } from './useRestMutation';

/** Uploads files to the calendar's folder in the cloud and publishes them. Both functions reject on failure. */
export function useCloudUpload() {
  const oauth = useOauthService();
  const list = useRestMutation(CloudListMutation);
  const createDirectory = useRestMutation(CreateCloudDirectoryMutation);
  const publish = useRestMutation(PublishCloudFileMutation);

  /** Resolves with the name that the cloud has given the file. */
  const createFile = useCallback(
    async (file: File, name: string, signal: AbortSignal): Promise<string> => {
      const root = await list(cloudPaths.root);
      const hasFolder = root?.getCloudList.list?.some(
        (item) => item.kind === 'folder' && item.name === CLOUD_FOLDER,
      );
      // Ignore errors: a parallel upload may be creating the folder. If there is no folder, the upload below fails.
      if (!hasFolder) await createDirectory(cloudPaths.folder).catch(() => {});

      const url = `${window.CLOUD_URL}${cloudPaths.upload(name)}`;
      const response = await oauth?.request({
        endpoint: '',
        method: 'PUT',
        apiPrefix: 'cloud',
        authorizationType: 'header',
        isTokenError: getTokenValidationByURI(url),
        headers: { 'Content-Type': file.type || 'application/octet-stream' },
        // Pass the `File` itself, because its content may not fit into the page's memory.
        clientConfig: { url, data: file, signal },
      });
      const created = response?.data as { name?: unknown } | null | undefined;
      if (typeof created?.name !== 'string') throw new Error('The cloud has not taken the file');
      return created.name;
    },
    [oauth, list, createDirectory],
  );

  const publishFile = useCallback(
    async (name: string): Promise<string> => {
      const response = await publish(cloudPaths.publish(name));
      if (!response?.createFile?.url) throw new Error('The file has got no link');
      return response.createFile.url;
    },
    [publish],
  );

  return { createFile, publishFile };
}
