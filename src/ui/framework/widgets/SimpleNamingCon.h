// The name that pops up beside an icon that was tapped, on the background of its grade. Any release of the pointer and
// any closing of windows hides it again.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Text;

class SimpleNamingCon : public Component {
public:
    Ref<SceneObject> SimpleExplain; // with the background on it
    Ref<Text> Text_SimpleExplain;

    // In the next frame, when `picture` is shown by then: the name in rich text, and the sprite of its grade.
    void ShowName(const Ref<SceneObject>& icon, const Ref<SceneObject>& picture, const std::string& name,
                  const std::string& background, Vector2 place = {50, 0});
    void SimpleExplainOff();

    SimpleNamingCon() : Component(Steps::None) {}

private:
    Routine Show(Ref<SceneObject> icon, Ref<SceneObject> picture, std::string name, std::string background,
                 Vector2 place);
};
