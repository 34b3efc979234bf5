import type { NavController } from '@ionic/angular/nav-controller';

/** A page that was opened by its address has no search hub under it. */
export async function backToHub(navigation: NavController): Promise<void> {
  if (!(await navigation.pop())) await navigation.navigateBack('/trip-resume');
}
