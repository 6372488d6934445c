/*
 * Turns the decoded query of a launch URL into typed values. The whole query is copied first and
 * the validated parameters then overwrite their raw text, so other names pass through unchanged.
 */
import { Appearance } from '../../utils/appearance';
import { enumMember } from '../../utils/enumMember';
import { Platform, Source, SourceModule } from '../../utils/source';
import { View } from './enums';
import type { QueryParams } from './url';

export interface TouchQueryParams {
  skip_tutorial: boolean;
  theme?: Appearance;
  source?: Source;
  sourceModule?: SourceModule;
  mp?: Platform;
  view?: View;
  [name: string]: string | boolean | undefined;
}

/**
 * The comparison is exact: "TRUE", "yes", a boolean true and a missing value count as off.
 */
export const isOn = (text: unknown): boolean => text === 'true' || text === '1';

/** Validates the touch client's own parameters; unknown values become undefined. */
export const getTouchQueryParams = (queryParams: QueryParams): TouchQueryParams => ({
  ...queryParams,
  skip_tutorial: isOn(queryParams.skip_tutorial),
  theme: enumMember(Appearance, queryParams.theme),
  source: enumMember(Source, queryParams.source),
  sourceModule: enumMember(SourceModule, queryParams.sourceModule),
  mp: enumMember(Platform, queryParams.mp),
  view: enumMember(View, queryParams.view),
});
