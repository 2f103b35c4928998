// A picture and a label that show the rest of a cool-down by its end, so that they are right whenever they are seen.
// The one to take, among several that are alike.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class CoolTimeImage : public Component {
public:
    Ref<Image> _CoolImage;
    Ref<Text> _Text_Cool;

    // Its end in real time since the client's start, and its whole length in seconds.
    void SetCoolTime(float CoolTime, float DefineTime);
    void CoroutineStop();

    CoolTimeImage() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override { SetCoolTime(_CoolTime, _DefineTime); }
    void Disabled() override { CoroutineStop(); }

private:
    Routine CoolCoroutine();
    void Show(float part, const std::string& text);

    Ref<SceneObject> picture; // of a small round button: it makes room for the number
    RunningRoutine _CoolCoroutine;
    float _CoolTime = 0, _DefineTime = 0;
};
