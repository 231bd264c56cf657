import { type ReactNode, useEffect, useState } from 'react';
import { i18n } from '#/i18n';
import { showError } from '#/kit/ui';
import { Permissions, PermissionUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import type { ChequeOwner, ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { isNobodysNews } from '#/network/failures';
import { knownPeople } from '#/utils/cheques/chequePeople';
import { awaitsAnswer } from './awaitsAnswer';
import { ColorGuideLink } from './ColorGuide';
import { PeoplePanel } from './PeoplePanel';

/** Shows who has written a cheque. If the customer still has to accept it, he also sees their credit rating. */
export function Signers({ cheque }: { readonly cheque: ChequeRecord }): ReactNode {
  const { sayadId, chequeOwnersInfo } = cheque;
  const [rated, setRated] = useState<readonly ChequeOwner[]>();
  const isAsking =
    awaitsAnswer(cheque) && PermissionUtils.userHasPermissions(Permissions.CHEQUE_OWNER_STATUSE);
  useEffect(() => {
    if (!isAsking) return;
    let isShown = true;
    Apis.digitalCheque.chequeOwnerStatus({ sayadId }).then(
      ({ data }) => isShown && setRated(knownPeople(data.ownerInfo)),
      (error: unknown) => {
        if (isShown && !isNobodysNews(error)) showError(i18n.exceptions.payCheque.error_in_get_owners);
      },
    );
    return () => {
      isShown = false;
    };
  }, [isAsking, sayadId]);
  return (
    <PeoplePanel
      title={i18n.payCheque.screens.preview.chequeOwners}
      people={rated?.length ? rated : chequeOwnersInfo}
      link={rated && <ColorGuideLink />}
    />
  );
}
