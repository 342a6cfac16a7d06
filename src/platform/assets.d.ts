// Metro turns a media file into an id, which the player resolves.
declare module '*.mp4' {
  const asset: number
  export default asset
}
