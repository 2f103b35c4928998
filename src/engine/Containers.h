// The containers of the client. Every index and key is checked. A wrong one throws an exception, which ends the current
// call from the engine into game code with one log line. Dictionaries keep their entries in the order of insertion,
// also after removals.
#pragma once

#include "engine/Standard.h"

// Thrown for an index outside of the container.
class IndexError : public std::out_of_range {
public:
    IndexError(int64_t index, size_t count);
};

// Thrown by reading a key that is missing or adding one that is present.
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

// Items side by side in memory, used by the containers below. It replaces std::vector, which takes the compiler ten
// times as long for each type of item, and nearly every file has types of its own.
template <typename T>
class Row {
public:
    Row() = default;
    template <typename Iterator>
    Row(Iterator from, Iterator to) : Row() {
        if constexpr (requires { to - from; }) reserve(static_cast<size_t>(to - from));
        for (; from != to; ++from) push_back(T(*from));
    }
    Row(const Row& other) : Row() {
        reserve(other.count);
        for (; count < other.count; ++count) new (items + count) T(other.items[count]);
    }
    Row(Row&& other) noexcept { Swap(other); }
    Row& operator=(Row other) noexcept {
        Swap(other);
        return *this;
    }
    ~Row() {
        clear();
        ::operator delete(items);
    }

    size_t size() const { return count; }
    bool empty() const { return count == 0; }
    T* data() { return items; }
    const T* data() const { return items; }
    T* begin() { return items; }
    T* end() { return items + count; }
    const T* begin() const { return items; }
    const T* end() const { return items + count; }
    T& operator[](size_t index) { return items[index]; }
    const T& operator[](size_t index) const { return items[index]; }
    T& back() { return items[count - 1]; }

    void push_back(T item) {
        if (count == room) reserve(count == 0 ? 1 : 2 * count);
        new (items + count) T(std::move(item));
        ++count;
    }
    void insert(T* at, T item) {
        const auto place = at - items;
        push_back(std::move(item));
        std::rotate(items + place, end() - 1, end());
    }
    void erase(T* from, T* to) { Shorten(static_cast<size_t>(std::move(to, end(), from) - items)); }
    void erase(T* at) { erase(at, at + 1); }
    void pop_back() { Shorten(count - 1); }
    void clear() { Shorten(0); }
    void resize(size_t wanted) {
        if (wanted < count) return Shorten(wanted);
        reserve(wanted);
        while (count < wanted) push_back(T());
    }
    void reserve(size_t wanted) {
        static_assert(alignof(T) <= __STDCPP_DEFAULT_NEW_ALIGNMENT__);
        if (wanted <= room) return;
        T* const old = items;
        items = static_cast<T*>(::operator new(wanted * sizeof(T)));
        room = wanted;
        for (size_t i = 0; i < count; ++i) {
            new (items + i) T(std::move(old[i]));
            old[i].~T();
        }
        ::operator delete(old);
    }

private:
    void Swap(Row& other) {
        std::swap(items, other.items);
        std::swap(count, other.count);
        std::swap(room, other.room);
    }
    // The items are taken out of the count first, as their destructors may look at the others, but must not add any.
    void Shorten(size_t wanted) {
        const size_t before = count;
        count = wanted;
        for (size_t i = wanted; i < before; ++i) items[i].~T();
    }

    T* items = nullptr;
    size_t count = 0, room = 0;
};
} // namespace Detail

// An array of fixed length, whose items are stored in the object itself.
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

// An array that grows. To add or remove items during a loop over it, loop by index.
template <typename T>
class List {
public:
    using value_type = T;
    using Item = std::conditional_t<std::is_same_v<T, bool>, uint8_t, T>; // flags are stored as bytes

    List() = default;
    List(std::initializer_list<T> items) : items(items.begin(), items.end()) {}
    template <typename Iterator>
    List(Iterator first, Iterator last) : items(first, last) {}
    // A list of `count` equal items, used like an array of fixed length.
    static List Sized(size_t count, const T& value = T()) {
        List list;
        list.items.reserve(count);
        for (size_t i = 0; i < count; ++i) list.items.push_back(value);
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
    // Removes the first item that is equal. False when there is none.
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
    // The first item for which the test is true, or null.
    template <typename Test>
    Item* Find(Test test) {
        auto found = std::find_if(items.begin(), items.end(), test);
        return found == items.end() ? nullptr : &*found;
    }
    // Keeps the order of equal items, and stays safe when `less` contradicts itself.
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
    bool operator==(const List& other) const { return std::equal(begin(), end(), other.begin(), other.end()); }

private:
    using Stored = Detail::Row<Item>;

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
            const bool isRight = left == middle || (right < to && less(items[right], items[left]));
            size_t& next = isRight ? right : left;
            merged.push_back(std::move(items[next]));
            ++next;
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

// Finds the places of a dictionary's entries by the hashes of their keys. It is a class of its own so that it is
// compiled only once, not for every type of key and value.
class HashPlaces {
public:
    HashPlaces() = default;
    HashPlaces(const HashPlaces&) = default;
    HashPlaces(HashPlaces&& other) noexcept { *this = std::move(other); } // leaves `other` empty
    HashPlaces& operator=(const HashPlaces&) = default;
    HashPlaces& operator=(HashPlaces&& other) noexcept;

    int Count() const { return count; }                            // places in use
    int Length() const { return static_cast<int>(places.size()); } // all places, including the removed ones
    bool IsUsed(int place) const { return places[place].next != Removed; }
    // Next walks through all places whose keys have the given hash, beginning with First. Both are negative after the
    // last.
    int First(size_t hash) const;
    int Next(int place) const;

    void Append(size_t hash); // adds a place after all others
    void Remove(int place);
    void Compact(); // closes the gaps that removed places have left
    void Clear();

private:
    enum { None = -1, Removed = -2 };
    struct Place {
        size_t hash;
        int next; // next place in the chain of the same head, or None, or Removed
    };
    size_t HeadOf(size_t hash) const { return (hash * 0x9E3779B97F4A7C15) >> shift; }
    void MakeHeads();
    int Matching(int place, size_t hash) const;

    std::vector<Place> places;
    std::vector<int> heads; // the first place of each chain; the upper bits of a hash choose the chain
    int shift = 0;          // leaves those bits
    int count = 0;
};

// Keys with values, in the order of insertion. Replacing a value keeps its place. References to values stay valid until
// a key is added or removed, in whatever way. To remove entries during a loop, loop over Keys().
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

    int Count() const { return places.Count(); }
    bool Empty() const { return places.Count() == 0; }
    bool Contains(const K& key) const { return PlaceOf(key) >= 0; }

    // Returns the value of a key. Throws when the key is missing.
    V& operator[](const K& key) { return entries[Checked(key)].Value; }
    const V& operator[](const K& key) const { return entries[Checked(key)].Value; }
    // The value, or null when the key is missing.
    V* Find(const K& key) {
        int place = PlaceOf(key);
        return place < 0 ? nullptr : &entries[place].Value;
    }
    const V* Find(const K& key) const { return const_cast<Dictionary*>(this)->Find(key); }
    V Get(const K& key, V otherwise = V()) const {
        int place = PlaceOf(key);
        return place < 0 ? std::move(otherwise) : entries[place].Value;
    }

    // Adds a new key. Throws when the key is present.
    V& Add(const K& key, V value) {
        if (Contains(key)) ThrowPresentKey(Detail::KeyText(key));
        return Append(key, std::move(value));
    }
    // Adds the key or replaces its value.
    V& Set(const K& key, V value) {
        if (V* found = Find(key)) return *found = std::move(value);
        return Append(key, std::move(value));
    }
    // Returns the value of a key, and adds it with its initial value when the key is missing.
    V& Ensure(const K& key) {
        if (V* found = Find(key)) return *found;
        return Append(key, V());
    }
    bool Remove(const K& key) {
        int place = PlaceOf(key);
        if (place < 0) return false;
        places.Remove(place);
        // The entry is destroyed last, since its destructor may look at the dictionary, which is complete by then.
        [[maybe_unused]] Entry removed = std::exchange(entries[place], Entry());
        if (Empty())
            Clear();
        else if (places.Length() > 32 && places.Length() > 2 * places.Count())
            Compact();
        return true;
    }
    void Clear() {
        places.Clear();
        entries.clear();
    }

    List<K> Keys() const {
        List<K> keys;
        keys.Reserve(Count());
        for (const Entry& entry : *this) keys.Add(entry.Key);
        return keys;
    }
    List<V> Values() const {
        List<V> values;
        values.Reserve(Count());
        for (const Entry& entry : *this) values.Add(entry.Value);
        return values;
    }
    Entry& First() {
        if (Empty()) ThrowIndexError(0, 0);
        return *begin();
    }

    // For loops over the entries: for (auto& [key, value] : dictionary).
    struct End {};
    template <typename Owner, typename Out>
    class Walk {
    public:
        Walk(Owner* owner) : owner(owner) { Skip(); }
        Out& operator*() const { return owner->entries[at]; }
        Out* operator->() const { return &owner->entries[at]; }
        Walk& operator++() {
            ++at;
            Skip();
            return *this;
        }
        bool operator!=(End) const { return at < owner->places.Length(); }

    private:
        void Skip() {
            while (at < owner->places.Length() && !owner->places.IsUsed(at)) ++at;
        }
        Owner* owner;
        int at = 0;
    };
    auto begin() { return Walk<Dictionary, Entry>(this); }
    auto begin() const { return Walk<const Dictionary, const Entry>(this); }
    End end() const { return {}; }

private:
    int PlaceOf(const K& key) const {
        int place = places.First(KeyHash<K>()(key));
        while (place >= 0 && !(entries[place].Key == key)) place = places.Next(place);
        return place;
    }
    int Checked(const K& key) const {
        int place = PlaceOf(key);
        if (place < 0) ThrowMissingKey(Detail::KeyText(key));
        return place;
    }
    V& Append(const K& key, V value) {
        entries.push_back(Entry{key, std::move(value)});
        places.Append(KeyHash<K>()(key));
        return entries.back().Value;
    }
    void Compact() {
        int kept = 0;
        for (int place = 0; place < places.Length(); ++place) {
            if (!places.IsUsed(place)) continue;
            if (kept != place) entries[kept] = std::move(entries[place]);
            ++kept;
        }
        while (static_cast<int>(entries.size()) > kept) entries.pop_back();
        places.Compact();
    }

    HashPlaces places;
    Detail::Row<Entry> entries;
};
