// References to engine objects. A Ref<T> becomes null as soon as its object is destroyed. Using a null one throws an
// exception. Only the main thread may make, copy or drop them.
#pragma once

#include "engine/Standard.h"

// What the references to an object share with it. It is kept until the last of them is gone.
struct RefAnchor {
    uint32_t Holders = 1; // the references, and the object itself
    bool Destroyed = false;
};

void ReleaseAnchor(RefAnchor* anchor);

// Thrown by using a null reference: nothing was put into it, or its object is destroyed.
class MissingReference : public std::logic_error {
public:
    using std::logic_error::logic_error;
};
[[noreturn]] void ThrowMissingReference(const char* type, const RefAnchor* anchor);

// Base class of everything that references can point to: scene objects and components.
class Referable {
public:
    Referable();
    Referable(const Referable&) = delete;
    Referable& operator=(const Referable&) = delete;
    virtual ~Referable();

    // Makes every reference to this object null.
    void MarkDestroyed();
    bool IsDestroyed() const { return anchor->Destroyed; }
    RefAnchor* Anchor() const { return anchor; }

private:
    RefAnchor* anchor;
};

// T may be an incomplete type where a reference is only declared, copied or compared.
template <typename T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) {
        if (object) Hold(object, static_cast<const Referable*>(object)->Anchor());
    }
    Ref(const Ref& other) { Hold(other.object, other.anchor); }
    Ref(Ref&& other) noexcept : object(other.object), anchor(other.anchor) {
        other.object = nullptr;
        other.anchor = nullptr;
    }
    template <typename U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) {
        if (other) Hold(other.Get(), other.Anchor());
    }
    ~Ref() {
        if (anchor) ReleaseAnchor(anchor);
    }
    Ref& operator=(Ref other) noexcept {
        std::swap(object, other.object);
        std::swap(anchor, other.anchor);
        return *this;
    }

    explicit operator bool() const { return anchor && !anchor->Destroyed; }
    // Access to the object. A null reference throws.
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!*this) ThrowMissingReference(typeid(*this).name(), anchor);
        return *object;
    }
    // The object, or null without throwing.
    T* Get() const { return *this ? object : nullptr; }
    RefAnchor* Anchor() const { return anchor; }
    // The same object as a reference to another of its classes. Null when the object isn't of that class.
    template <typename U>
    Ref<U> As() const {
        return Ref<U>(dynamic_cast<U*>(Get()));
    }

    // Two references are equal when they point to the same living object, or when both are null.
    template <typename U>
    bool operator==(const Ref<U>& other) const {
        return (*this ? anchor : nullptr) == (other ? other.Anchor() : nullptr);
    }
    bool operator==(std::nullptr_t) const { return !*this; }

private:
    void Hold(T* held, RefAnchor* heldAnchor) {
        object = held;
        anchor = heldAnchor;
        if (anchor) ++anchor->Holders;
    }

    T* object = nullptr;
    RefAnchor* anchor = nullptr;
};

// The same after the object is destroyed, so that a reference that is a key can still be removed.
template <typename T>
struct std::hash<Ref<T>> {
    size_t operator()(const Ref<T>& reference) const { return std::hash<void*>()(reference.Anchor()); }
};
