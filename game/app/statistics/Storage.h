#pragma once
#include "engine/core/OrderedMap.h"
#include "engine/core/Text.h"
#include "game/framework/storage/IDataService.h"

#include <stdexcept>
#include <string>
#include <vector>

namespace app {

// Named counters, saved as one record. What is added to a key that is there already is merged.
template <class T>
class Storage final {
public:
    using Merge = T (*)(const T& stored, const T& added);
    Storage(std::string key, framework::IDataService& db, Merge add) : _key(std::move(key)), _db(db), _add(add) {}

    void Add(const std::string& key, const T& value) {
        _changed = true;
        const auto [entry, isNew] = _entries.emplace(key, value);
        if (!isNew) entry->second = _add(entry->second, value);
    }
    void Set(const std::string& key, T value) { _entries[key] = std::move(value), _changed = true; }
    bool ContainsKey(const std::string& key) const { return _entries.contains(key); }
    T Get(const std::string& key) const {
        const T* value = Find(key);
        return value ? *value : T{};
    }
    const T* Find(const std::string& key) const {
        const auto found = _entries.find(key);
        return found == _entries.end() ? nullptr : &found->second;
    }
    bool Remove(const std::string& key) { return _changed = true, _entries.erase(key) > 0; }
    void Clear() { _entries.clear(), _changed = true; }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }

    void Save() {
        _db.SetObject(_key, _entries);
        _db.Save();
        _changed = false;
    }
    void SaveChanges() {
        if (_changed) Save();
    }
    void Load() {
        Clear();
        _changed = false;
        const Record record = _db.GetObject(_key, Record());
        for (std::size_t i = 0; i < record._keys.size(); ++i) _entries[record._keys[i]] = record._values[i];
    }
    void Delete() {
        Clear();
        _db.Delete(_key);
        _changed = false;
    }

private:
    struct Record {
        std::vector<std::string> _keys;
        std::vector<T> _values;
        FIELDS(_keys, _values)
        void AfterReading() const {
            if (_keys.size() == _values.size()) return;
            throw std::runtime_error(
                engine::Format("there are {0} keys and {1} values after deserialization. Make sure that both key and "
                               "value types are serializable.",
                               engine::ToText(_keys.size()), engine::ToText(_values.size())));
        }
    };

    engine::OrderedMap<std::string, T> _entries;
    bool _changed = false;  // since the last save
    const std::string _key;
    framework::IDataService& _db;
    const Merge _add;
};

template <class T>
T Sum(const T& stored, const T& added) {
    return stored + added;
}

}  // namespace app
