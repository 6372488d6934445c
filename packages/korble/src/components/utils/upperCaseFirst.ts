export const upperCaseFirst = <Text extends string | undefined>(text: Text): Text =>
  text ? ((text[0]!.toUpperCase() + text.slice(1)) as Text) : text;
