import { type ReactNode, useState } from 'react'
import type { DayRange } from '@/core/dates.ts'
import { showAlert, showToast, type Tone } from '@/services/popups.ts'
import { openWebPage } from '@/services/webPage.ts'
import { Accordion } from '@/ui/Accordion.tsx'
import { Amount } from '@/ui/Amount.tsx'
import { AmountField } from '@/ui/AmountField.tsx'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { Button } from '@/ui/Button.tsx'
import { Carousel } from '@/ui/Carousel.tsx'
import { Checkbox } from '@/ui/Checkbox.tsx'
import { CircleButton } from '@/ui/CircleButton.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import { DateRange } from '@/ui/DateRange.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { DialogSelect } from '@/ui/DialogSelect.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Field } from '@/ui/Field.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { List } from '@/ui/List.tsx'
import { Page } from '@/ui/Page.tsx'
import { Pager } from '@/ui/Pager.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { PictureDialog } from '@/ui/PictureDialog.tsx'
import { PictureField } from '@/ui/PictureField.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { RadioCards } from '@/ui/RadioCards.tsx'
import { SearchField } from '@/ui/SearchField.tsx'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { Select } from '@/ui/Select.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import { Status } from '@/ui/Status.tsx'
import { LoadingSwitch, Switch } from '@/ui/Switch.tsx'
import { Chips, Tabs } from '@/ui/Tabs.tsx'
import { Totals } from '@/ui/Totals.tsx'
import styles from './KitPage.module.css'

const tones: Tone[] = ['warning', 'error', 'success', 'info']
const banks = ['Bank Nusa', 'Bank Samudra', 'Bank Melati', 'Dompet Kilat'].map((label) => ({ value: label, label }))
const provinces = Array.from({ length: 24 }, (_, index) => ({ value: `p${index}`, label: `Province ${index + 1}` }))

const networks = [
  { value: 'trc20', label: 'TRC20', note: 'Fee IDR 16,000, about 2 minutes' },
  { value: 'erc20', label: 'ERC20', note: 'Fee IDR 64,000, about 10 minutes' },
  { value: 'bep20', label: 'BEP20', note: 'Closed until tomorrow', disabled: true }
]

const statuses = ['Confirmed', 'Rejected', 'In Progress'] as const
const statusTones = { Confirmed: 'success', Rejected: 'error', 'In Progress': 'warning' } as const
const transfers = Array.from({ length: 2000 }, (_, index) => ({
  id: `D2503${10_000 + index}`,
  bank: banks[index % 4]?.label ?? '',
  amount: 25_000 * ((index * 7) % 40) + 50_000,
  time: new Date(2025, 2, 7, 9, 41 - index * 31),
  status: statuses[index % 3] ?? 'Confirmed',
  remark: index % 5 === 0 ? 'The name on the bank account differs from yours. Please write to our service.' : ''
}))

const siteText = `
<h3>Weekly cashback</h3>
<p>Get <b>10%</b> back every Monday, up to <a href="/pages/about">IDR 5,000,000</a>.</p>
<table><colgroup><col width="900"></colgroup><tr><th>Level</th><th>Share</th></tr><tr><td>Silver</td><td>5%</td></tr></table>
<ul><li><a href="tel:0211234">Call us</a><li><a href="intent://x#Intent;end">Odd link</a><li><a href="#end">End</a></ul>
<img src="/files/banners/cashback.jpg" onerror="parent.harmed = 'picture'">
<form action="/x"><input name="pin"><p onclick="harmed = 'click'">Text in a form</p></form>
<script>harmed = 'script'</script><iframe src="javascript:parent.harmed='frame'"></iframe><p id="end">The <i>end`

/** The components of `src/ui` on one page. Only development builds have it. */
export default function KitPage() {
  const [text, setText] = useState('')
  const [secret, setSecret] = useState('secret')
  const [bank, setBank] = useState('')
  const [province, setProvince] = useState('p3')
  const [on, setOn] = useState(true)
  const [code, setCode] = useState('12')
  const [tab, setTab] = useState<'one' | 'two' | 'three'>('one')
  const [page, setPage] = useState(3)
  const [open, setOpen] = useState(false)
  const [listOpen, setListOpen] = useState(false)
  const [large, setLarge] = useState(false)
  const [days, setDays] = useState<DayRange>()
  const [amount, setAmount] = useState('')
  const [receipt, setReceipt] = useState<File>()
  const tabs = [
    { value: 'one' as const, label: 'Deposits' },
    { value: 'two' as const, label: 'Withdrawals', badge: 2 },
    { value: 'three' as const, label: 'Games' }
  ]
  return (
    <Page title="Building blocks">
      <Block title="Buttons">
        <Button>Deposit</Button>
        <Button variant="secondary">Cancel</Button>
        <Button busy>Deposit</Button>
        <Button disabled>Deposit</Button>
        <IconButton icon="bell" label="Messages" badge={3} />
        <IconButton icon="close" label="Close" />
        <CircleButton icon="gallery" label="Gallery" onClick={() => showToast({ literal: 'Gallery' })} />
      </Block>
      <Block title="Messages">
        {tones.map((tone) => (
          <Button
            key={tone}
            variant="secondary"
            onClick={() =>
              void showAlert({
                tone,
                title: { literal: 'Title' },
                body: { literal: 'A sentence that tells what happened.' },
                cancel: 'Cancel'
              })
            }
          >
            {tone}
          </Button>
        ))}
        <Button variant="secondary" onClick={() => showToast({ literal: 'Copied' })}>
          Toast
        </Button>
        <Button variant="secondary" onClick={() => setOpen(true)}>
          Dialog
        </Button>
        <Dialog open={open} onClose={() => setOpen(false)} title="A dialog" actions={<Button>Save</Button>}>
          <Field label="Name" value={text} onChange={setText} />
          <Select label="Bank" value={bank} onChange={setBank} options={banks} />
          <Checkbox label="I agree" checked={on} onChange={setOn} />
        </Dialog>
      </Block>
      <Block title="Fields">
        <Field label="User name" value={text} onChange={setText} icon="player" placeholder="andi88" required />
        <Field label="Password" type="password" value={secret} onChange={setSecret} icon="security" hint="8 to 20" />
        <Field label="E-mail" value="andi@" onChange={() => {}} error="Please enter a whole address" />
        <Field label="Phone" value="0812 3456 789" onChange={() => {}} valid disabled />
        <Field label="Message" value={text} onChange={setText} multiline />
        <Select label="Bank" value={bank} onChange={setBank} options={banks} error={bank ? '' : 'Please choose'} />
        <DialogSelect label="Network" value={bank} onChange={setBank} options={banks} />
        <Select label="Province" value={province} onChange={setProvince} options={provinces} />
        <Select label="Network" value={bank} onChange={setBank} options={networks} hint="The one your wallet uses" />
        <DateRange label="Period" value={days} onChange={setDays} hint="At most a month" />
        <DateRange label="Period" value={days} onChange={setDays} error={days ? '' : 'Please choose the days'} />
        <DateRange label="Period" value={days} onChange={setDays} disabled />
        <AmountField
          label="Amount"
          value={amount}
          onChange={setAmount}
          limits={{ min: 25_000, max: 100_000_000 }}
          required
        />
        <AmountField label="Too small" value="5000" onChange={() => {}} limits={{ min: 25_000 }} />
        <AmountField label="Refused" value="250000" onChange={() => {}} error="More than your balance" />
        <AmountField label="Closed" value="250000" onChange={() => {}} disabled />
        <PictureField label="Receipt" value={receipt} onChange={setReceipt} hint="A photo of the transfer" required />
        <PictureField label="Identity card" value={undefined} onChange={() => {}} error="Please add a picture" />
        <PictureField label="Closed" value={undefined} onChange={() => {}} disabled />
        <CodeBoxes label="Code" length={6} value={code} onChange={setCode} />
        <RadioCards label="Bank" value={bank} onChange={setBank} options={banks} />
        <Checkbox
          label="I agree to the terms"
          checked={on}
          onChange={setOn}
          error={on ? '' : 'Please agree to go on'}
        />
        <Switch label="Messages by e-mail" checked={on} onChange={setOn} />
        <LoadingSwitch label="Messages by text" />
      </Block>
      <Block title="Choices">
        <Tabs label="Statement" value={tab} onChange={setTab} items={tabs} />
        <Chips label="Filter" value={tab} onChange={setTab} items={tabs} />
        <SearchField value={text} onChange={setText} />
        <Pager page={page} pages={9} onChange={setPage} />
        <Progress label="Turnover" percent={page * 11} />
        <Progress ring label="Turnover" percent={page * 11} />
      </Block>
      <Block title="Details">
        <DetailList className="card">
          <Detail label="Bank">Bank Nusa</Detail>
          <Detail label="Account number" copy="5220304411">
            5220 3044 11
          </Detail>
          <Detail label="Wallet address" copy="TXk3Qh7mVd2pWc9RzLb5Ns8Ya4Ge6Fu1Jt">
            TXk3Qh7mVd2pWc9RzLb5Ns8Ya4Ge6Fu1Jt
          </Detail>
          <Detail label="Amount">
            <Amount value={1234567.5} cents currency />
          </Detail>
          <Detail label="Sent">
            <DateTime value={new Date(2025, 2, 7, 9, 41, 10)} seconds />
          </Detail>
          <Detail label="Status">
            <Status tone="warning">In Progress</Status>
          </Detail>
          <Detail label="What the player had to say about the transfer">
            Nothing that fits on one line of this screen
          </Detail>
          <Detail label="Reference" />
        </DetailList>
        <div className={styles.row}>
          <Status tone="success">Confirmed</Status>
          <Status tone="error">Rejected</Status>
          <Status tone="warning">In Progress</Status>
          <Status tone="info">Void</Status>
        </div>
        <div className={styles.row}>
          <Amount value={1234567.5} />
          <Amount value={1234567.5} cents currency />
          <Amount value={-0.4} />
          <Amount value={undefined} currency />
        </div>
        <div className={styles.row}>
          <DateTime value={new Date()} />
          <DateTime value="2024-12-31" dayOnly />
          <DateTime value="Sabtu malam" />
          <IconCircle icon="reward" />
        </div>
      </Block>
      <Block title="Accordions">
        <Accordion title="How long does a deposit take?" defaultOpen>
          Most arrive within five minutes.
        </Accordion>
        <Accordion title="What if the name on my bank account differs from the one that I have registered with?">
          <SiteHtml html={siteText} />
        </Accordion>
      </Block>
      <Block title="Pages">
        <List
          items={transfers.slice(0, 25)}
          getKey={({ id }) => id}
          pageSize={4}
          above={(shown) => <Checkbox label={`All ${shown.length} of this page`} checked={on} onChange={setOn} />}
        >
          {({ id, bank }) => (
            <p className={`card ${styles.transfer}`}>
              {bank} {id}
            </p>
          )}
        </List>
        <List items={[]} getKey={() => ''}>
          {() => null}
        </List>
      </Block>
      <Block title="Content">
        <SectionTitle action={{ label: 'More', onClick: () => {} }}>Popular games</SectionTitle>
        <Carousel label="Games" loop autoplay={4} dots arrows>
          {[1, 2, 3].map((slide) => (
            <Picture key={slide} src={`/banners/banner-${slide}.jpg`} alt="" className={styles.banner} />
          ))}
        </Carousel>
        <SiteHtml html={siteText} />
        <Button variant="secondary" onClick={() => openWebPage({ content: '/pages/about', title: 'About' })}>
          Web page
        </Button>
        <BankLogo code="BNS" name="Bank Nusa" />
        <Button variant="secondary" onClick={() => setLarge(true)}>
          Picture
        </Button>
        <PictureDialog open={large} onClose={() => setLarge(false)} src="/banners/banner-1.jpg" alt="A banner" />
        <EmptyState>Nothing here yet</EmptyState>
        <Skeleton height={20} count={2} />
        <Spinner />
      </Block>
      <Block title="A long list">
        <Button variant="secondary" onClick={() => setListOpen(true)}>
          In a dialog
        </Button>
        <Dialog open={listOpen} onClose={() => setListOpen(false)} title="Transfers">
          <Transfers />
        </Dialog>
        <Transfers />
      </Block>
    </Page>
  )
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className={styles.block}>
    <SectionTitle>{title}</SectionTitle>
    {children}
  </section>
)

const Transfers = () => (
  <List
    items={transfers}
    getKey={({ id }) => id}
    searchIn={({ id, bank, status }) => [id, bank, status]}
    above={(shown) => (
      <Totals
        items={[
          { label: 'Transfers', value: shown.length },
          { label: 'Lost', value: <Amount value={-1234567.5} cents currency negative /> }
        ]}
      />
    )}
  >
    {({ id, bank, amount, time, status, remark }) => (
      <HistoryRow
        icon="deposit"
        title={bank}
        time={<DateTime value={time} />}
        value={<Amount value={amount} currency />}
        status={<Status tone={statusTones[status]}>{status}</Status>}
        details={[
          { label: 'Transaction', value: id },
          { label: 'Remark', value: remark }
        ]}
        onOpen={() => showToast({ literal: id })}
      />
    )}
  </List>
)
