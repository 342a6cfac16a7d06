/** The REST API's GraphQL schema. The data library builds it from the contract that also types the operations. */
export {
  getV1SchemaConfig as getKelmorSchemaConfig,
  unstable_getV1SchemaConfig as unstable_getKelmorSchemaConfig,
} from '@wisp/data/v1/getV1SchemaConfig'
