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
    void SetExp();                                     // all gauges, as things stand
    void SetExp(StatType2914K statType, bool bFailed); // after a gain, or one that was refused
    void SetExpObj(bool bMulty);                       // shows many gauges, or the one of the level
    void SetExpObj();                                  // the other of the two
    void LevelUp();
    void SetLevel(int level);

    // --- Offline play: the character trains on while its player is away
    void OffLineModeOnOff(const Ref<Clickable>& target);       // shows its button, or hides it
    bool NeedOfflIneButtonOnOff(const Ref<Clickable>& target); // the character stands before that trainer
    void SetOfflinemodeBtn(bool on);
    void ClickOfflinemode();                              // asks for the time that is left,
    void GetOfflinemodeRemainSecResult(uint32_t seconds); // the player with it,
    void Offline_ConfirmRecive(bool confirm);             // and begins after a countdown
    void OfflineError_ConfirmRecive();                    // no time is left
    void OfflineTimeProcess();                            // each second

    Ref<Text> Text_Lv;
    List<Ref<SliderMoveEff_Stat>> sliderMoveEff_Stats;
    Ref<SceneObject> LevelStat, MultyStat, _Eff_LevelUp, Button_Offlinemode;
    static constexpr int OfflineCountdown = 5; // seconds
    int OfflineTimer = OfflineCountdown;       // below 0: since the server was asked
};
