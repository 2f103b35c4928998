// The panel of awakenings on the main screen. For some time the player takes another shape. Awakenings count
// from 1. The first button, number 0, ends the awakening.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class Text;

class BaseScreenCon_Awake : public Component {
public:
    void ClickIcon();    // opens the panel or closes it
    void OnClick(int i); // i: the number of the button
    // An awakening has begun or ended: tells so, and closes the panel after a moment. awakening: the one that has
    // begun; 0: it has ended.
    void OnAwakeSuccess(int awakening);
    void SetCurSelectJobEff(); // lights the one that is in use

    Ref<Animation> animation;
    // By the number of the button: covers over those that can't be used now, and the time that is left. The first
    // button, which shows no time, is covered while there is no awakening to end.
    List<Ref<Image>> _Image_Cool;
    List<Ref<Text>> _Text_RemainTime;
    // Shown while an awakening is in use. Unlike the lists above, this one has no entry for the first button, so it
    // begins with awakening 1.
    List<Ref<SceneObject>> _Go_ActiveEff;
    // For developers: the awakenings whose number has a bit in common with this one log how their end is worked out.
    int i32Debug = 0;
    float SelectAnimTime = 0.5f, f_On_OpenSound_CoolTime = 1; // seconds

protected:
    void FixedStep() override;

private:
    void Open();
    void Close();
    bool ClickCondition_Check(int _i32SelectIndex); // false if that button can't be used now; the player is told why
    void SetUI_RemainTime();
    void SetUI_RemainCoolTime();
    float LastUpdateTime = 0, f_On_OpenSound_LastPlayTime = 1;
};
