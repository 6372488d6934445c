import { Link } from '@quillon/korble';
import phoneIcon from '@tessaly/icons/categories/outline/small/phone';
import { useEffect, useState } from 'react';
import { FieldText } from './FieldText';
import { FormField } from './FormField';
import styles from './fields.module.css';

interface PhoneProps {
  phone: string;
  onLinkClick?: () => void;
  /** Called once for each number. */
  onRender?: () => void;
}

interface ParsedPhone {
  text: string;
  /** Absent if the text isn't a phone number. */
  uri?: string;
}

async function parsePhone(phone: string): Promise<ParsedPhone> {
  const { parsePhoneNumberFromString } = await import('libphonenumber-js');
  // Within Russia, numbers begin with 8 instead of +7.
  const number = parsePhoneNumberFromString(phone.replace(/^8/, '+7'));
  // A shorter number that begins with 8 is a local one and stays unchanged.
  return number?.isPossible()
    ? { text: number.formatInternational(), uri: number.getURI() }
    : { text: phone };
}

/** A phone number with a link that calls it. */
export function Phone({ phone, onLinkClick, onRender }: PhoneProps) {
  const [{ text, uri }, setNumber] = useState<ParsedPhone>({ text: phone });
  useEffect(() => {
    onRender?.();
    let isCurrent = true;
    const show = (number: ParsedPhone) => {
      if (isCurrent) setNumber(number);
    };
    show({ text: phone });
    // If the parser fails to load, the number is shown as it is.
    parsePhone(phone).then(show, () => {});
    return () => {
      isCurrent = false;
    };
  }, [phone]);

  return (
    <FormField icon={phoneIcon}>
      <FieldText className={styles.phone}>
        <Link href={uri} testId="phone-number" onClick={onLinkClick}>
          {text}
        </Link>
      </FieldText>
    </FormField>
  );
}
