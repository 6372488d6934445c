/*
 * Shows the phone field controlled, with a default country, with an initial number in the invalid
 * state, and disabled.
 */
import { useState } from 'react';
import Space from '../helpers/Space';
import Text from '../Text/Text';
import Phone, { type Country } from './Phone';

/**
 * `+1` is a prefix of `+1809`. Pasted over a +7 number, 1809 picks `do`, which comes first; typed
 * digit by digit, it stays with `us`, chosen at the 1.
 */
const countries: Country[] = [
  { value: 'ru', name: 'Россия', code: '+7' },
  { value: 'kz', name: 'Казахстан', code: '+7' },
  { value: 'am', name: 'Армения', code: '+374' },
  { value: 'do', name: 'Доминиканская Республика', code: '+1809' },
  { value: 'us', name: 'США', code: '+1' },
];

export default function PhoneDemo() {
  const [phone, setPhone] = useState('');
  return (
    <div style={{ maxWidth: 360, minHeight: 360 }}>
      <Phone countries={countries} value={phone} onChange={setPhone} />
      <Text mode="small" secondary block>
        {phone || 'пусто'}
      </Text>
      <Space vertical />
      <Phone countries={countries} defaultCountry="do" />
      <Space vertical />
      <Phone countries={countries} defaultValue="+374 10 123456" withoutText invalid />
      <Space vertical />
      <Phone countries={countries} disabled />
    </div>
  );
}
