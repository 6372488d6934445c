import { gql } from '../gql';

/*
 * REST requests to the user's file cloud, written as GraphQL mutations for the client's REST link. `pathname` is the
 * full path below the cloud's base URL, with folder and file names already encoded.
 */

export interface CloudVariables {
  isOauthRest: true;
  pathname: string;
  /** The body of the request. */
  input: Record<string, never>;
}

const cloudMutation = <Data>(name: string, method: 'GET' | 'POST', selection = '') =>
  gql<Data, CloudVariables>(`
    mutation ${name[0]!.toUpperCase()}${name.slice(1)}($input: Any, $pathname: String) {
      ${name}(input: $input, path: $pathname)
        @rest(path: "{args.path}", endpoint: "cloud", method: "${method}") ${selection}
    }
  `);

export interface CloudListData {
  getCloudList: {
    /** The file's public link, if the path is that of a published file. */
    link: { url: string } | null;
    list: { name: string; kind: string }[] | null;
  };
}

/** Fetches the public link of the file at a path, or the items of the folder. */
export const CloudListMutation = cloudMutation<CloudListData>(
  'getCloudList',
  'GET',
  '{ link { url } list { name kind } }',
);

export const CreateCloudDirectoryMutation = cloudMutation<{ createCloudDirectory: unknown }>(
  'createCloudDirectory',
  'POST',
);

/** Creates a public link to a file. */
export const PublishCloudFileMutation = cloudMutation<{ createFile: { url: string | null } }>(
  'createFile',
  'POST',
  '{ url }',
);

export const DeleteCloudPathMutation = cloudMutation<{ deleteCloudPath: unknown }>('deleteCloudPath', 'POST');

/** Whether the user has accepted the cloud's licence agreement. */
export const CloudUserInfoMutation = cloudMutation<{ getCloudUserInfo: { agreed_la: boolean | null } }>(
  'getCloudUserInfo',
  'GET',
  '{ agreed_la }',
);

export const AcceptCloudLicenseMutation = cloudMutation<{ acceptCloudLicense: unknown }>(
  'acceptCloudLicense',
  'POST',
);
