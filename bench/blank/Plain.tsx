import { useState } from 'react'
import { Text, TextInput, View } from 'react-native'

/** What our code is measured against: plain React Native, with a field and texts that all repeat what is typed. */
export function Plain({ texts }: { texts: number }) {
  const [typed, setTyped] = useState('Blank')
  return (
    <View>
      <TextInput aria-label="Plain field" value={typed} onChangeText={setTyped} />
      {Array.from({ length: texts }, (_, index) => (
        <Text key={index}>{`${typed} ${index}`}</Text>
      ))}
    </View>
  )
}
