import { useEffect, useId, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { type PictureSource, pickPicture, UnusablePicture } from '@/services/pictures.ts'
import { Button } from './Button.tsx'
import { CircleButton } from './CircleButton.tsx'
import { Dialog } from './Dialog.tsx'
import field from './Field.module.css'
import { FieldNote } from './Field.tsx'
import { Icon } from './Icon.tsx'
import { IconButton } from './IconButton.tsx'
import { Picture } from './Picture.tsx'
import styles from './PictureField.module.css'

interface Props {
  label: string
  value: File | undefined
  onChange: (picture: File | undefined) => void
  error?: string
  hint?: string
  required?: boolean
  disabled?: boolean
}

/** A picture from the camera or the gallery, shown before it is sent. */
export function PictureField({ label, value, onChange, error, hint, required, disabled }: Props) {
  const t = useTranslate()
  const id = useId()
  const [asking, setAsking] = useState(false)
  const [busy, setBusy] = useState(false)
  const [problem, setProblem] = useState('')
  const shown = useAddress(value)

  const pick = async (source: PictureSource) => {
    setAsking(false)
    setBusy(true)
    setProblem('')
    try {
      const picture = await pickPicture(source)
      if (picture) onChange(picture)
    } catch (failure) {
      const reason = failure instanceof UnusablePicture ? failure.reason : 'noPicture'
      setProblem(
        {
          noAccess: t(
            "The app is not allowed to use the camera or your pictures. You can change that in the phone's settings."
          ),
          noPicture: t('The app cannot read this picture. Please choose another one.'),
          tooLarge: t('This picture is too large. Please choose another one.')
        }[reason]
      )
    }
    setBusy(false)
  }

  return (
    <div className={field.field}>
      <span id={id} className={field.label} data-required={required}>
        {label}
      </span>
      <div className={styles.place} data-error={error || problem ? '' : undefined}>
        {shown && <Picture src={shown} alt={label} className={styles.picture} />}
        <Button
          variant="tertiary"
          busy={busy}
          disabled={disabled}
          aria-describedby={`${id} ${id}-note`}
          onClick={() => setAsking(true)}
        >
          <Icon name="camera" size={18} />
          {shown ? t('Choose another picture') : t('chooseFile')}
        </Button>
        {shown && !disabled && (
          <IconButton
            icon="close"
            label={t('Remove the picture')}
            className={styles.remove}
            onClick={() => onChange(undefined)}
          />
        )}
      </div>
      <FieldNote id={`${id}-note`} error={error || problem} hint={hint} />
      <Dialog open={asking} onClose={() => setAsking(false)} title={t('Pick an Image')} colours="pictureSource">
        <p>{t("Choose how you'd like to add your image")}</p>
        <div className={styles.sources}>
          <CircleButton icon="camera" label={t('Camera')} onClick={() => void pick('camera')} />
          <CircleButton icon="gallery" label={t('Gallery')} onClick={() => void pick('gallery')} />
        </div>
      </Dialog>
    </div>
  )
}

/** Where the page finds a file, for as long as it shows it. */
function useAddress(file: File | undefined): string | undefined {
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    if (!file) return
    const made = URL.createObjectURL(file)
    setAddress(made)
    return () => {
      URL.revokeObjectURL(made)
      setAddress(undefined)
    }
  }, [file])
  return address
}
