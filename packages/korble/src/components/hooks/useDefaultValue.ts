import { useState } from 'react';

interface DefaultValueOptions<Value> {
  onChange?: (value: Value) => void;
  defaultValue?: Value;
  /** While the owner gives a value, it holds. */
  valueFromProps?: Value | null;
}

/** A value that the owner controls or that is kept inside: the value and how to change it. */
export function useDefaultValue<Value>({
  onChange,
  defaultValue,
  valueFromProps,
}: DefaultValueOptions<Value>): [Value | undefined, (value: Value) => void] {
  const [inner, setInner] = useState(defaultValue);

  const change = (value: Value) => {
    onChange?.(value);
    setInner(() => value);
  };

  return [valueFromProps ?? inner, change];
}
