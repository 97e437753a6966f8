import { Directory, Encoding, Filesystem } from '@capacitor/filesystem'

const directory = Directory.Data
const encoding = Encoding.UTF8

/** Text files in the app's own folder. Unlike the browser's storage, they stay when space runs short. */
export const appFiles = {
  /** Returns an empty list if there is no such folder. */
  async namesIn(folder: string): Promise<string[]> {
    const { files } = await Filesystem.readdir({ directory, path: folder }).catch(() => ({ files: [] }))
    return files.map(({ name }) => name)
  },
  async read(path: string): Promise<string> {
    return String((await Filesystem.readFile({ directory, path, encoding })).data)
  },
  async write(path: string, data: string) {
    await Filesystem.writeFile({ directory, path, data, encoding, recursive: true })
  },
  /** Does nothing if there is no such file. */
  async delete(path: string) {
    await Filesystem.deleteFile({ directory, path }).catch(error => {
      if (!/does not exist/.test(error?.message)) throw error
    })
  },
}
