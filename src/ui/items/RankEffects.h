// The effects that tell how precious an option is. A row of a list keeps those that it has had, so that each is made
// once.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;

class RankEffects {
public:
    // Above so many parts of the row, its ground, and below the rest. Only the effect of that name stays; an empty one
    // leaves none.
    void Show(SceneObject& row, const std::string& effName, int above = 1);

private:
    Dictionary<std::string, Ref<SceneObject>> effDic; // by name
};
