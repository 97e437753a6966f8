import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import { ImageValidity } from '../../../common/host/image_validity'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { PicturePreview } from '../../../common/ui/images/picture_preview'
import { ProgressCircle } from '../../../common/ui/progress_circle'
import type { Picture } from '../../../platform/pictures'
import './group_members.css'

/** Shows the sub-categories of a category or the products of a collection, below a bar with a title. */
export function GroupMembers({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <section class="group-members">
      <h2>{title}</h2>
      <ul>{children}</ul>
    </section>
  )
}

interface GroupMemberProps {
  name?: string
  /** The address of the stored picture. */
  url?: string
  hasArrow?: boolean
  onTap?: () => void
}

export function GroupMember({ name, url, hasArrow, onTap }: GroupMemberProps) {
  const noPicture = <AssetImage path="assets/images/empty_box.png" width={36} />
  const picture = (
    <NetworkImage
      url={url}
      width={36}
      height={36}
      loading={<ProgressCircle size={20} />}
      failed={noPicture}
    />
  )
  return <Member name={name} picture={picture} hasArrow={hasArrow} onTap={onTap} />
}

/** Shows a sub-category that hasn't been sent yet. Its picture is still a file. */
export function NewGroupMember({ name, file }: { name: string; file?: Picture }) {
  const picture =
    file && ImageValidity.hasActualImageFile(file) ? (
      <PicturePreview picture={file} />
    ) : (
      <AssetImage path="assets/images/default_placeholder.jpg" width={36} />
    )
  return <Member name={name} picture={<span class="group-members-picked">{picture}</span>} hasArrow />
}

interface MemberProps extends Omit<GroupMemberProps, 'url'> {
  picture: ComponentChildren
}

function Member({ name, picture, hasArrow, onTap }: MemberProps) {
  const row = (
    <>
      {picture}
      <span class="group-members-name">{name}</span>
      {hasArrow && <AssetImage path="assets/icons/chevron_right.svg" />}
    </>
  )
  return (
    <li>
      {onTap ? (
        <button type="button" class="link-row group-members-row" onClick={onTap}>
          {row}
        </button>
      ) : (
        <div class="link-row group-members-row">{row}</div>
      )}
    </li>
  )
}

/** Shows a button that opens the page on which members are added. */
export function AddMembers({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <button type="button" class="link-row group-members-add" onClick={onClick}>
      <AssetImage path="assets/icons/add_circle.svg" color="var(--primary)" />
      {text}
    </button>
  )
}
