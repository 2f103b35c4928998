// A picture that empties over a cool-down, with the seconds on a label. Without a picture the label counts down the
// time of a fight between players. For anything new, use CoolTimeImage.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class CoolTimeCon : public Component {
public:
    Ref<Image> Image_Cool; // if the layout names none, the one on the same object
    Ref<Text> _Text_Cool;

    void SetCool(float fCool);             // starts the picture's countdown, in seconds
    void SetPkCool(uint32_t ui32TimeTick); // starts the label's countdown, in milliseconds

    CoolTimeCon() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine CoolTime(float fCool);
    Routine UpdateCoolTimeText();
    void SetLabel(const std::string& text);

    RunningRoutine coolRoutine, PkcoolTimeCoroutine;
    float fRemainCool = 0, PKrefreshTime = 0; // PKrefreshTime: when the label's countdown ends, in game time
};
