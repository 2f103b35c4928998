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
    void SetExp();                                     // shows the present values, and all gauges from now on
    void SetExp(StatType2914K statType, bool bFailed); // after a gain, or after one that has failed
    void SetExpObj(bool bMulty);                       // shows all gauges, or only that of the level
    void SetExpObj();                                  // changes between these two
    void LevelUp();
    void SetLevel(int level);

    // --- Offline play: the character trains on while its player is away
    // Shows the button if the target is a training dummy beside the character.
    void OffLineModeOnOff(const Ref<Clickable>& target);
    // True if the target is a training dummy beside the character.
    bool NeedOfflIneButtonOnOff(const Ref<Clickable>& target);
    void SetOfflinemodeBtn(bool on);
    void ClickOfflinemode();                              // 1. asks the server how much time is left
    void GetOfflinemodeRemainSecResult(uint32_t seconds); // 2. tells the player the time and asks whether to begin
    void Offline_ConfirmRecive(bool confirm);             // 3. begins after a countdown
    void OfflineError_ConfirmRecive();                    // called when the player has read that no time is left
    void OfflineTimeProcess();                            // called each second from then on

    Ref<Text> Text_Lv;
    List<Ref<SliderMoveEff_Stat>> sliderMoveEff_Stats;
    Ref<SceneObject> LevelStat, MultyStat, _Eff_LevelUp, Button_Offlinemode;
    int OfflineTimer = 0; // seconds since the player has agreed to offline play
};
