// A boss on the map of its area. For a dead boss the icon shows who killed it, and which boss comes next and when.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/framework/CountDown.h"

class ColorChange_UIElement_Graphicss;
class Image;
class Text;
class TrailHighlighting;
class _TextData_BossArea;

class BossArea_BossIcon : public Component {
public:
    // bStartRegenTime: counts down to the next boss.
    void SetAsBossArea(int group, int local, bool bStartRegenTime = true);
    void OnClick();

    int _i32Local = 0; // the boss's place within the area
    int _i32BossAreaIndex = 0;
    std::function<void(int local)> OnBossRegenReched; // the next boss's time has come
    std::function<void(int local)> OnClicked;

    Ref<Image> _Image_Boss, _Image_GradeBg, _Image_Text_BossName_BackGround;
    Ref<Text> _Text_BossName, _Text_KillUser, _Text_RespawnTime, _Text_Next_BossName;
    Ref<SceneObject> _Container_Killer;
    Ref<TrailHighlighting> _Ani_Image_GradeBg; // the frame that moves around the picture of the best bosses
    Ref<::ColorChange_UIElement_Graphicss> ColorChange_UIElement_Graphicss; // darkens the picture of a dead boss

    BossArea_BossIcon() : Component(Steps::None) {}

private:
    void ShowBoss(const _TextData_BossArea& boss);
    void Darken(bool on); // darkens the boss's picture, or restores it
    void AwaitNext(uint32_t comes);

    CountDown regeneration;
};

// Shared by the classes of the boss area.
std::string BossNameOf(int bossAreaIndex); // empty if there is no such boss
Color ColorBehindBossName(int grade);
