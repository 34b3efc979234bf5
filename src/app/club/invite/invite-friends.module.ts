/*
 * Puts the page for inviting friends at the empty path below this module's route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { InviteFriendsPage } from './invite-friends.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: InviteFriendsPage }])] })
export class InviteFriendsModule {}
