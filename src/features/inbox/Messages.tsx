import { useState } from 'react'
import { htmlToText } from '@/core/htmlToText.ts'
import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { Checkbox } from '@/ui/Checkbox.tsx'
import { useDateTimeText } from '@/ui/DateTime.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { List } from '@/ui/List.tsx'
import { useAction } from '@/ui/useAction.ts'
import type { InboxItem } from './api.ts'
import { changeMessages } from './changeMessages.ts'
import { Message } from './Message.tsx'
import styles from './Messages.module.css'

/** The buttons above the list change the ticked messages of the page that is shown. */
export function Messages({ messages }: { messages: InboxItem[] }) {
  const t = useTranslate()
  const formatTime = useDateTimeText()
  const [open, setOpen] = useState<string>()
  const [ticked, setTicked] = useState<string[]>([])
  const tick = (ids: string[], on: boolean) =>
    setTicked((others) => [...others.filter((id) => !ids.includes(id)), ...(on ? ids : [])])

  const { run, busy } = useAction(
    async (type: 'read' | 'delete', ids: string[]) => {
      if (ids.length === 0) return void (await showAlert({ tone: 'warning', body: 'pleaseSelectMessage' }))
      const siteMessage = await changeMessages(type, ids)
      tick(ids, false)
      if (siteMessage) void showAlert({ tone: 'success', body: { literal: siteMessage } })
    },
    undefined,
    { tone: 'warning' }
  )

  return (
    <List
      items={messages}
      getKey={({ id }) => id}
      pageSize={10}
      searchIn={({ subject, topic, content, recipients, time }) => [
        subject,
        topic,
        htmlToText(content),
        recipients,
        formatTime(time)
      ]}
      empty={t('You have no messages yet.')}
      above={(shown) => {
        const ids = shown.map(({ id }) => id)
        const chosen = ids.filter((id) => ticked.includes(id))
        return (
          ids.length > 0 && (
            <div className={styles.bar}>
              <Checkbox
                label={t('selectAll')}
                checked={chosen.length === ids.length}
                onChange={(on) => tick(ids, on)}
              />
              <Button disabled={busy} onClick={() => void run('read', chosen)}>
                <Icon name="check" size={18} />
                {t('punctuation')}
              </Button>
              <Button variant="tertiary" disabled={busy} onClick={() => void run('delete', chosen)}>
                <Icon name="delete" size={18} />
                {t('delete')}
              </Button>
            </div>
          )
        )
      }}
    >
      {(message) => (
        <Message
          message={message}
          open={message.id === open}
          onToggle={() => setOpen(message.id === open ? undefined : message.id)}
          ticked={ticked.includes(message.id)}
          onTick={(on) => tick([message.id], on)}
          busy={busy}
          onChange={(type) => void run(type, [message.id])}
        />
      )}
    </List>
  )
}
