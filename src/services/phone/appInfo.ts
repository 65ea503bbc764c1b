import { App } from '@capacitor/app'
import { brand } from '@/core/brand.ts'
import { onPhone } from './platform.ts'

export interface AppInfo {
  name: string
  appId: string
  version: string
  build: number
}

/** In a browser, where nothing is installed, this is the brand of the build. */
export async function appInfo(): Promise<AppInfo> {
  if (!onPhone) return brand
  const { name, id, version, build } = await App.getInfo()
  return { name, appId: id, version, build: Number(build) || 0 }
}
