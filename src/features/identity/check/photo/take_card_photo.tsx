import { pageStack } from '../../../../app/page_stack'
import { pickPictureFile } from '../../../../platform/picture_file'
import type { Side } from '../identity_check'
import { CameraPage, type PhotoOrDenial } from './camera_page'
import { CropPage } from './crop_page'
import { shrink } from './shrink'

/** Opens the camera. Resolves with undefined if the owner goes back without a photo. */
export function photographCard(side: Side): Promise<PhotoOrDenial | undefined> {
  return pageStack.push<PhotoOrDenial>(() => <CameraPage side={side} />).result
}

/** Lets the owner pick a picture from another app, for phones whose web view has no camera. */
export async function pickCardPhoto(): Promise<Blob | undefined> {
  const file = await pickPictureFile()
  if (!file) return undefined
  // Also turns the picture upright, as its file says.
  const bitmap = await createImageBitmap(file)
  try {
    return await shrink(bitmap, bitmap.width, bitmap.height)
  } finally {
    bitmap.close()
  }
}

/** Resolves with the part of the photo that the owner has framed, or undefined if the owner goes back. */
export function cropCardPhoto(photo: Blob): Promise<Blob | undefined> {
  return pageStack.push<Blob>(() => <CropPage photo={photo} />).result
}
