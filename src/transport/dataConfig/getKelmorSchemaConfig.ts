/** The REST API as the app's own schema. The library builds it from the same contract that types the operations. */
export {
  getV1SchemaConfig as getKelmorSchemaConfig,
  unstable_getV1SchemaConfig as unstable_getKelmorSchemaConfig,
} from '@wisp/data/v1/getV1SchemaConfig'
