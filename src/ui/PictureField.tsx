import { useEffect, useId, useState } from 'react'
import {
  type PendingPicture,
  type PictureSource,
  pickPicture,
  resumePicture,
  UnusablePicture
} from '@/services/forms/pictures.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import { CircleButton } from './CircleButton.tsx'
import { Dialog } from './Dialog.tsx'
import field from './Field.module.css'
import { FieldNote } from './Field.tsx'
import { Icon } from './Icon.tsx'
import { IconButton } from './IconButton.tsx'
import { Picture } from './Picture.tsx'
import styles from './PictureField.module.css'
import { useFormBackup } from './useFormBackup.ts'

export const waitForPicture = 'The picture is being prepared. Please wait.'
const noPicture = 'The app cannot read this picture. Please choose another one.'

interface Props {
  label: string
  value: File | undefined
  onChange: (picture: File | undefined) => void
  /** Until a picked picture is ready to be sent, the form has to wait for it. */
  onPreparing?: (isPreparing: boolean) => void
  error?: string
  hint?: string
  required?: boolean
  disabled?: boolean
}

export function PictureField({ label, value, onChange, onPreparing, error, hint, required, disabled }: Props) {
  const t = useTranslate()
  const id = useId()
  const [choosingSource, setChoosingSource] = useState(false)
  const [pending, setPending] = useState<Promise<File | undefined>>()
  const [problem, setProblem] = useState('')
  const preview = useObjectUrl(value)

  const waitFor = async (picking: Promise<File | undefined>) => {
    setPending(picking)
    onPreparing?.(true)
    setProblem('')
    try {
      const picture = await picking
      if (picture) onChange(picture)
    } catch (error) {
      const reason = error instanceof UnusablePicture ? error.reason : 'noPicture'
      setProblem(
        {
          noAccess: t(
            "The app is not allowed to use the camera or your pictures. You can change that in the phone's settings."
          ),
          noPicture: t(noPicture),
          tooLarge: t('This picture is too large. Please choose another one.')
        }[reason]
      )
    }
    setPending(undefined)
    onPreparing?.(false)
  }
  const pick = (source: PictureSource) => {
    setChoosingSource(false)
    void waitFor(pickPicture(source))
  }
  // If the player leaves the form before the picture is ready, or Android ends the app meanwhile, the restored form gets it.
  useFormBackup(
    'picture',
    (): PendingPicture | undefined => pending,
    (saved) => void waitFor(resumePicture(saved))
  )
  // If Android ends the app while the player chooses another picture, the first one is lost: the saved form has no files.
  const [hadPicture, setHadPicture] = useState(false)
  useFormBackup('has picture', () => value && true, setHadPicture)
  const wait = pending && t(waitForPicture)
  const shownError = wait ? error && wait : problem || (hadPicture && !value && t(noPicture)) || error

  return (
    <div className={field.field}>
      <span id={id} className={field.label} data-required={required}>
        {label}
      </span>
      <div className={styles.box} data-error={shownError ? '' : undefined}>
        {preview && <Picture src={preview} alt={label} className={styles.picture} />}
        <Button
          variant="tertiary"
          busy={pending !== undefined}
          disabled={disabled}
          aria-describedby={`${id} ${id}-note`}
          onClick={() => setChoosingSource(true)}
        >
          <Icon name="camera" size={18} />
          {preview ? t('Choose another picture') : t('chooseFile')}
        </Button>
        {preview && !disabled && (
          <IconButton
            icon="close"
            label={t('Remove the picture')}
            className={styles.remove}
            onClick={() => {
              setHadPicture(false)
              onChange(undefined)
            }}
          />
        )}
      </div>
      <FieldNote id={`${id}-note`} error={shownError} hint={wait ?? hint} />
      <Dialog
        open={choosingSource}
        onClose={() => setChoosingSource(false)}
        title={t('Pick an Image')}
        colours="pictureSource"
      >
        <p>{t("Choose how you'd like to add your image")}</p>
        <div className={styles.sources}>
          <CircleButton icon="camera" label={t('Camera')} onClick={() => pick('camera')} />
          <CircleButton icon="gallery" label={t('Gallery')} onClick={() => pick('gallery')} />
        </div>
      </Dialog>
    </div>
  )
}

function useObjectUrl(file: File | undefined): string | undefined {
  const [url, setUrl] = useState<string>()
  useEffect(() => {
    if (!file) return
    const newUrl = URL.createObjectURL(file)
    setUrl(newUrl)
    return () => {
      URL.revokeObjectURL(newUrl)
      setUrl(undefined)
    }
  }, [file])
  return url
}
