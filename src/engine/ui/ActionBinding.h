// Binds the events of widgets to described operations, as layouts do. When a tree of objects is copied, the copied
// event calls the copied component.
#pragma once

#include "engine/ClassInfo.h"
#include "engine/Component.h"
#include "engine/Handlers.h"

inline ActionArgument ToActionArgument(bool value) {
    return ActionArgument(value ? 1 : 0);
}
inline ActionArgument ToActionArgument(int value) {
    return ActionArgument(value);
}
inline ActionArgument ToActionArgument(float value) {
    return ActionArgument(static_cast<double>(value));
}
inline ActionArgument ToActionArgument(const std::string& value) {
    return ActionArgument(value);
}
template <typename T>
ActionArgument ToActionArgument(const T&) {
    return {};
}

// If no argument is given, the operation gets the value of the event, such as a toggle's state or a field's text.
template <typename... Args>
void BindAction(Handlers<Args...>& event, const Ref<Component>& target, std::string action,
                std::optional<ActionArgument> argument = std::nullopt) {
    event.Bind(target.Get(),
               [action = std::move(action), argument = std::move(argument)](Referable& owner, Args... args) {
                   auto& component = static_cast<Component&>(owner);
                   ActionArgument passed;
                   if (argument)
                       passed = *argument;
                   else if constexpr (sizeof...(Args) == 1)
                       passed = ToActionArgument(args...);
                   component.RunAction(action, passed);
               });
}
