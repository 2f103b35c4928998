// One boss on the map of its area: who it is, or who killed it, who comes next and when.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CountDown.h"

class ColorChange_UIElement_Graphicss;
class Image;
class Text;
class TrailHighlighting;
class _TextData_BossArea;

class BossArea_BossIcon : public Component {
public:
    void SetAsBossArea(int group, int local, bool bStartRegenTime = true); // counts down to the next boss, or doesn't
    void OnClick();

    int _i32Local = 0; // the area that it stands for
    int _i32BossAreaIndex = 0;
    std::function<void()> OnBossRegenReched;
    std::function<void(int local)> OnClicked;

    Ref<Image> _Image_Boss, _Image_GradeBg, _Image_Text_BossName_BackGround;
    Ref<Text> _Text_BossName, _Text_KillUser, _Text_RespawnTime, _Text_Next_BossName;
    Ref<SceneObject> _Container_Killer;
    Ref<TrailHighlighting> _Ani_Image_GradeBg;                              // runs around the picture of the best ones
    Ref<::ColorChange_UIElement_Graphicss> ColorChange_UIElement_Graphicss; // darkens the picture of a dead one

    BossArea_BossIcon() : Component(Steps::None) {}

private:
    void ShowBoss(const _TextData_BossArea& boss);
    void Darken(bool on); // the picture
    void AwaitNext(int group, int local, uint32_t comes);

    CountDown regeneration;
};

// What all of the boss area ask.
std::string BossNameOf(int bossAreaIndex); // empty without one
// Its time has come: in the client's own test the next one appears at once. False when the server tells of it.
bool TryNextBoss(int group, int local);
