package org.json

class JSONObject(json: String) {
  external fun getInt(name: String): Int
  external fun getString(name: String): String
  external fun getJSONArray(name: String): JSONArray
  external fun isNull(name: String): Boolean
  external fun optJSONObject(name: String): JSONObject?
}

class JSONArray {
  external fun getJSONObject(index: Int): JSONObject
  external fun length(): Int
}
