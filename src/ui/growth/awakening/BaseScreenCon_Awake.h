// The panel of awakenings on the main screen. For some time the player takes one of four other shapes. The first button
// ends that.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class Text;

class BaseScreenCon_Awake : public Component {
public:
    void ClickIcon(); // opens the panel or closes it
    void OnClick(int i);
    void OnAwakeSuccess(int job); // job: the awakening that has begun, from 1; 0: it has ended
    void SetCurSelectJobEff();

    Ref<Animation> animation;
    // Covers over the buttons that can't be used now. The first button always has its cover, and can be pressed anyway.
    List<Ref<Image>> _Image_Cool;
    List<Ref<Text>> _Text_RemainTime;     // on the buttons; that of the first one stays empty
    List<Ref<SceneObject>> _Go_ActiveEff; // one for each awakening, shown while that awakening is in use
    float SelectAnimTime = 0.5f, f_On_OpenSound_CoolTime = 1; // seconds

protected:
    void FixedStep() override;

private:
    void Open();
    void Close();
    bool ClickCondition_Check(int _i32SelectIndex);
    void SetUI_RemainTime();
    void SetUI_RemainCoolTime();
    float LastUpdateTime = 0, f_On_OpenSound_LastPlayTime = 1;
};
