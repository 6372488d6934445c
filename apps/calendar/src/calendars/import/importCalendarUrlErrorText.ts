/*
 * Translates the errors of a link check into messages for the user and gives each message a test
 * id. The form shows the text and uses that same text to look up the id.
 */
import { ApolloErrorText } from '../../hooks/ApolloErrorText';

/**
 * The texts double as keys of the test ids, so no two may be equal, or one id would replace the
 * other.
 */
const TEXTS = {
  network: 'Подключитесь к интернету, чтобы добавить календарь',
  notFound: 'По этой ссылке календарь не находится',
  notValid: 'Ссылка не работает — наверное, в ней ошибка',
  tooBig: 'Календарь слишком тяжелый: он весит больше 10 МБ',
  tooManyEvents: 'Календарь слишком крупный: в нём более 3000 событий',
  alreadyExists: 'Такой календарь вы уже добавляли',
};

class ImportCalendarUrlErrorText extends ApolloErrorText {
  protected readonly netWorkMessage = TEXTS.network;
  /**
   * The form also asks for a message without an error when the link is malformed, and then expects
   * this one.
   */
  protected readonly defaultMessage = TEXTS.notValid;
  /**
   * The keys are the server's own wordings, so they have to change together with the server.
   */
  protected override readonly gqlMessages = new Map([
    ['cannot get remote file', TEXTS.notFound],
    ['the file is not a valid ics', TEXTS.notValid],
    ['remote file is too big', TEXTS.tooBig],
    ['too many events in remote file', TEXTS.tooManyEvents],
    ['external_calendar already exists', TEXTS.alreadyExists],
  ]);
}

/** Error messages for links from which no calendar can be imported. */
export const importCalendarUrlErrorText = new ImportCalendarUrlErrorText();

/** The test id of each error message. */
export const IMPORT_CALENDAR_URL_ERROR_TEST_IDS: Readonly<Record<string, string>> = {
  [TEXTS.network]: 'import-calendar-url-error-network',
  [TEXTS.notFound]: 'import-calendar-url-error-not-found',
  [TEXTS.notValid]: 'import-calendar-url-error',
  [TEXTS.tooBig]: 'import-calendar-url-error-too-big',
  [TEXTS.tooManyEvents]: 'import-calendar-url-error-too-many-events',
  [TEXTS.alreadyExists]: 'import-calendar-url-error-already-exist',
};
