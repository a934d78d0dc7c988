#pragma once
// Map and set that walk in order of insertion, so that no hash ever shows in saves or play. Used like the standard
// ones: what lies in them keeps its address, and erasing one entry leaves the iterators of the others good.

#include <functional>
#include <initializer_list>
#include <list>
#include <stdexcept>
#include <string_view>
#include <type_traits>
#include <unordered_set>
#include <utility>

namespace engine {

// The common part: entries in a list, and an index of their places.
template <class Key, class Entry, const Key& (*KeyOf)(const Entry&)>
class Ordered {
public:
    using key_type = Key;
    using value_type = Entry;
    using iterator = typename std::list<Entry>::iterator;
    using const_iterator = typename std::list<Entry>::const_iterator;

    Ordered() = default;
    Ordered(const Ordered& other) : _entries(other._entries) { Index(); }
    Ordered(Ordered&& other) noexcept : _entries(std::move(other._entries)), _index(std::move(other._index)) {
        other.clear();
    }
    Ordered& operator=(Ordered other) noexcept {
        _entries.swap(other._entries);
        _index.swap(other._index);
        return *this;
    }

    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }
    std::size_t size() const { return _entries.size(); }
    bool empty() const { return _entries.empty(); }
    void clear() { _index.clear(), _entries.clear(); }

    template <class K>
    iterator find(const K& key) {
        const auto found = _index.find(key);
        return found == _index.end() ? end() : *found;
    }
    template <class K>
    const_iterator find(const K& key) const {
        return const_cast<Ordered*>(this)->find(key);
    }
    template <class K>
    bool contains(const K& key) const {
        return _index.find(key) != _index.end();
    }
    template <class K>
    std::size_t count(const K& key) const {
        return contains(key);
    }

    iterator erase(iterator at) {
        _index.erase(_index.find(KeyOf(*at)));
        return _entries.erase(at);
    }
    template <class K>
    requires(!std::is_convertible_v<const K&, iterator>) std::size_t erase(const K& key) {
        const auto found = find(key);
        return found == end() ? 0 : (erase(found), 1);
    }

    friend bool operator==(const Ordered& a, const Ordered& b) { return a._entries == b._entries; }

protected:
    iterator Append(Entry entry) {
        _entries.push_back(std::move(entry));
        _index.insert(std::prev(_entries.end()));
        return std::prev(_entries.end());
    }

private:
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(const iterator& at) const { return (*this)(KeyOf(*at)); }
        template <class K>
        std::size_t operator()(const K& key) const {
            if constexpr (std::is_convertible_v<const K&, std::string_view>)
                return std::hash<std::string_view>()(key);
            else
                return std::hash<Key>()(key);
        }
    };
    struct Equal {
        using is_transparent = void;
        static const iterator& At(const iterator& at) { return at; }
        bool operator()(const iterator& a, const iterator& b) const { return KeyOf(*a) == KeyOf(*b); }
        template <class K>
        bool operator()(const K& key, const iterator& at) const {
            return KeyOf(*at) == key;
        }
        template <class K>
        bool operator()(const iterator& at, const K& key) const {
            return KeyOf(*at) == key;
        }
    };
    void Index() {
        for (auto at = _entries.begin(); at != _entries.end(); ++at) _index.insert(at);
    }

    std::list<Entry> _entries;
    std::unordered_set<iterator, Hash, Equal> _index;
};

template <class Key, class T>
const Key& KeyOfPair(const std::pair<const Key, T>& entry) {
    return entry.first;
}
template <class Key>
const Key& KeyItself(const Key& key) {
    return key;
}

template <class Key, class T>
class OrderedMap : public Ordered<Key, std::pair<const Key, T>, &KeyOfPair<Key, T>> {
public:
    using mapped_type = T;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<std::pair<const Key, T>> entries) {
        for (auto& [key, value] : entries) emplace(key, value);
    }

    template <class K, class... A>
    auto try_emplace(K&& key, A&&... arguments) {
        auto at = this->find(key);
        const bool fresh = at == this->end();
        if (fresh) at = this->Append({Key(std::forward<K>(key)), T(std::forward<A>(arguments)...)});
        return std::pair(at, fresh);
    }
    template <class K, class V>
    auto emplace(K&& key, V&& value) {
        return try_emplace(std::forward<K>(key), std::forward<V>(value));
    }
    template <class K, class V>
    auto insert_or_assign(K&& key, V&& value) {
        auto at = this->find(key);
        if (at == this->end()) return try_emplace(std::forward<K>(key), std::forward<V>(value));
        at->second = std::forward<V>(value);
        return std::pair(at, false);
    }
    template <class K>
    T& operator[](K&& key) {
        return try_emplace(std::forward<K>(key)).first->second;
    }
    template <class K>
    T& at(const K& key) {
        const auto found = this->find(key);
        if (found == this->end()) throw std::out_of_range("OrderedMap: no such key");
        return found->second;
    }
    template <class K>
    const T& at(const K& key) const {
        return const_cast<OrderedMap*>(this)->at(key);
    }
};

template <class Key>
class OrderedSet : public Ordered<Key, Key, &KeyItself<Key>> {
public:
    OrderedSet() = default;
    OrderedSet(std::initializer_list<Key> keys) {
        for (auto& key : keys) insert(key);
    }
    template <class Range>
    requires(!std::is_same_v<std::remove_cvref_t<Range>, OrderedSet>) && requires(Range range) { range.begin(); }
    explicit OrderedSet(const Range& keys) {
        for (auto& key : keys) insert(key);
    }

    auto insert(Key key) {
        auto at = this->find(key);
        const bool fresh = at == this->end();
        if (fresh) at = this->Append(std::move(key));
        return std::pair(at, fresh);
    }
};

}  // namespace engine
