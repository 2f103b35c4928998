// The containers of the client. Every index and key is checked: a wrong one throws, and the entry into game code that
// asked for it ends with one log line. Dictionaries enumerate in the order of insertion, also after removals.
#pragma once

#include "engine/Standard.h"

// Thrown by a wrong index.
class IndexError : public std::out_of_range {
public:
    IndexError(int64_t index, size_t count);
};

// Thrown by reading a missing key or adding a present one.
class KeyError : public std::logic_error {
public:
    using std::logic_error::logic_error;
};

[[noreturn]] void ThrowIndexError(int64_t index, size_t count);
[[noreturn]] void ThrowMissingKey(const std::string& key);
[[noreturn]] void ThrowPresentKey(const std::string& key);

namespace Detail {
template <typename K>
std::string KeyText(const K& key) {
    if constexpr (std::is_enum_v<K>)
        return std::to_string(static_cast<int64_t>(key));
    else if constexpr (std::is_arithmetic_v<K>)
        return std::to_string(key);
    else if constexpr (std::is_convertible_v<K, std::string>)
        return std::string(key);
    else
        return "(key)";
}
} // namespace Detail

// An array of fixed length, lying in memory as its items do.
template <typename T, int N>
class Array {
public:
    using value_type = T;

    T& operator[](int64_t index) { return items[Checked(index)]; }
    const T& operator[](int64_t index) const { return items[Checked(index)]; }
    static constexpr bool Has(int64_t index) { return index >= 0 && index < N; }
    static constexpr int Count() { return N; }
    static constexpr size_t size() { return N; }
    T* begin() { return items; }
    T* end() { return items + N; }
    const T* begin() const { return items; }
    const T* end() const { return items + N; }

private:
    static size_t Checked(int64_t index) {
        if (!Has(index)) ThrowIndexError(index, N);
        return static_cast<size_t>(index);
    }

    T items[N]{};
};

// An array that grows. Walking it while the body adds or removes is safe when done by index.
template <typename T>
class List {
    // std::vector<bool> hands out no references, so a list of flags keeps bytes.
    using Stored = std::conditional_t<std::is_same_v<T, bool>, std::vector<uint8_t>, std::vector<T>>;

public:
    using value_type = T;
    using Item = std::conditional_t<std::is_same_v<T, bool>, uint8_t, T>;

    List() = default;
    List(std::initializer_list<T> items) : items(items.begin(), items.end()) {}
    template <typename Iterator>
    List(Iterator first, Iterator last) : items(first, last) {}
    // Count items with their initial value, as a fixed array of that length.
    static List Sized(size_t count, const T& value = T()) {
        List list;
        list.items.assign(count, value);
        return list;
    }

    int Count() const { return static_cast<int>(items.size()); }
    bool Empty() const { return items.empty(); }
    Item& operator[](int64_t index) { return items[Checked(index)]; }
    const Item& operator[](int64_t index) const { return items[Checked(index)]; }
    Item& First() { return (*this)[0]; }
    Item& Last() { return (*this)[Count() - 1]; }
    const Item& First() const { return (*this)[0]; }
    const Item& Last() const { return (*this)[Count() - 1]; }
    bool Has(int64_t index) const { return index >= 0 && static_cast<size_t>(index) < items.size(); }

    void Add(T item) { items.push_back(std::move(item)); }
    template <typename Range>
    void AddRange(const Range& range) {
        for (const auto& item : range) items.push_back(item);
    }
    void Insert(int64_t index, T item) {
        if (index < 0 || static_cast<size_t>(index) > items.size()) ThrowIndexError(index, items.size());
        items.insert(items.begin() + index, std::move(item));
    }
    // Removes the first equal item; false when there is none.
    bool Remove(const T& item) {
        int index = IndexOf(item);
        if (index >= 0) RemoveAt(index);
        return index >= 0;
    }
    void RemoveAt(int64_t index) { items.erase(items.begin() + Checked(index)); }
    void RemoveRange(int64_t index, int64_t count) {
        if (count <= 0) return;
        Checked(index);
        Checked(index + count - 1);
        items.erase(items.begin() + index, items.begin() + index + count);
    }
    template <typename Test>
    int RemoveAll(Test test) {
        size_t before = items.size();
        items.erase(std::remove_if(items.begin(), items.end(), test), items.end());
        return static_cast<int>(before - items.size());
    }
    void Clear() { items.clear(); }
    void Resize(size_t count) { items.resize(count); }
    void Reserve(size_t count) { items.reserve(count); }

    int IndexOf(const T& item) const {
        auto found = std::find(items.begin(), items.end(), item);
        return found == items.end() ? -1 : static_cast<int>(found - items.begin());
    }
    bool Contains(const T& item) const { return IndexOf(item) >= 0; }
    // The first item that passes, or null.
    template <typename Test>
    Item* Find(Test test) {
        auto found = std::find_if(items.begin(), items.end(), test);
        return found == items.end() ? nullptr : &*found;
    }
    // Stable, and safe with an order that contradicts itself.
    template <typename Less>
    void Sort(Less less) {
        if (items.size() < 2) return;
        Stored merged;
        merged.reserve(items.size());
        SortPart(0, items.size(), less, merged);
    }
    void Sort() {
        Sort([](const Item& a, const Item& b) { return a < b; });
    }
    void Reverse() { std::reverse(items.begin(), items.end()); }

    auto begin() { return items.begin(); }
    auto end() { return items.end(); }
    auto begin() const { return items.begin(); }
    auto end() const { return items.end(); }
    Item* Data() { return items.data(); }
    const Item* Data() const { return items.data(); }
    bool operator==(const List& other) const { return items == other.items; }

private:
    size_t Checked(int64_t index) const {
        if (index < 0 || static_cast<size_t>(index) >= items.size()) ThrowIndexError(index, items.size());
        return static_cast<size_t>(index);
    }
    template <typename Less>
    void SortPart(size_t from, size_t to, Less& less, Stored& merged) {
        if (to - from < 2) return;
        size_t middle = from + (to - from) / 2;
        SortPart(from, middle, less, merged);
        SortPart(middle, to, less, merged);
        merged.clear();
        size_t left = from, right = middle;
        while (left < middle || right < to) {
            bool takeRight = left == middle || (right < to && less(items[right], items[left]));
            merged.push_back(std::move(items[takeRight ? right++ : left++]));
        }
        std::move(merged.begin(), merged.end(), items.begin() + from);
    }

    Stored items;
};

template <typename K>
struct KeyHash {
    size_t operator()(const K& key) const {
        if constexpr (std::is_enum_v<K>)
            return std::hash<int64_t>()(static_cast<int64_t>(key));
        else
            return std::hash<K>()(key);
    }
};

// Keys with values in the order of insertion. Replacing a value keeps its place. References to values stay good until
// the next Add; walking it while the body removes is safe over Keys().
template <typename K, typename V>
class Dictionary {
public:
    struct Entry {
        K Key;
        V Value;
    };

    Dictionary() = default;
    Dictionary(std::initializer_list<std::pair<K, V>> pairs) {
        for (const auto& [key, value] : pairs) Add(key, value);
    }

    int Count() const { return static_cast<int>(places.size()); }
    bool Empty() const { return places.empty(); }
    bool Contains(const K& key) const { return places.count(key) != 0; }

    // Reads a value; a missing key throws.
    V& operator[](const K& key) { return *Checked(key); }
    const V& operator[](const K& key) const { return *const_cast<Dictionary*>(this)->Checked(key); }
    // The value, or null when the key is missing.
    V* Find(const K& key) {
        auto found = places.find(key);
        return found == places.end() ? nullptr : &entries[found->second]->Value;
    }
    const V* Find(const K& key) const { return const_cast<Dictionary*>(this)->Find(key); }
    V Get(const K& key, V otherwise = V()) const {
        const V* found = Find(key);
        return found ? *found : std::move(otherwise);
    }

    // Adds a new key; a present one throws.
    V& Add(const K& key, V value) {
        if (Contains(key)) ThrowPresentKey(Detail::KeyText(key));
        return Append(key, std::move(value));
    }
    // Adds or replaces.
    V& Set(const K& key, V value) {
        if (V* found = Find(key)) return *found = std::move(value);
        return Append(key, std::move(value));
    }
    // The value of the key, made with its initial value when missing.
    V& Ensure(const K& key) {
        if (V* found = Find(key)) return *found;
        return Append(key, V());
    }
    bool Remove(const K& key) {
        auto found = places.find(key);
        if (found == places.end()) return false;
        entries[found->second].reset();
        places.erase(found);
        if (places.empty())
            entries.clear();
        else if (entries.size() > 32 && entries.size() > 2 * places.size())
            Compact();
        return true;
    }
    void Clear() {
        places.clear();
        entries.clear();
    }

    List<K> Keys() const {
        List<K> keys;
        keys.Reserve(places.size());
        for (const Entry& entry : *this) keys.Add(entry.Key);
        return keys;
    }
    List<V> Values() const {
        List<V> values;
        values.Reserve(places.size());
        for (const Entry& entry : *this) values.Add(entry.Value);
        return values;
    }
    Entry& First() {
        if (Empty()) ThrowIndexError(0, 0);
        return *begin();
    }

    // Enumerates entries: for (auto& [key, value] : dictionary).
    template <typename Slots, typename Out>
    class Walk {
    public:
        Walk(Slots* slots, size_t at) : slots(slots), at(at) { Skip(); }
        Out& operator*() const { return *(*slots)[at]; }
        Out* operator->() const { return &*(*slots)[at]; }
        Walk& operator++() {
            ++at;
            Skip();
            return *this;
        }
        bool operator!=(const Walk& other) const {
            return std::min(at, slots->size()) != std::min(other.at, slots->size());
        }
        bool operator==(const Walk& other) const { return !(*this != other); }

    private:
        void Skip() {
            while (at < slots->size() && !(*slots)[at]) ++at;
        }
        Slots* slots;
        size_t at;
    };
    using Slots = std::vector<std::optional<Entry>>;
    auto begin() { return Walk<Slots, Entry>(&entries, 0); }
    auto end() { return Walk<Slots, Entry>(&entries, std::numeric_limits<size_t>::max()); }
    auto begin() const { return Walk<const Slots, const Entry>(&entries, 0); }
    auto end() const { return Walk<const Slots, const Entry>(&entries, std::numeric_limits<size_t>::max()); }

private:
    V* Checked(const K& key) {
        V* found = Find(key);
        if (!found) ThrowMissingKey(Detail::KeyText(key));
        return found;
    }
    V& Append(const K& key, V value) {
        places.emplace(key, entries.size());
        entries.emplace_back(Entry{key, std::move(value)});
        return entries.back()->Value;
    }
    void Compact() {
        size_t kept = 0;
        for (auto& entry : entries) {
            if (!entry) continue;
            places[entry->Key] = kept;
            if (&entries[kept] != &entry) entries[kept] = std::move(entry);
            ++kept;
        }
        entries.resize(kept);
    }

    std::unordered_map<K, size_t, KeyHash<K>> places;
    Slots entries;
};
