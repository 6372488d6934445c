/*
 * Chooses between the two call rows of the event form by a build option: the plain one, or the one
 * with several creation methods, whose code is loaded only when it is first rendered. The form's
 * values and setters go to either one unchanged. The callbacks from `zorvans` are passed only to
 * the lazily loaded row, with a loading row in its place until it arrives.
 */
import { type ComponentProps, memo, Suspense } from 'react';
import { FormField } from '../../components/formFields/FormField';
import { lazyComponent } from '../../components/lazyComponent';
import { hasCallMethodsByBuild } from '../../utils/buildOptions';
import type { FormZorvans } from '../analytics/formZorvans';
import { CallContainer } from './CallContainer';

/**
 * The module has a named export, so it is mapped to the `default` key here.
 */
const MethodForm = lazyComponent(async () => ({
  default: (await import('./methods/CallContainer')).CallContainer,
}));

type MethodFormProps = ComponentProps<typeof MethodForm>;

interface CallFieldProps
  extends Pick<
    MethodFormProps,
    | 'call'
    | 'callStage'
    | 'onChange'
    | 'setCallStage'
    | 'validationError'
    | 'isEditable'
    | 'useNativeSelect'
    | 'containerRef'
  > {
  zorvans: FormZorvans;
}

/** The form row of the call link. The build determines which of its two variants is used. */
export const CallField = memo(function CallField({
  useNativeSelect,
  containerRef,
  zorvans,
  ...field
}: CallFieldProps) {
  if (!hasCallMethodsByBuild()) return <CallContainer {...field} />;
  return (
    <Suspense fallback={<FormField isLoading />}>
      <MethodForm
        {...field}
        useNativeSelect={useNativeSelect}
        containerRef={containerRef}
        onCreateClick={zorvans.callCreateClick}
        onCreateSuccess={zorvans.callCreateSuccess}
        onMenuOpen={zorvans.callMenuOpen}
        onCopyClick={zorvans.callCopyClick}
        onLinkClick={zorvans.callLinkClick}
        onDeleteClick={zorvans.callDeleteClick}
        onLinkPaste={zorvans.callPasteAnotherUrl}
      />
    </Suspense>
  );
});
