import { useQuery } from '@tanstack/react-query'
import { useId } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { type Group, groups } from './api.ts'
import styles from './GroupStagePage.module.css'

const teamsInGroup = 4

export default function GroupStagePage() {
  const t = useTranslate()
  return (
    <Page colours="tournament">
      <QueryContent query={useQuery(groups)}>
        {(all) => (
          <>
            <header className={styles.head}>
              <h1>{t('fifa_world_cup')}</h1>
              <strong className={styles.year}>2026</strong>
              <p>
                {[t('group_stage'), `${all.length} ${t('groups')}`, `${all.length * teamsInGroup} ${t('teams')}`].join(
                  '  ·  '
                )}
              </p>
              <p>{t("It's Happening!")}</p>
            </header>
            {all.map((group, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: groups may have no name
              <Standings key={index} group={group} />
            ))}
          </>
        )}
      </QueryContent>
    </Page>
  )
}

function Standings({ group: { name, teams } }: { group: Group }) {
  const t = useTranslate()
  const id = useId()
  return (
    <section className={styles.group}>
      <h2 id={id}>{name}</h2>
      <table aria-labelledby={id}>
        <thead>
          <tr>
            <th>{t('POS')}</th>
            <th className={styles.team}>{t('TEAM')}</th>
            <th>{t('WIN')}</th>
            <th>{t('DRAW')}</th>
            <th>{t('LOSE')}</th>
            <th>{t('PTS')}</th>
          </tr>
        </thead>
        <tbody>
          {teams.map((team, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is identified by its position
            <tr key={index}>
              <td className={styles.place}>{index + 1}</td>
              <th scope="row" className={styles.team}>
                <span className={styles.side}>
                  <Picture
                    src={team.flag}
                    alt=""
                    className={styles.flag}
                    fallback={
                      <span className={styles.flag}>
                        <Icon name="tournament" size={16} />
                      </span>
                    }
                  />
                  <span>{team.name}</span>
                </span>
              </th>
              <td>{team.won}</td>
              <td>{team.draw}</td>
              <td>{team.lost}</td>
              <td className={styles.points}>{team.points}</td>
            </tr>
          ))}
        </tbody>
      </table>
    </section>
  )
}
