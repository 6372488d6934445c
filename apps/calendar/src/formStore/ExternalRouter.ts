import { send } from '@quillon-core/bridge';
import { setUrlParams } from '../helpers/deepLinks';
import { settings } from '../settings';
import { Source, SourceModule } from '../utils/source';

/** Hosts that show the client in a popup. */
const POPUP_SOURCES: readonly unknown[] = [Source.SUPERAPP, Source.KONVO_TOUCH, Source.KONVO_DESKTOP];

/**
 * Leaves the client and returns to where it was opened from. Not to be confused with `window.ExternalRouter`, through
 * which the host calls the client.
 */
export class ExternalRouter {
  constructor(
    private readonly source: Source = Source.OLD_TOUCH,
    private readonly sourceModule?: string,
    private readonly theme?: string,
  ) {}

  back(): void {
    if (POPUP_SOURCES.includes(this.source)) {
      send('ClosePopup');
    } else if (this.source === Source.OLD_TOUCH) {
      window.history.back();
    } else {
      this.openOldTouch();
    }
  }

  openOldTouch(): void {
    const { source, sourceModule, theme } = this;
    send('onRouteChange', sourceModule, null, true, true, false);
    const path =
      !sourceModule || sourceModule === SourceModule.Agenda ? '' : encodeURIComponent(sourceModule);
    window.location.assign(
      setUrlParams(`${window.TOUCH_ROOT_URL ?? settings.touchRootUrl}${path}`, { source, theme }),
    );
  }
}
