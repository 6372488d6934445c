import { ApolloErrorText } from '../ApolloErrorText';

class EditErrorText extends ApolloErrorText {
  protected readonly netWorkMessage = 'Подключитесь к интернету, чтобы изменить событие';
  protected readonly defaultMessage = 'Не смогли сохранить изменения';
  protected override readonly gqlMessages = new Map([
    // The blank at the end belongs to the message.
    ['event was not found by value ', 'Событие не найдено'],
  ]);
}

class CreateErrorText extends ApolloErrorText {
  protected readonly netWorkMessage = 'Подключитесь к интернету, чтобы сохранить событие';
  protected readonly defaultMessage = 'Не смогли сохранить событие';
}

export const editErrorText = new EditErrorText();
export const createErrorText = new CreateErrorText();
