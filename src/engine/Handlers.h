// An event: an ordered list of handlers. Handlers can be added, removed, switched off or swapped as a whole, also while
// the event is raised; each runs guarded. Handlers of a destroyed owner are skipped.
#pragma once

#include "engine/Guard.h"
#include "engine/Ref.h"

template <typename... Args>
class Handlers {
public:
    using Function = std::function<void(Args...)>;

    // Adds a handler and returns its token for Remove.
    int Add(Function function) {
        entries.push_back({++lastToken, std::move(function), nullptr, false, {}, true, false});
        return lastToken;
    }
    // Adds an operation of an object, which Remove finds again by both.
    template <typename Owner, typename Base>
    int Add(Owner* owner, void (Base::*operation)(Args...)) {
        int token = Add([owner, operation](Args... args) { (owner->*operation)(args...); });
        Own(entries.back(), owner, operation);
        return token;
    }
    // Adds a handler that belongs to the layout: RemoveAdded leaves it.
    int Bind(Function function, Referable* owner = nullptr) {
        int token = Add(std::move(function));
        entries.back().Bound = true;
        if (owner) entries.back().Owner = owner, entries.back().Owned = true;
        return token;
    }
    // Removing what isn't there does nothing.
    void Remove(int token) {
        std::erase_if(entries, [&](const Entry& entry) { return entry.Token == token; });
    }
    template <typename Owner, typename Base>
    void Remove(Owner* owner, void (Base::*operation)(Args...)) {
        Entry wanted{};
        Own(wanted, owner, operation);
        auto same = [&](const Entry& entry) {
            return entry.Owned && entry.Owner == wanted.Owner && entry.Operation == wanted.Operation;
        };
        auto found = std::find_if(entries.begin(), entries.end(), same);
        if (found != entries.end()) entries.erase(found);
    }
    // Removes the handlers that code added.
    void RemoveAdded() {
        std::erase_if(entries, [](const Entry& entry) { return !entry.Bound; });
    }
    void Clear() { entries.clear(); }
    int Count() const { return static_cast<int>(entries.size()); }
    // Switches one handler off or on; it keeps its place.
    void SetEnabled(int index, bool on) {
        if (index >= 0 && index < Count()) entries[index].On = on;
    }
    bool IsEnabled(int index) const { return index >= 0 && index < Count() && entries[index].On; }

    void Fire(Args... args) const {
        if (entries.empty()) return;
        std::vector<Entry> now = entries;
        for (const Entry& entry : now) {
            if (!entry.On || (entry.Owned && !entry.Owner)) continue;
            Guarded("event", [&] { entry.Run(args...); });
        }
    }

private:
    struct Entry {
        int Token;
        Function Run;
        Ref<Referable> Owner;
        bool Owned;
        std::array<char, 2 * sizeof(void*)> Operation;
        bool On;
        bool Bound;
    };
    template <typename Owner, typename Operation>
    static void Own(Entry& entry, Owner* owner, Operation operation) {
        static_assert(sizeof(operation) <= sizeof(entry.Operation));
        entry.Owner = static_cast<Referable*>(owner);
        entry.Owned = true;
        std::memcpy(entry.Operation.data(), &operation, sizeof(operation));
    }

    std::vector<Entry> entries;
    int lastToken = 0;
};
