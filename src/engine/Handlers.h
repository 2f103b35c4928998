// An event: an ordered list of handlers. Handlers can be added, removed, switched off or swapped as a whole, also while
// the event is raised; each runs guarded. Handlers of a destroyed owner are skipped. Copies of an event are cheap.
#pragma once

#include "engine/Containers.h"
#include "engine/Guard.h"
#include "engine/Ref.h"

template <typename... Args>
class Handlers {
public:
    using Function = std::function<void(Args...)>;

    // Adds a handler and returns its token for Remove.
    int Add(Function function) { return Append({.Run = std::move(function)}); }
    // Adds an operation of an object, which Remove finds again by both.
    template <typename Owner, typename Base>
    int Add(Owner* owner, void (Base::*operation)(Args...)) {
        Entry entry{.Run = [owner, operation](Args... args) { (owner->*operation)(args...); }};
        Own(entry, owner, operation);
        return Append(std::move(entry));
    }
    // Adds a handler that belongs to the layout: RemoveAdded leaves it.
    int Bind(Function function, Referable* owner = nullptr) {
        return Append({.Run = std::move(function), .Owner = owner, .Owned = owner != nullptr, .Bound = true});
    }
    // The same with an owner that is passed in: in a copy of the tree it is the owner's copy.
    int BindTo(Referable* owner, std::function<void(Referable&, Args...)> function) {
        return Append({.RunOn = std::move(function), .Owner = owner, .Owned = true, .Bound = true});
    }
    // Removing what isn't there does nothing.
    void Remove(int token) {
        RemoveIf([&](const Entry& entry) { return entry.Token == token; });
    }
    template <typename Owner, typename Base>
    void Remove(Owner* owner, void (Base::*operation)(Args...)) {
        Entry wanted;
        Own(wanted, owner, operation);
        auto same = [&](const Entry& entry) {
            return entry.Owned && entry.Owner == wanted.Owner && entry.Operation == wanted.Operation;
        };
        for (int i = 0; i < Count(); ++i) {
            if (same((*entries)[i])) return Changeable().RemoveAt(i);
        }
    }
    // Removes the handlers that code added.
    void RemoveAdded() {
        RemoveIf([](const Entry& entry) { return !entry.Bound; });
    }
    void Clear() { entries.reset(); }
    int Count() const { return entries ? entries->Count() : 0; }
    // Switches one handler off or on; it keeps its place.
    void SetEnabled(int index, bool on) {
        if (index >= 0 && index < Count()) Changeable()[index].On = on;
    }
    bool IsEnabled(int index) const { return index >= 0 && index < Count() && (*entries)[index].On; }

    void Fire(Args... args) const {
        if (!entries) return;
        auto now = entries; // handlers may change the event
        for (const Entry& entry : *now) {
            if (!entry.On || (entry.Owned && !entry.Owner)) continue;
            Guarded("event", [&] {
                if (entry.RunOn)
                    entry.RunOn(*entry.Owner, args...);
                else
                    entry.Run(args...);
            });
        }
    }

    // Takes over what the layout bound, for a copy of the tree.
    template <typename Copies>
    void CopyBound(const Handlers& original, const Copies& copies) {
        Clear();
        if (!original.entries) return;
        for (Entry entry : *original.entries) {
            if (!entry.Bound) continue;
            if (Referable* copy = copies.Find(entry.Owner.Get())) entry.Owner = copy;
            Append(std::move(entry));
        }
    }

private:
    struct Entry {
        int Token = 0;
        Function Run;
        std::function<void(Referable&, Args...)> RunOn;
        Ref<Referable> Owner;
        bool Owned = false;                              // also once the owner is gone
        std::array<char, 2 * sizeof(void*)> Operation{}; // of the owner, for Remove
        bool On = true;
        bool Bound = false; // by the layout
    };
    int Append(Entry entry) {
        entry.Token = ++lastToken;
        Changeable().Add(std::move(entry));
        return lastToken;
    }
    template <typename Test>
    void RemoveIf(Test test) {
        if (entries && std::any_of(entries->begin(), entries->end(), test)) Changeable().RemoveAll(test);
    }
    template <typename Owner, typename Operation>
    static void Own(Entry& entry, Owner* owner, Operation operation) {
        static_assert(sizeof(operation) <= sizeof(entry.Operation));
        entry.Owner = static_cast<Referable*>(owner);
        entry.Owned = true;
        std::memcpy(entry.Operation.data(), &operation, sizeof(operation));
    }
    // The entries for a change, apart from those that a copy or a walk still reads.
    List<Entry>& Changeable() {
        if (!entries)
            entries = std::make_shared<List<Entry>>();
        else if (entries.use_count() > 1)
            entries = std::make_shared<List<Entry>>(*entries);
        return *entries;
    }

    std::shared_ptr<List<Entry>> entries;
    int lastToken = 0;
};
