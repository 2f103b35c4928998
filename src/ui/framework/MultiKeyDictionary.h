// A dictionary with two keys. Reading by the first one makes its inner dictionary when it is missing.
#pragma once

#include "engine/Containers.h"

template <typename K1, typename K2, typename V>
class MultiKeyDictionary : public Dictionary<K1, Dictionary<K2, V>> {
public:
    Dictionary<K2, V>& operator[](const K1& key) { return this->Ensure(key); }
    using Dictionary<K1, Dictionary<K2, V>>::Contains;
    bool ContainsKey(const K1& key1, const K2& key2) const {
        const Dictionary<K2, V>* inner = this->Find(key1);
        return inner && inner->Contains(key2);
    }
};
