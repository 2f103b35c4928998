// A picture that empties over a cool-down, with its seconds on a label. Where there is only the label, it counts down
// the time of a fight between players.
// Something new takes a CoolTimeImage.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class CoolTimeCon : public Component {
public:
    Ref<Image> Image_Cool; // the one on the same object when left out
    Ref<Text> _Text_Cool;

    void SetCool(float fCool);             // the picture: seconds; takes the place of a running one
    void SetPkCool(uint32_t ui32TimeTick); // only the label: milliseconds

    CoolTimeCon() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine CoolTime(float fCool);
    Routine UpdateCoolTimeText();
    void SetLabel(const std::string& text);

    RunningRoutine coolRoutine, PkcoolTimeCoroutine;
    float fRemainCool = 0, PKrefreshTime = 0; // the second one in game time
};
