/*
 * Shows the badges of both stores, each with a dummy anchor.
 */
import Store, { Stores } from './Store';

export default function StoreDemo() {
  return (
    <>
      <Store type={Stores.GOOGLE} href="#google" />
      <Store type={Stores.APPLE} href="#apple" />
    </>
  );
}
