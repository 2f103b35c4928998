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
    // Adds a handler for a layout. RemoveAdded keeps it, and so does a copy of the tree of objects: there, the function
    // gets the owner's copy.
    void Bind(Referable* owner, std::function<void(Referable&, Args...)> function) {
        Append({.RunOnOwner = std::move(function), .Owner = Ref<Referable>(owner)});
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
        RemoveIf([](const Entry& entry) { return !entry.IsBound(); });
    }
    void Clear() { entries.reset(); }
    int Count() const { return entries ? entries->Count() : 0; }
    // Switches the handler at that place of the order on or off; the first one has place 0. Throws if there is none to
    // switch on, such as one that a layout has forgotten.
    void SetEnabled(int place, bool on) {
        if (on || place < Count()) Changeable()[place].On = on;
    }

    void Fire(Args... args) const {
        if (!entries) return;
        auto now = entries; // a copy of the list, since handlers may change the event
        for (const Entry& entry : *now) {
            const bool isOwnerGone = entry.Owner && !*entry.Owner;
            if (!entry.On || isOwnerGone) continue;
            Guarded("event", [&] {
                if (entry.IsBound())
                    entry.RunOnOwner(**entry.Owner, args...);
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
            if (!entry.IsBound()) continue;
            if (Referable* const copy = copies.Find(entry.Owner->Get())) entry.Owner = Ref<Referable>(copy);
            Append(std::move(entry));
        }
    }

private:
    using OperationBytes = std::array<char, 2 * sizeof(void*)>; // a pointer to a member function of any class
    struct Entry {
        int Token = 0;
        Function Run = nullptr;
        // Takes the place of Run if a layout has bound the handler.
        std::function<void(Referable&, Args...)> RunOnOwner = nullptr;
        std::optional<Ref<Referable>> Owner = {}; // if it has one, it isn't called after that is gone
        OperationBytes Operation{};               // the owner's member function, by which Remove finds the handler
        bool On = true;
        bool IsBound() const { return RunOnOwner != nullptr; }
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
