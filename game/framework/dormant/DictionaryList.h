#pragma once
#include "engine/core/OrderedMap.h"

#include <algorithm>
#include <vector>

namespace framework {

// Several values for one key. A key without any isn't there.
template <class Key, class T>
class DictionaryList {
public:
    void Add(const Key& key, T value) { _dictionary[key].push_back(std::move(value)); }
    void Remove(const Key& key, const T& value) {  // once
        const auto found = _dictionary.find(key);
        if (found == _dictionary.end()) return;
        std::vector<T>& values = found->second;
        if (const auto one = std::find(values.begin(), values.end(), value); one != values.end()) values.erase(one);
        if (values.empty()) _dictionary.erase(found);
    }
    void Clear() { _dictionary.clear(); }
    bool ContainsKey(const Key& key) const { return _dictionary.find(key) != _dictionary.end(); }
    const std::vector<T>& operator[](const Key& key) const {  // empty for a key that isn't there
        static const std::vector<T> none;
        const auto found = _dictionary.find(key);
        return found == _dictionary.end() ? none : found->second;
    }

    // Pairs of a key and its values, in the order in which the keys came.
    auto begin() const { return _dictionary.begin(); }
    auto end() const { return _dictionary.end(); }

private:
    engine::OrderedMap<Key, std::vector<T>> _dictionary;
};

}  // namespace framework
