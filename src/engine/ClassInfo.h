// Each component class describes itself once, in its source file: which fields a template fills, and which operations
// buttons, delayed calls and tests reach by name.
//
//     COMPONENT(UICon_Mail, UICon,
//         FIELDS(Text_MainTab, Scroll_Mail, Input_Title, Button_Send),
//         ACTIONS(ClickTab, ClickSend, ClickReply, Close))
//
// FIELDS() and ACTIONS() may be empty. When several operations have the same name, a binding can only call the one
// without arguments and the one that takes a whole number. Component must be the first base of a component class.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

#include <cstddef>
#include <span>
#include <typeindex>

class Component;
class SceneObject;

// Maps each original of a copied tree to its copy, so that references inside the copied tree can point to the copies.
class CopyMap {
public:
    void Add(const Referable* original, Referable* copy);
    Referable* Find(const Referable* original) const; // null when the original wasn't copied

private:
    std::unordered_map<const Referable*, Referable*> copies;
};

// What a template builder needs to know about the type of a field.
struct FieldType {
    enum Kind { Object, Part, Value, Array };
    Kind Is = Value;
    // Part: the component class that the reference names.
    const std::type_info* PartType = nullptr;
    // Object and Part: points the reference at `to`; false when that is of another class.
    bool (*Assign)(void* field, Referable* to) = nullptr;
    Referable* (*Read)(const void* field) = nullptr;
    // Value: reads the field from text; false when the text doesn't fit.
    bool (*Parse)(void* field, std::string_view text) = nullptr;
    // Array: the type of its elements, its length and the address of an element. Resize fails for an array of fixed
    // length.
    const FieldType* Element = nullptr;
    int (*Count)(const void* field) = nullptr;
    bool (*Resize)(void* field, int count) = nullptr;
    void* (*At)(void* field, int index) = nullptr;
    void (*Copy)(void* to, const void* from, const CopyMap& copies) = nullptr;
};

struct FieldInfo {
    const char* Name = nullptr;
    size_t Offset = 0; // in bytes from the start of the Component
    const FieldType* Type = nullptr;
    void* In(Component& component) const { return reinterpret_cast<char*>(&component) + Offset; }
    const void* In(const Component& component) const { return reinterpret_cast<const char*>(&component) + Offset; }
};

// The one argument that a binding can pass to an operation. It converts to the type that the operation takes. Texts are
// read as in layouts: "12.5", "MiddleCenter", "#FF0000", "10,20".
struct ActionArgument {
    enum Kind { None, Number, Text, Reference };
    Kind Is = None;
    double Amount = 0;
    std::string String;
    Ref<Referable> Target;
    ActionArgument() = default;
    ActionArgument(int amount) : Is(Number), Amount(amount) {}
    ActionArgument(double amount) : Is(Number), Amount(amount) {}
    ActionArgument(std::string text) : Is(Text), String(std::move(text)) {}
    ActionArgument(Ref<Referable> target) : Is(Reference), Target(std::move(target)) {}

    template <typename T>
    requires(std::is_arithmetic_v<T> || std::is_enum_v<T>) operator T() const {
        if (Is == Text) return Read<T>();
        if constexpr (std::is_same_v<T, bool>)
            return Amount != 0;
        else if constexpr (std::is_floating_point_v<T>)
            return static_cast<T>(Amount);
        else
            return static_cast<T>(static_cast<int64_t>(Amount));
    }
    operator Color() const { return Read<Color>(); }
    operator Vector2() const { return Read<Vector2>(); }
    operator Vector3() const { return Read<Vector3>(); }
    operator std::string() const { return String; }
    operator std::string_view() const { return String; }
    template <typename T>
    operator Ref<T>() const {
        return Target.As<T>();
    }

private:
    // When the text can't be read, warns and returns the type's initial value.
    template <typename T>
    T Read() const;
};

struct ActionInfo {
    const char* Name = nullptr;
    void (*Run)(Component& component, const ActionArgument& argument) = nullptr;
};

class ClassInfo {
public:
    const char* Name;
    const std::type_info* Type;
    const std::type_info* BaseType;
    std::span<const FieldInfo> Fields;
    std::span<const ActionInfo> Actions;
    Component* (*Make)(); // null for classes that are only bases

    const ClassInfo* Base() const;
    // Searches this class, then its bases.
    const FieldInfo* FindField(std::string_view name) const;
    const ActionInfo* FindAction(std::string_view name) const;
    bool IsA(const std::type_info& type) const;

    static const ClassInfo* Find(std::string_view name);
    static const ClassInfo* Find(const std::type_info& type);
    // The description of the component's class, or of its nearest base that has one.
    static const ClassInfo& Of(const Component& component);
    static List<const ClassInfo*> All();

    ClassInfo(const char* name, const std::type_info& type, const std::type_info& base,
              std::span<const FieldInfo> fields, std::span<const ActionInfo> actions, Component* (*make)());
};

#include "engine/ClassInfo_Macros.h"
