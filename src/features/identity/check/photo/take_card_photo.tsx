import { pageStack } from '../../../../app/page_stack'
import { pickPictureFile } from '../../../../platform/picture_file'
import type { Side } from '../identity_check'
import { CameraPage, type Shot } from './camera_page'
import { CropPage } from './crop_page'
import { shrink } from './shrink'

/** What the rear camera saw; nothing when the owner has left it without a photo. */
export function photographCard(side: Side): Promise<Shot | undefined> {
  return pageStack.push<Shot>(() => <CameraPage side={side} />).result
}

/** The way for phones whose web view has no camera: a picture from another app. */
export async function pickCardPhoto(): Promise<Blob | undefined> {
  const file = await pickPictureFile()
  if (!file) return undefined
  // Turned as the picture says.
  const bitmap = await createImageBitmap(file)
  try {
    return await shrink(bitmap, bitmap.width, bitmap.height)
  } finally {
    bitmap.close()
  }
}

/** The part of the photo that the owner has framed; nothing when he has left the frame. */
export function cropCardPhoto(photo: Blob): Promise<Blob | undefined> {
  return pageStack.push<Blob>(() => <CropPage photo={photo} />).result
}
