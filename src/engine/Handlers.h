// An event: a list of handlers that are called in order. Handlers can be added, removed or switched off even while the
// event is raised. If one throws an exception, it is logged and the next one is called. Handlers whose owner was
// destroyed are skipped. Copies of an event are cheap.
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
    // Adds a member function of an object. Remove finds it by the object and the function.
    template <typename Owner, typename Base>
    int Add(Owner* owner, void (Base::*operation)(Args...)) {
        return Append({.Run = [owner, operation](Args... args) { (owner->*operation)(args...); },
                       .Owner = Ref<Referable>(owner),
                       .Operation = BytesOf(operation)});
    }
    // Adds a handler that a layout has bound. RemoveAdded keeps it.
    int Bind(Function function, Referable* owner) {
        return Append({.Run = std::move(function), .Owner = Ref<Referable>(owner), .Bound = true});
    }
    // Adds a bound handler that gets its owner as an argument. In a copy of the tree of objects, that is the owner's
    // copy.
    int BindTo(Referable* owner, std::function<void(Referable&, Args...)> function) {
        return Append({.RunOn = std::move(function), .Owner = Ref<Referable>(owner), .Bound = true});
    }
    // Does nothing when there is no such handler.
    void Remove(int token) {
        RemoveIf([&](const Entry& entry) { return entry.Token == token; });
    }
    template <typename Owner, typename Base>
    void Remove(Owner* owner, void (Base::*operation)(Args...)) {
        const Ref<Referable> wanted(owner);
        const OperationBytes bytes = BytesOf(operation);
        for (int i = 0; i < Count(); ++i) {
            const Entry& entry = (*entries)[i];
            const bool isSame = entry.Owner && *entry.Owner == wanted && entry.Operation == bytes;
            if (isSame) return Changeable().RemoveAt(i);
        }
    }
    // Removes the handlers that code has added, and keeps those of the layout.
    void RemoveAdded() {
        RemoveIf([](const Entry& entry) { return !entry.Bound; });
    }
    void Clear() { entries.reset(); }
    int Count() const { return entries ? entries->Count() : 0; }
    // Switches one handler on or off. It keeps its place in the list.
    void SetEnabled(int index, bool on) {
        if (index >= 0 && index < Count()) Changeable()[index].On = on;
    }
    bool IsEnabled(int index) const { return index >= 0 && index < Count() && (*entries)[index].On; }

    void Fire(Args... args) const {
        if (!entries) return;
        auto now = entries; // a copy of the list, since handlers may change the event
        for (const Entry& entry : *now) {
            const bool isOwnerGone = entry.Owner && !*entry.Owner;
            if (!entry.On || isOwnerGone) continue;
            Guarded("event", [&] {
                if (entry.RunOn)
                    entry.RunOn(**entry.Owner, args...);
                else
                    entry.Run(args...);
            });
        }
    }

    // Takes over the handlers that the layout has bound, when a tree of objects is copied.
    template <typename Copies>
    void CopyBound(const Handlers& original, const Copies& copies) {
        Clear();
        if (!original.entries) return;
        for (Entry entry : *original.entries) {
            if (!entry.Bound) continue;
            Referable* const copy = entry.Owner ? copies.Find(entry.Owner->Get()) : nullptr;
            if (copy) entry.Owner = Ref<Referable>(copy);
            Append(std::move(entry));
        }
    }

private:
    using OperationBytes = std::array<char, 2 * sizeof(void*)>; // a pointer to a member function of any class
    struct Entry {
        int Token = 0;
        Function Run = nullptr;
        std::function<void(Referable&, Args...)> RunOn = nullptr; // takes the place of Run, and gets the owner
        std::optional<Ref<Referable>> Owner = {};                 // if it has one, it isn't called after that is gone
        OperationBytes Operation{}; // the owner's member function, by which Remove finds the handler
        bool On = true;
        bool Bound = false; // bound by a layout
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
    template <typename Operation>
    static OperationBytes BytesOf(Operation operation) {
        OperationBytes bytes{};
        static_assert(sizeof(operation) <= sizeof(bytes));
        std::memcpy(bytes.data(), &operation, sizeof(operation));
        return bytes;
    }
    // The list of handlers, for a change. If a copy of the event or a running Fire still uses the list, this makes a
    // new one.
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
