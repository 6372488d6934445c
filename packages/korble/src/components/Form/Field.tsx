/*
 * Lays out a control between its label and the messages below it, and tells the control about
 * them. One channel carries whether the field is invalid, and another carries the label, the name
 * and the fact that there is a field around. Controls inside can use these without getting them as
 * props from the caller.
 */
import clsx from 'clsx';
import { isValidElement, type ReactNode, useMemo } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { BroadcastFieldContext } from '../channels/fieldContext';
import { mapFormContextToProps, withFormContext } from '../channels/formContext';
import { BroadcastIsInvalid } from '../channels/isInvalid';
import Text from '../Text/Text';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Field.styles';

export interface FormFieldProps extends BaseProps {
  /**
   * A React element is rendered as it is. Other content becomes a text label tied to `name`.
   */
  label?: ReactNode;
  /** The id of the control that a text label belongs to. */
  name?: string;
  /**
   * Hides the label, which is still broadcast to the control.
   */
  compact?: boolean;
  /** Shown below the control. Makes the field invalid. */
  errorMessage?: ReactNode;
  /** Renders the error message without the default styles. */
  errorMessageCustomNode?: boolean;
  errorMessageTestId?: string;
  /** Makes the field invalid without a message. */
  fieldError?: boolean;
  /**
   * Shown below the error message if there are both.
   */
  info?: ReactNode;
  /** Renders `info` without the default styles. */
  infoCustomNode?: boolean;
  infoTestId?: string;
  classes?: ClassOverrides;
  children?: ReactNode;
}

interface FooterProps {
  /**
   * Chooses the test id, the role and the look of the default text.
   */
  kind: 'error' | 'info';
  /**
   * Drops the class and the text styles, but keeps the outer element with its test id and role.
   */
  isCustom?: boolean;
  className?: string;
  testId?: string;
  children: ReactNode;
}

/** A line below the control. */
function Footer({ kind, isCustom, className, testId, children }: FooterProps) {
  // The `alert` role lets screen readers announce an error when it appears. Information gets no
  // role, so it does not interrupt the user.
  return (
    <div
      data-test-id={`${kind}-footer-text`}
      className={isCustom ? undefined : className}
      role={kind === 'error' ? 'alert' : undefined}
    >
      {isCustom ? (
        <div data-test-id={testId}>{children}</div>
      ) : (
        <Text mode="small" testId={testId} error={kind === 'error'} secondary={kind === 'info'}>
          {children}
        </Text>
      )}
    </div>
  );
}

/** A control with its label above, and its error and information below. */
function FormField(props: FormFieldProps) {
  const { label, name, compact, errorMessage, info, children } = props;
  const classes = useStyles(props);
  // Keeps the same object until the label or the name changes, so that the value does not look new
  // on each render. A label written as inline JSX is a new element every time and defeats this.
  const context = useMemo(() => ({ label, name, insideField: true }), [label, name]);
  // The invalid state follows from the message itself, so a caller who passes `errorMessage` does
  // not need `fieldError` as well.
  return (
    <BroadcastIsInvalid channelValue={Boolean(errorMessage || props.fieldError)}>
      <BroadcastFieldContext channelValue={context}>
        <div {...baseProps(props)} className={clsx(classes.field, compact && classes.compact)}>
          {label && !compact && (
            <div className={classes.label}>
              {isValidElement(label) ? (
                label
              ) : (
                <Text mode="label" labelFor={name}>
                  {label}
                </Text>
              )}
            </div>
          )}
          <div>{children}</div>
          {errorMessage && (
            <Footer
              kind="error"
              isCustom={props.errorMessageCustomNode}
              className={classes.error}
              testId={props.errorMessageTestId}
            >
              {errorMessage}
            </Footer>
          )}
          {info && (
            <Footer
              kind="info"
              isCustom={props.infoCustomNode}
              className={classes.error}
              testId={props.infoTestId}
            >
              {info}
            </Footer>
          )}
        </div>
      </BroadcastFieldContext>
    </BroadcastIsInvalid>
  );
}

/**
 * Values from the form's context arrive as ordinary props, so the component does not read that
 * context itself.
 */
export default withFormContext(mapFormContextToProps)(FormField);
