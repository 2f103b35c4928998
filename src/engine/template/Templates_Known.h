// What has been told about templates, for the files that build them.
#pragma once

#include "engine/ClassInfo.h"
#include "engine/template/Templates.h"

// Not one that it has from its base.
bool HasLayoutOfItsOwn(const std::string& name);
// That of the class or of its nearest base that has one; null without.
const Templates::Maker* MakerOf(const ClassInfo& type);

// The index of what isn't one of an array.
constexpr int Alone = -1;
// Which value of "a|b|c" is for it: the first one when it is alone.
constexpr int ChoiceOf(int index) {
    return index == Alone ? 0 : index;
}

// A cover that can't be seen has one, too, and takes the touches.
inline bool HasSurface(const LayoutEntry& entry) {
    return entry.Has("sprite") || entry.Has("color") || entry.Has("alpha");
}

// A component whose fields the builder fills, see SceneObject.
template <typename T>
T& AddUnfilled(const Ref<SceneObject>& object) {
    return static_cast<T&>(object->AddUnfilled(*ClassInfo::Find(typeid(T))));
}
