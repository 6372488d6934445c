import { AttachErrorType } from './CloudAttachEntry';

/** Sorted by priority: if files failed for different reasons, only the first matching text is shown. */
const ERROR_TEXTS: readonly (readonly [AttachErrorType, string])[] = [
  [AttachErrorType.OverSized, 'Общий размер превышает 2 ГБ. Эти файлы не прикреплены.'],
  [
    AttachErrorType.NotEnoughSpace,
    'Не хватает места в Orvel Fernbox. Эти файлы не прикреплены. Попросите администратора увеличить хранилище.',
  ],
  [
    AttachErrorType.StorageNotAvailable,
    'Файлы не прикреплены. Попросите администратора создать или разблокировать Orvel Fernbox.',
  ],
  [AttachErrorType.Virus, 'Эти файлы похожи на вредоносные. Они не прикреплены.'],
  [AttachErrorType.NameTooLong, 'У этих файлов название больше 255 символов. Они не прикреплены.'],
  [AttachErrorType.Unknown, 'Что-то пошло не так. Эти файлы не прикреплены.'],
];

export const getErrorText = (entries: readonly { error?: AttachErrorType }[]): string | undefined =>
  ERROR_TEXTS.find(([type]) => entries.some(({ error }) => error === type))?.[1];

const TYPE_BY_CLOUD_CODE: ReadonlyMap<unknown, AttachErrorType> = new Map([
  ['CONDITION/OVERQUOTA', AttachErrorType.NotEnoughSpace],
  ['CONDITION/NAMETOOLONG', AttachErrorType.NameTooLong],
  ['CONDITION/BLOCKED', AttachErrorType.StorageNotAvailable],
]);

/** Maps a failed upload to an error type by the error code in the cloud's response. */
export function getErrorType(failure: unknown): AttachErrorType {
  const { response } = Object(failure) as { response?: { data?: { error?: unknown } | null } };
  return TYPE_BY_CLOUD_CODE.get(response?.data?.error) ?? AttachErrorType.Unknown;
}
