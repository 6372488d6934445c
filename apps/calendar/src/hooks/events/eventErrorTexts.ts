import { ApolloErrorText } from '../ApolloErrorText';

/** The back end's message if there is no event at an address. The trailing space is part of it. */
export const EVENT_NOT_FOUND = 'event was not found by value ';

class EditErrorText extends ApolloErrorText {
  protected readonly netWorkMessage = 'Подключитесь к интернету, чтобы изменить событие';
  protected readonly defaultMessage = 'Не смогли сохранить изменения';
  protected override readonly gqlMessages = new Map([[EVENT_NOT_FOUND, 'Событие не найдено']]);
}

class CreateErrorText extends ApolloErrorText {
  protected readonly netWorkMessage = 'Подключитесь к интернету, чтобы сохранить событие';
  protected readonly defaultMessage = 'Не смогли сохранить событие';
}

export const editErrorText = new EditErrorText();
export const createErrorText = new CreateErrorText();
