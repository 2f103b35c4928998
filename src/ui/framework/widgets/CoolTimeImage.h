// For what rests and shows for how long: a picture that runs down, with the seconds on it. They know when it ends, so
// they are right whenever they come into view. Where a cover is enough, there is CoolDown.h.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class CoolTimeImage : public Component {
public:
    // --- Set by the layout that uses it. With neither, it darkens a square place
    bool IsBar = false;   // a golden bar, which runs out below the words of its button
    bool IsRound = false; // covers a round button. The picture right before it is hidden while the number is shown
    Ref<Image> _CoolImage;
    Ref<Text> _Text_Cool;

    // CoolTime: when the cool-down ends, in real time since the client's start. DefineTime: its whole length in
    // seconds.
    void SetCoolTime(float CoolTime, float DefineTime);
    void CoroutineStop();
    // Shows on three pictures how long a learned skill has to wait: for itself, for skills of its kind, and after any
    // skill. Only the longest time is also written, as the pictures lie over each other. A picture is hidden while
    // there is nothing to wait for, and can be null. Shortcuts, which also hold items, have QuickSlotBtn::SetCool.
    static void ShowSkill(int skill, const Ref<CoolTimeImage>& own, const Ref<CoolTimeImage>& kind,
                          const Ref<CoolTimeImage>& whole);

    CoolTimeImage() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override { SetCoolTime(_CoolTime, _DefineTime); }
    void Disabled() override { CoroutineStop(); }

private:
    Routine CoolCoroutine();
    void Show(float part, const std::string& text);

    Ref<SceneObject> picture; // the one that is hidden while the number is shown; null if there is none
    RunningRoutine _CoolCoroutine;
    float _CoolTime = 0, _DefineTime = 0;
};
