// The assistant writes the values of tool calls and artifacts itself, so any of them may be missing or of another type:
// show them through `textOf`.

export type MirrelToolCall = {
  id?: unknown
  /** "load_skill" loads the skill that `tool_params.skill_name` names. */
  name?: unknown
  display_name?: unknown
  status?: unknown
  tool_params?: unknown
}

/** A table, chart, file or form in an answer. */
export type MirrelArtifact = {
  id?: unknown
  type?: unknown
  title?: unknown
  data_freshness?: unknown
  data_source?: unknown
  /** Of the description of a form. */
  version?: unknown
  content?: unknown
}

export type MirrelChatMessage = {
  /** Unique in the chat. */
  id: string
  /** "user"; anything else is the assistant. */
  role: string
  /** The question, the answer as markdown, or its progress while the status is "processing". */
  content: string
  status?: string
  toolCalls?: readonly MirrelToolCall[]
  canvas?: readonly MirrelArtifact[]
}
