/** What the photo dialog gives: a new photo twice, for the screen and for the service; nothing for a removal. */
export type AvatarChange = { dataUrl?: string; blob?: Blob };
