import { Link, Panel, Text } from '@quillon/korble';
import { Button } from '../../components/Button/Button';
import { usePopup } from '../../hooks/popup/usePopup';
import { useOneAtATime } from '../../utils/useOneAtATime';
import styles from './CloudLicensePopup.module.css';
import cover from './license-cover.svg';

interface CloudLicensePopupProps {
  /** Accepts the agreement. */
  onConfirm: () => Promise<void>;
  licenseUrl: string;
  /** Called when the user declines. */
  onClose?: () => void;
}

/** Offers to create a cloud storage when a user without one attaches a file. */
export function CloudLicensePopup({ onConfirm, licenseUrl, onClose }: CloudLicensePopupProps) {
  const { hidePopup } = usePopup();
  const confirm = useOneAtATime(onConfirm);
  const close = () => {
    onClose?.();
    hidePopup();
  };
  return (
    <div className={styles.popup}>
      <img className={styles.cover} src={cover} alt="" />
      <Panel
        // On a small phone, the popup leaves hardly any backdrop to tap.
        closable
        mobileCross
        onClose={close}
        // The surrounding `Popup` already handles Escape.
        closeByEsc={false}
        borderColor="transparent"
        header={<Text mode="h1" text="Сохраняйте файлы в Облаке" />}
        controls={
          <div className={styles.footer}>
            <Button primary text="Создать Облако" onClick={confirm} />
            <Text mode="small" secondary>
              Нажимая на эту кнопку, вы принимаете условия&nbsp;
              <Link href={licenseUrl} target="_blank" rel="noopener noreferrer">
                Лицензионного соглашения
              </Link>
            </Text>
          </div>
        }
      >
        <Text>
          Загружайте файлы в Облако, чтобы прикреплять их в Календарь.
          <br />
          Облако Quillon — это надёжное хранилище, доступное вам в любой точке мира с компьютера и телефона. В
          нём есть место для всего: фото, видео, музыки и документов.
          <br />8 ГБ хранилища доступны бесплатно.
        </Text>
      </Panel>
    </div>
  );
}
