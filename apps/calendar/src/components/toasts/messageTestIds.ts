/**
 * Test ids of the toast's parts, shared by the components rendering them.
 */
export const messageTestIds = {
  container: 'message-container',
  text: 'message-text',
  button: 'message-button',
  cross: 'message-cross',
};
