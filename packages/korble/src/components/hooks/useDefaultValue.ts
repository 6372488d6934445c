import { useState } from 'react';

interface DefaultValueOptions<Value> {
  onChange?: (value: Value) => void;
  defaultValue?: Value;
  /** If set, overrides the internal value. */
  valueFromProps?: Value | null;
}

/** State that is controlled if `valueFromProps` is set, else internal. Returns the value and its setter. */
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
