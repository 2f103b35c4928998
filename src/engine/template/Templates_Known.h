// What is known about templates, for the source files that build them.
#pragma once

#include "engine/ClassInfo.h"
#include "engine/template/TemplateBuilder.h"

// False if the class only has the layout of its base class.
bool HasLayoutOfItsOwn(const std::string& name);
// The function that SetMaker has set for the class or for its nearest base. Null if there is none.
const Templates::Maker* MakerOf(const ClassInfo& type);

// The class of the widget for which a name stands in layouts, such as "text". Null for any other name.
const std::type_info* WidgetNamed(std::string_view name);

// The index of an object that isn't an element of an array.
constexpr int Alone = -1;
// Which value of "a|b|c" belongs to an element. An object that isn't in an array gets the first one.
constexpr int ChoiceOf(int index) {
    return index == Alone ? 0 : index;
}

// Whether the entry has a picture. That can also be an invisible one that only takes touches.
inline bool HasSurface(const LayoutEntry& entry) {
    return entry.Has("sprite") || entry.Has("color") || entry.Has("alpha");
}

// Adds a component whose fields the builder fills before its hooks run: see SceneObject.
template <typename T>
T& AddUnfilled(const Ref<SceneObject>& object) {
    return static_cast<T&>(object->AddUnfilled(*ClassInfo::Find(typeid(T))));
}
