// Level, experience and offline play.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Clickable;
class SceneObject;
class SliderMoveEff_Stat;
class Text;
enum class StatType2914K : int32_t;

class LevelBar : public ScreenPart {
public:
    void SetExp(bool bEffect);
    void SetExp(StatType2914K statType, bool bEffect, bool bFailed);
    void SetExpObj(bool bMulty); // many gauges, or the one of the level
    void SetExpObj();
    void LevelUp();
    void SetLevel(int level);
    void OffLineModeOnOff(const Ref<Clickable>& target);
    bool NeedOfflIneButtonOnOff(const Ref<Clickable>& target);
    void SetOfflinemodeBtn(bool on);
    void ClickOfflinemode();
    void GetOfflinemodeRemainSecResult(uint32_t seconds);
    void Offline_ConfirmRecive(bool confirm);
    void OfflineError_ConfirmRecive();
    void OfflineTimeProcess();

    Ref<Text> Text_Lv;
    List<Ref<SliderMoveEff_Stat>> sliderMoveEff_Stats;
    Ref<SceneObject> LevelStat, MultyStat, _Eff_LevelUp, Button_Offlinemode;
    int OfflineTimer = 5;
};
