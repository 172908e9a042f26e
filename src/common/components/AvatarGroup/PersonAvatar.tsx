/*
 * Connects an avatar to a person or account in the store and sends its edits to the service.
 * Before a render, the record is looked up from the ids in the props and its name and picture are
 * copied into the state, next to any photo not yet sent. A change from the dialog is saved at once
 * if a record was found; otherwise it waits in the state until the owner calls `save` through the
 * ref with the new ids.
 */
import { Component, type ComponentProps, type Ref } from 'react';
import { removeAvatar, uploadAvatar } from '@/common/actions/people/avatar';
import { isPlaceholderAvatar } from '@/common/lib/url';
import type { ReduxState } from '@/common/state/reduxState';
import { useAppDispatchDecorator, useAppSelectorStrict } from '@/common/store';
import { t } from '@/libs/i18n/t';
import type { SnackbarOperations } from '@/ui/deprecated/Snackbar/createSnackbarQueue';
import { useSnackbar } from '@/ui/deprecated/Snackbar/useSnackbar';
import Avatar from '../Avatar/Avatar';
import type { AvatarChange } from '../Avatar/AvatarChange';
import { getNewPlaceholderType } from './getNewPlaceholderType';

type OwnProps = Partial<ComponentProps<typeof Avatar>> & {
  personId?: number;
  accountId?: number;
  /** Shown instead of the record's; null keeps the last one that was found. */
  overrideName?: string | null;
  overrideIsNewPlaceholderType?: boolean;
};

type PersonAvatarProps = OwnProps & {
  people: ReduxState['people']['people'];
  accounts: ReduxState['accounts']['accounts'];
  actions: {
    uploadAvatar: (...args: Parameters<typeof uploadAvatar>) => Promise<void>;
    removeAvatar: (...args: Parameters<typeof removeAvatar>) => Promise<void>;
  };
  showSnackbar: SnackbarOperations['showSnackbar'];
};

/** A photo that the dialog gave and the service doesn't have yet, or a removal. */
type PendingChange = {
  newAvatar?: string | null;
  /**
   * Its presence marks the photo as unsent. `newAvatar` outlives it, so the picture stays in view
   * after the upload.
   */
  newAvatarBlob?: Blob;
  hasRemovedAvatar?: boolean;
  avatar?: string | null;
};

/** Of a person or an account. */
type ShownFields = { name: string; avatar_file?: string | null; avatar?: string | null };

type RecordIds = { personId?: number; accountId?: number };

type State = PendingChange &
  RecordIds & {
    name?: string | null;
    /** The ids of the properties when the state was derived last. */
    given: RecordIds;
  };

type SaveParams = {
  person_id?: number;
  account_id?: number;
  myInfo?: boolean;
  state?: PendingChange;
};

/**
 * Names the fields one by one, undefined ones too, because merging into the state leaves out
 * whatever isn't named.
 */
const NOTHING_KNOWN = {
  personId: undefined,
  accountId: undefined,
  name: null,
  avatar: null,
  newAvatar: null,
  newAvatarBlob: undefined,
  hasRemovedAvatar: false,
};

/**
 * Person ids decide if both sides have one, otherwise the account ids. Account 11 followed by
 * person 1 with account 11 is the same record; account 11 followed by person 1 alone is not.
 */
const isSameRecord = (a: RecordIds, b: RecordIds) =>
  a.personId && b.personId
    ? a.personId === b.personId
    : !!a.accountId && a.accountId === b.accountId;

/**
 * Tries the person id first, then searches for the account. `Number` on both sides lets "11" match
 * 11.
 */
const findPerson = ({ personId, accountId, people }: PersonAvatarProps) =>
  (personId && people[personId]) ||
  (accountId &&
    Object.values(people).find(({ account_id }) => Number(account_id) === Number(accountId))) ||
  undefined;

/** The avatar of somebody in the store; a photo that is edited here is saved on the service. */
export class PersonAvatarBase extends Component<PersonAvatarProps, State> {
  /**
   * React calls this before each render, after the component's own `setState` too, so it must not
   * drop a pending photo unless the ids point to another record.
   */
  static getDerivedStateFromProps(props: PersonAvatarProps, state: State): Partial<State> {
    const { personId, accountId, accounts, overrideName } = props;
    const given = { personId, accountId };
    // Without ids before, it is a new record that has been saved: its photo is still to follow.
    const hadRecord = state.given.personId || state.given.accountId;
    const isOther = hadRecord && !isSameRecord(state.given, given);
    const known = { ...(isOther && NOTHING_KNOWN), given };

    const person = findPerson(props);
    const account = accountId ? accounts[accountId] : undefined;
    const record: ShownFields | undefined = person ?? account;
    if (record) {
      return {
        ...known,
        ...(person ? { personId: person.people_id } : { accountId: account?.account_id }),
        name: overrideName || record.name,
        avatar: record.avatar_file || record.avatar,
      };
    }
    // Reached when the store has no such record. A null name leaves the former one in place, while
    // undefined clears it.
    return overrideName === null ? known : { ...known, name: overrideName };
  }

  override state: State = { ...NOTHING_KNOWN, given: {} };

  /**
   * A freshly chosen photo goes before the record's. The default picture's address counts as no
   * picture, which lets the initials show.
   */
  getAvatarUrl() {
    const { newAvatar, avatar } = this.state;
    return newAvatar || (isPlaceholderAvatar(avatar) ? undefined : avatar);
  }

  /**
   * The state gets these ids only from a record found in the store. An id in the props that the
   * store doesn't know isn't enough, so the photo waits.
   */
  isExistingPerson = () => !!(this.state.personId || this.state.accountId);

  hasRemovedAvatar = (state: PendingChange) => !!state.hasRemovedAvatar;

  onAvatarChange = async ({ dataUrl, blob }: AvatarChange) => {
    const change: PendingChange = {
      newAvatar: dataUrl,
      newAvatarBlob: blob,
      ...(!dataUrl && { hasRemovedAvatar: true, avatar: null }),
    };
    this.setState(change);
    // Passes the change itself, since `this.state` may not hold it yet. A failure rejects this
    // promise, and the caller hears of it.
    if (this.isExistingPerson()) await this.save({ state: change });
  };

  /** With the ids of a record that didn't exist yet when its photo was chosen. */
  save = async ({ person_id, account_id, myInfo, state = this.state }: SaveParams = {}) => {
    const { uploadAvatar, removeAvatar } = this.props.actions;
    const { newAvatarBlob } = state;
    const owner = {
      personId: this.state.personId || person_id,
      accountId: this.state.accountId || account_id,
      myInfo,
    };
    // A photo goes before a removal: if one was removed and another chosen before saving, only the
    // upload is made. If either call fails, the lines below don't run and the change stays pending
    // for another `save`.
    if (newAvatarBlob) await uploadAvatar(owner, newAvatarBlob);
    else if (this.hasRemovedAvatar(state)) await removeAvatar(owner);
    else return;

    // By now it may be another record's avatar, with a photo of its own to save.
    this.setState((current) =>
      current.newAvatarBlob === newAvatarBlob
        ? { newAvatarBlob: undefined, hasRemovedAvatar: false }
        : null,
    );
    this.props.showSnackbar(
      newAvatarBlob ? t('KxTjgZ', 'Avatar updated.') : t('aQ/x3n', 'Avatar deleted.'),
    );
  };

  override render() {
    // The remaining props are spread last, so a caller's `name`, `imageUrl` or `onChange` replaces
    // the one worked out here.
    const { personId, accountId, overrideIsNewPlaceholderType, ...props } = this.props;
    return (
      <Avatar
        name={this.state.name}
        imageUrl={this.getAvatarUrl()}
        isNewPlaceholderType={
          overrideIsNewPlaceholderType ?? getNewPlaceholderType(personId, props.people)
        }
        onChange={this.onAvatarChange}
        {...props}
      />
    );
  }
}

/**
 * Supplies through hooks what the class can't fetch itself. The ref is among the spread props and
 * so reaches the class instance, whose `save` the owner calls.
 */
const PersonAvatar = (props: OwnProps & { ref?: Ref<PersonAvatarBase> }) => {
  const people = useAppSelectorStrict((state) => state.people.people);
  const accounts = useAppSelectorStrict((state) => state.accounts.accounts);
  const actions = {
    uploadAvatar: useAppDispatchDecorator(uploadAvatar),
    removeAvatar: useAppDispatchDecorator(removeAvatar),
  };
  const { showSnackbar } = useSnackbar();
  return (
    <PersonAvatarBase
      {...props}
      people={people}
      accounts={accounts}
      actions={actions}
      showSnackbar={showSnackbar}
    />
  );
};

export default PersonAvatar;
