import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { settings } from '../../settings';
import { handleEvent } from '../assets/handleEvent';
import { mapIsInvalidToProps, withIsInvalid } from '../channels/isInvalid';
import { withField } from '../decorators/withField';
import Input, { type InputProps } from '../Input/Input';
import InputGroup from '../InputGroup/InputGroup';
import Select from '../Select/Select';
import type { SelectProps } from '../Select/SelectProps';
import { putCaret } from '../utils/putCaret';
import { type Address, getChangeEnd, parseEmail } from './address';

/** Each includes its "@". The first one is added to a login without a domain. */
export const DEFAULT_DOMAINS: readonly string[] = settings.emailDomains;

export interface EmailProps
  extends Omit<InputProps, 'type' | 'value' | 'defaultValue' | 'classes'>,
    Pick<SelectProps, 'menuContainer' | 'menuContainerTestId'> {
  /** The whole address. */
  value?: string;
  /** The domains to choose from, at least one, each with its "@". */
  domains?: readonly string[];
  /** Keeps the user from typing a domain that is not listed. */
  strictDomains?: boolean;
  /** Called with true when the domain select appears, and with false when the user types the whole address instead. */
  onDomainsShowChange?: (isShown: boolean) => void;
  /** The name of the input while the domain select is shown. Defaults to `name`. */
  loginName?: string;
  /** The name of the domain's select. */
  domainName?: string;
  onDomainsFocus?: SelectProps['onFocus'];
  onDomainsBlur?: SelectProps['onBlur'];
  domainsRef?: Ref<Select>;
}

/**
 * An e-mail field with an input for the login and a select for the domain. Typing "@" in the login replaces both with
 * one input for the whole address, and deleting the "@" brings them back.
 */
function Email(props: EmailProps) {
  const {
    value = '',
    onChange,
    domains = DEFAULT_DOMAINS,
    strictDomains,
    onDomainsShowChange,
    name,
    loginName = name,
    domainName,
    menuContainer,
    menuContainerTestId,
    onDomainsFocus,
    onDomainsBlur,
    domainsRef,
    testId,
    id,
    title,
    onClick,
    onMouseDown,
    onContextMenu,
    inputRef,
    ...inputProps
  } = props;
  const { invalid, disabled } = props;
  const { login, domain } = parseEmail(value);
  const [firstDomain = ''] = domains;
  const [showDomains, setShowDomains] = useState(strictDomains || !login || domains.includes(domain));
  const input = useRef<HTMLInputElement>(null);
  useImperativeHandle(inputRef, () => input.current!, []);

  const change = (parts: Partial<Address>) => {
    const address = { login, domain: domain || firstDomain, ...parts };
    handleEvent(onChange, address.login + address.domain);
  };

  const setDomainSelectShown = (isShown: boolean) => {
    flushSync(() => setShowDomains(isShown));
    handleEvent(onDomainsShowChange, isShown);
  };

  const handleLoginChange = (text: string) => {
    if (strictDomains) {
      const beforeCaret = text.slice(0, input.current!.selectionStart ?? undefined);
      putCaret(input.current!, () => beforeCaret.replaceAll('@', '').length);
      change({ login: text.replaceAll('@', '') });
    } else if (text.includes('@')) {
      handleEvent(onChange, text);
      setDomainSelectShown(false);
    } else {
      change({ login: text });
    }
  };

  const handleEmailChange = (text: string) => {
    if (text.includes('@')) {
      handleEvent(onChange, text);
      return;
    }
    // An input of type "email" does not expose its caret, and loses it when its type changes to "text".
    putCaret(input.current!, () => getChangeEnd(value, text));
    setDomainSelectShown(true);
    change({ login: text, domain: firstDomain });
  };

  const ownProps = showDomains
    ? { type: 'text', value: login, name: loginName, onChange: handleLoginChange }
    : { type: 'email', value, name, onChange: handleEmailChange };
  return (
    <InputGroup {...{ testId, id, title, onClick, onMouseDown, onContextMenu, invalid }}>
      <Input
        {...inputProps}
        {...ownProps}
        testId={testId && `${testId}__input`}
        id={id && `${id}__input`}
        inputRef={input}
      />
      {showDomains && (
        <Select
          ref={domainsRef}
          inline
          overflowEllipsis
          name={domainName}
          title="Домен"
          testId={testId && `${testId}__select`}
          id={id && `${id}__select`}
          // A select can't show a value that isn't among its options.
          options={!domain || domains.includes(domain) ? domains : [...domains, domain]}
          value={domain || firstDomain}
          onChange={(chosen) => change({ domain: String(chosen) })}
          disabled={disabled}
          invalid={invalid}
          menuContainer={menuContainer}
          menuContainerTestId={menuContainerTestId}
          onFocus={onDomainsFocus}
          onBlur={onDomainsBlur}
        />
      )}
    </InputGroup>
  );
}

export default withIsInvalid(mapIsInvalidToProps)(withField(Email));
