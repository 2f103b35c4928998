// The panel of awakenings on the main screen: for a time the player becomes another, in one of four ways. The first
// button ends it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class Text;

class BaseScreenCon_Awake : public Component {
public:
    void ClickIcon(); // opens or closes it
    void OnClick(int i);
    void OnAwakeSuccess(int job); // 0: none is in use
    void SetCurSelectJobEff();

    Ref<Animation> animation;
    // By button.
    List<Ref<Image>> _Image_Cool; // covers those that can't be chosen now; and the first, which can be pressed anyway
    List<Ref<Text>> _Text_RemainTime;
    List<Ref<SceneObject>> _Go_ActiveEff;                     // by awakening, from the first: it is in use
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
