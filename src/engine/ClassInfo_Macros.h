// What the COMPONENT macro is made of. Templates are instantiated for each type of field and each kind of operation,
// not for each name, which keeps compiling fast.
#pragma once

namespace Describe {

bool ParseInteger(std::string_view text, int64_t& out);
bool ParseReal(std::string_view text, double& out);
bool ParseVector(std::string_view text, float* out, int count);
void TellUnreadable(std::string_view argument);

template <typename T>
struct Describer {
    static void Copy(void* to, const void* from, const CopyMap&) {
        if constexpr (std::is_copy_assignable_v<T>) *static_cast<T*>(to) = *static_cast<const T*>(from);
    }
    static bool Parse(void* field, std::string_view text) {
        [[maybe_unused]] T& value = *static_cast<T*>(field);
        if constexpr (std::is_same_v<T, bool>) {
            value = text == "true" || text == "1" || text == "on";
            return value || text == "false" || text == "0" || text == "off";
        } else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>) {
            // Enumerations that have a MembersOf function are written by the names of their members.
            if constexpr (requires { MembersOf(value); }) {
                for (const auto& member : MembersOf(value))
                    if (text == member.Name) {
                        value = static_cast<T>(member.Value);
                        return true;
                    }
            }
            int64_t number = 0;
            if (!ParseInteger(text, number)) return false;
            value = static_cast<T>(number);
            return true;
        } else if constexpr (std::is_floating_point_v<T>) {
            double number = 0;
            if (!ParseReal(text, number)) return false;
            value = static_cast<T>(number);
            return true;
        } else if constexpr (std::is_same_v<T, std::string>) {
            value = std::string(text);
            return true;
        } else if constexpr (std::is_same_v<T, Color>) {
            const std::optional<Color> color = Color::Parse(text);
            value = color.value_or(value);
            return color.has_value();
        } else if constexpr (std::is_same_v<T, Vector2>) {
            return ParseVector(text, &value.X, 2);
        } else if constexpr (std::is_same_v<T, Vector3>) {
            return ParseVector(text, &value.X, 3);
        }
        return false;
    }
    static constexpr FieldType Type{.Is = FieldType::Value, .Parse = Parse, .Copy = Copy};
};

template <typename T>
struct Describer<Ref<T>> {
    static bool Assign(void* field, Referable* to) {
        T* object = dynamic_cast<T*>(to);
        *static_cast<Ref<T>*>(field) = object;
        return object != nullptr || to == nullptr;
    }
    static Referable* Read(const void* field) { return static_cast<const Ref<T>*>(field)->Get(); }
    static void Copy(void* to, const void* from, const CopyMap& copies) {
        Referable* original = Read(from);
        Referable* copy = original ? copies.Find(original) : nullptr;
        Assign(to, copy ? copy : original);
    }
    static constexpr bool IsObject = std::is_same_v<T, SceneObject>;
    static constexpr FieldType Type{.Is = IsObject ? FieldType::Object : FieldType::Part,
                                    .PartType = &typeid(T),
                                    .Assign = Assign,
                                    .Read = Read,
                                    .Copy = Copy};
};

template <typename A, typename T, bool Grows>
struct ArrayDescriber {
    static int Count(const void* field) {
        if constexpr (Grows)
            return static_cast<const A*>(field)->Count();
        else
            return static_cast<int>(static_cast<const A*>(field)->size());
    }
    static bool Resize(void* field, int count) {
        if constexpr (Grows) static_cast<A*>(field)->Resize(count);
        return Count(field) == count;
    }
    static void* At(void* field, int index) { return &(*static_cast<A*>(field))[index]; }
    static void Copy(void* to, const void* from, const CopyMap& copies) {
        int count = Count(from);
        Resize(to, count);
        for (int i = 0; i < count; ++i) Describer<T>::Copy(At(to, i), At(const_cast<void*>(from), i), copies);
    }
    static constexpr FieldType Type{.Is = FieldType::Array,
                                    .Element = &Describer<T>::Type,
                                    .Count = Count,
                                    .Resize = Resize,
                                    .At = At,
                                    .Copy = Copy};
};
template <typename T>
struct Describer<List<T>> : ArrayDescriber<List<T>, T, true> {};
template <typename T, size_t N>
struct Describer<std::array<T, N>> : ArrayDescriber<std::array<T, N>, T, false> {};

// Calls an operation with the argument of a binding: without any, or with one that converts to what the operation
// takes.
template <typename C, typename F>
void Run(Component& component, const ActionArgument& argument) {
    C& self = static_cast<C&>(component);
    constexpr bool canGoWithout = std::is_invocable_v<F, C&>;
    constexpr bool takesArgument = std::is_invocable_v<F, C&, const ActionArgument&>;
    // Of several operations with the same name more than one could take an ActionArgument, which converts to anything.
    // An int tells which is meant.
    constexpr bool takesNumber = std::is_invocable_v<F, C&, int>;
    static_assert(canGoWithout || takesArgument || takesNumber, "An action takes one argument at the most");
    if constexpr (canGoWithout) {
        constexpr bool takesNothing = !takesArgument && !takesNumber;
        if (takesNothing || argument.Is == ActionArgument::None) return void(F{}(self));
    }
    if constexpr (takesArgument)
        F{}(self, argument);
    else if constexpr (takesNumber)
        F{}(self, static_cast<int>(argument));
}
template <typename C, typename F>
constexpr ActionInfo Action(const char* name, F) {
    return {name, &Run<C, F>};
}

template <typename C>
Component* Make() {
    return new C();
}
template <typename C>
constexpr Component* (*Maker())() {
    if constexpr (std::is_abstract_v<C> || !std::is_default_constructible_v<C>)
        return nullptr;
    else
        return &Make<C>;
}

} // namespace Describe

template <typename T>
T ActionArgument::Read() const {
    T value{};
    if (!Describe::Describer<T>::Parse(&value, String)) Describe::TellUnreadable(String);
    return value;
}

#define FIELDS(...) (__VA_ARGS__)
#define ACTIONS(...) (__VA_ARGS__)

// DESCRIBE_FIELD and DESCRIBE_ACTION write the first entry of a list and then call themselves for the rest. A macro
// can't expand within itself, so each further call waits for another scan of the text: DESCRIBE_EXPAND makes hundreds
// of scans.
#define DESCRIBE_PARENS ()
#define DESCRIBE_EXPAND(...) DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(__VA_ARGS__))))
#define DESCRIBE_EXPAND3(...) DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(__VA_ARGS__))))
#define DESCRIBE_EXPAND2(...) DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(__VA_ARGS__))))
#define DESCRIBE_EXPAND1(...) DESCRIBE_EXPAND0(DESCRIBE_EXPAND0(DESCRIBE_EXPAND0(DESCRIBE_EXPAND0(__VA_ARGS__))))
#define DESCRIBE_EXPAND0(...) __VA_ARGS__

#define DESCRIBE_FIELDS(...) __VA_OPT__(DESCRIBE_EXPAND(DESCRIBE_FIELD(__VA_ARGS__)))
#define DESCRIBE_FIELD(Field, ...)                                                                                     \
    FieldInfo{#Field, offsetof(Described, Field), &Describe::Describer<decltype(Described::Field)>::Type},             \
        __VA_OPT__(DESCRIBE_FIELD_AGAIN DESCRIBE_PARENS(__VA_ARGS__))
#define DESCRIBE_FIELD_AGAIN() DESCRIBE_FIELD

#define DESCRIBE_ACTIONS(...) __VA_OPT__(DESCRIBE_EXPAND(DESCRIBE_ACTION(__VA_ARGS__)))
#define DESCRIBE_ACTION(Name, ...)                                                                                     \
    Describe::Action<Described>(#Name,                                                                                 \
                                [](auto& self, const auto&... argument) -> decltype(self.Name(argument...)) {          \
                                    return self.Name(argument...);                                                     \
                                }),                                                                                    \
        __VA_OPT__(DESCRIBE_ACTION_AGAIN DESCRIBE_PARENS(__VA_ARGS__))
#define DESCRIBE_ACTION_AGAIN() DESCRIBE_ACTION

// Each table begins with an empty entry that is skipped, since an array can't be empty when a class describes nothing.
#define COMPONENT(Class, BaseClass, Fields, Actions)                                                                   \
    namespace DescribeOf##Class {                                                                                      \
        using Described = Class;                                                                                       \
        static constexpr FieldInfo fields[] = {FieldInfo{}, DESCRIBE_FIELDS Fields};                                   \
        static constexpr ActionInfo actions[] = {ActionInfo{}, DESCRIBE_ACTIONS Actions};                              \
        static const ClassInfo info(#Class, typeid(Class), typeid(BaseClass), std::span(fields).subspan(1),            \
                                    std::span(actions).subspan(1), Describe::Maker<Class>());                          \
    }
