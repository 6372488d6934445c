import { Component, type CSSProperties, createRef } from 'react';
import { settings } from '../../settings';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import type { InputAttrsProps } from '../assets/inputAttrs';
import { mapIsInvalidToProps, withIsInvalid } from '../channels/isInvalid';
import { withResponsive } from '../decorators/withResponsive';
import Input from '../Input/Input';
import InputGroup from '../InputGroup/InputGroup';
import Select from '../Select/Select';
import type { OptionData, SelectOption, SelectProps } from '../Select/SelectProps';
import type { ResponsiveMode } from '../theming/responsiveMode';
import { Responsive } from '../theming/theming';
import { memoizeLast } from '../utils/memoizeLast';
import { putCaret } from '../utils/putCaret';
import CountryWrapper from './CountryWrapper';
import {
  type Country,
  findCountryByPhone,
  getDigits,
  getIndexAfterDigits,
  getStrWithoutPlus,
  replaceCode,
} from './countries';

export type { Country };

/** The folder of the country flags. Their file names are the `value` of the country with ".png". */
export const defaultIconUrl: string = settings.flagsUrl;

export interface PhoneProps
  extends BaseProps,
    Pick<
      InputAttrsProps,
      | 'required'
      | 'autoFocus'
      | 'autoCapitalize'
      | 'autoComplete'
      | 'autoCorrect'
      | 'spellCheck'
      | 'name'
      | 'onInput'
      | 'onBlur'
      | 'onFocus'
    > {
  /** At least one. If several share a typed code, the current one is preferred, then the initial, then the first. */
  countries: readonly Country[];
  /** The `value` of the initial country if the initial number matches none. */
  defaultCountry?: string;
  /** The initial number. */
  defaultValue?: string;
  /** The number to show. If it is empty, the field keeps its own. */
  value?: string;
  /** Called with "+" and the digits. */
  onChange?: (phone: string) => void;
  onChangeParsed?: (parsed: { selectedCountry: Country; phone: string }) => void;
  /** Shows only the flag of the chosen country, not its name. */
  withoutText?: boolean;
  disabled?: boolean;
  invalid?: boolean;
  responsive: ResponsiveMode;
  selectAutoFocus?: boolean;
  selectOpenOnFocus?: boolean;
  selectMenuMaxHeight?: SelectProps['menuMaxHeight'];
  selectMenuMaxWidth?: SelectProps['menuMaxWidth'];
  selectMenuMinWidth?: SelectProps['menuMinWidth'];
}

interface PhoneState {
  selectedCountry: Country;
  /** The digits of the number, or initially the country's `code`, which may contain a "+". */
  phone: string;
  /** The `value` prop at the last change in this field. */
  valueAtLastChange: string | undefined;
}

const getIconUrl = ({ icon, value }: Country): string => icon ?? `${defaultIconUrl}${value}.png`;

const getOptions = (countries: readonly Country[], selectedValue: string): OptionData[] =>
  countries.map((country) => ({
    shortLabel: getIconUrl(country),
    text: country.name,
    itemJsx: (
      <CountryWrapper
        testId={country.value}
        icon={getIconUrl(country)}
        text={country.name}
        arrow={country.value === selectedValue}
      />
    ),
    ...country,
  }));

/** A phone number with its country. Choosing a country changes the code; typing a code changes the country. */
class Phone extends Component<PhoneProps, PhoneState> {
  static displayName = 'Phone';

  private readonly input = createRef<HTMLInputElement>();
  /** The initial country. Preferred to others with the same code while none of them is selected. */
  private readonly priorityCountry: Country;
  private readonly currentOptions = memoizeLast(getOptions);

  constructor(props: PhoneProps) {
    super(props);
    const { countries, defaultCountry, defaultValue, value } = props;
    const digits = getDigits(defaultValue || value || '');
    this.priorityCountry =
      findCountryByPhone(digits, countries)[0] ??
      countries.find((country) => country.value === defaultCountry) ??
      countries[0]!;
    this.state = {
      selectedCountry: this.priorityCountry,
      phone: digits || this.priorityCountry.code,
      valueAtLastChange: value,
    };
  }

  private change(selectedCountry: Country, digits: string) {
    const { value, onChange, onChangeParsed } = this.props;
    const phone = `+${digits}`;
    this.setState({ selectedCountry, phone: digits, valueAtLastChange: value });
    handleEvent(onChange, phone);
    handleEvent(onChangeParsed, { selectedCountry, phone });
  }

  private readonly onPhoneChange = (text: string) => {
    const { selectedCountry } = this.state;
    const digits = getDigits(text);
    const matchingCountries = findCountryByPhone(digits, this.props.countries, this.priorityCountry);
    const isSelectionValid = matchingCountries.some(({ value }) => value === selectedCountry.value);

    const input = this.input.current!;
    const digitsBeforeCaret = getDigits(text.slice(0, input.selectionStart ?? text.length)).length;
    putCaret(input, (shown) => getIndexAfterDigits(shown, digitsBeforeCaret));
    this.change(isSelectionValid ? selectedCountry : (matchingCountries[0] ?? selectedCountry), digits);
  };

  private readonly onCountryChange = (chosen: unknown) => {
    const { countries, value } = this.props;
    const { selectedCountry, phone, valueAtLastChange } = this.state;
    const country = countries.find((other) => other.value === chosen) ?? this.priorityCountry;
    // If the caller has changed `value` since the last change in this field, `phone` is outdated.
    const digits = getDigits(value && value !== valueAtLastChange ? value : phone);
    this.change(country, replaceCode(digits, selectedCountry, country));
  };

  private readonly valueRenderer = ({ shortLabel, label }: SelectOption) => (
    <CountryWrapper
      testId="country-select"
      icon={shortLabel}
      text={this.props.withoutText ? undefined : label}
      selected
    />
  );

  /** Makes the native select on touch screens show the flag instead of the name. */
  private readonly nativeSelectInlineStyles = (): CSSProperties => ({
    backgroundImage: `url("${getIconUrl(this.state.selectedCountry).replace(/["\\]/g, '\\$&')}")`,
    backgroundRepeat: 'no-repeat',
    backgroundPosition: '35% 50%',
    backgroundSize: '16px 11px',
    color: 'transparent',
    padding: '0 0 0 50px',
    boxSizing: 'border-box',
    width: 50,
    overflow: 'hidden',
  });

  override render() {
    const { props } = this;
    const { id, testId, disabled, invalid, responsive } = props;
    const { selectedCountry, phone } = this.state;
    return (
      <InputGroup {...baseProps(props)} testId={testId} invalid={invalid}>
        <Select
          inline
          testId={testId && `${testId}__select`}
          id={id && `${id}__select`}
          name="Country"
          title="Страна"
          autoFocus={props.selectAutoFocus}
          openOnFocus={props.selectOpenOnFocus}
          value={selectedCountry.value}
          valueRenderer={this.valueRenderer}
          nativeSelectInlineStyles={this.nativeSelectInlineStyles}
          onChange={this.onCountryChange}
          options={this.currentOptions(props.countries, selectedCountry.value)}
          disabled={disabled}
          menuMaxHeight={props.selectMenuMaxHeight}
          menuMaxWidth={props.selectMenuMaxWidth}
          menuMinWidth={props.selectMenuMinWidth}
          responsive={responsive}
          invalid={invalid}
        />
        <Responsive mode={responsive}>
          <Input
            type="tel"
            title="Номер телефона"
            testId="phone-input"
            id={id && `${id}__phone-input`}
            inputRef={this.input}
            value={`+${getStrWithoutPlus(props.value || phone)}`}
            onChange={this.onPhoneChange}
            disabled={disabled}
            invalid={invalid}
            required={props.required}
            autoFocus={props.autoFocus}
            autoCapitalize={props.autoCapitalize}
            autoComplete={props.autoComplete}
            autoCorrect={props.autoCorrect}
            spellCheck={props.spellCheck}
            name={props.name}
            onInput={props.onInput}
            onBlur={props.onBlur}
            onFocus={props.onFocus}
          />
        </Responsive>
      </InputGroup>
    );
  }
}

export default withResponsive(withIsInvalid(mapIsInvalidToProps)(Phone));
