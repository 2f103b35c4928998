// The effects that show how precious an option is. A row keeps the effects that it has shown, so that each is made only
// once.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;

class RankEffects {
public:
    // Shows the effect with that name and hides all others; an empty name hides all of them. The effect is drawn above
    // the first `above` parts of the row, such as its background, and below the others.
    void Show(SceneObject& row, const std::string& effName, int above = 1);

private:
    Dictionary<std::string, Ref<SceneObject>> effDic; // the effects made so far, by name
};
