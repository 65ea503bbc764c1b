import { htmlToText } from '@/core/htmlToText.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Checkbox } from '@/ui/Checkbox.tsx'
import { Icon } from '@/ui/Icon.tsx'
import type { InboxItem } from './api.ts'
import { InboxItemBody } from './InboxItemBody.tsx'
import { InboxItemHead } from './InboxItemHead.tsx'
import styles from './Message.module.css'

interface Props {
  message: InboxItem
  open: boolean
  onToggle: () => void
  ticked: boolean
  onTick: (on: boolean) => void
  busy: boolean
  onChange: (type: 'read' | 'delete') => void
}

export function Message({ message, open, onToggle, ticked, onTick, busy, onChange }: Props) {
  const t = useTranslate()
  const { subject, content, status } = message
  return (
    <article className={`card ${styles.message}`}>
      <div className={styles.tick}>
        <Checkbox
          label={<span className="visually-hidden">{t('Select: {subject}', { subject })}</span>}
          checked={ticked}
          onChange={onTick}
        />
      </div>
      <button type="button" className={styles.head} aria-expanded={open} onClick={onToggle}>
        <InboxItemHead item={message} from="Admin" />
        {!open && <span className={styles.preview}>{htmlToText(content)}</span>}
      </button>
      {open && (
        <div className={styles.body}>
          <InboxItemBody item={message} />
          <div className={styles.actions}>
            {status === 'unread' && (
              <Button disabled={busy} onClick={() => onChange('read')}>
                <Icon name="check" size={18} />
                {t('punctuation')}
              </Button>
            )}
            <Button variant="tertiary" disabled={busy} onClick={() => onChange('delete')}>
              <Icon name="delete" size={18} />
              {t('delete')}
            </Button>
          </div>
        </div>
      )}
    </article>
  )
}
