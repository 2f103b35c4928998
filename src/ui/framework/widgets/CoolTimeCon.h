// Two countdowns of the main screen, with one label for both. Each place uses only one of them: the potions have a
// cover that shrinks, and the button for fights between players has the time until it can be pressed again. Other
// buttons that rest have CoolDown.h.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class CoolTimeCon : public Component {
public:
    Ref<Text> _Text_Cool;

    // --- The cover of a potion
    void SetCool(float fCool); // seconds
    Ref<Image> Image_Cool;     // if the layout names none, the one on the same object

    // --- The time of a fight between players
    void SetPkCool(uint32_t ui32TimeTick); // milliseconds

    CoolTimeCon() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    void SetLabel(const std::string& text);

    Routine CoolTime(float fCool);
    RunningRoutine coolRoutine;
    float fRemainCool = 0;

    Routine UpdateCoolTimeText();
    RunningRoutine PkcoolTimeCoroutine;
    float PKrefreshTime = 0; // when it ends, in game time
};
