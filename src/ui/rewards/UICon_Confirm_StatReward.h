// Shows stats that the player has just gained for good: by relics, soul fires, books, collections or meditation. While
// it stays open, the results of one collection, of the seasonal book and of meditation add up.
#pragma once

#include "engine/Containers.h"
#include "ui/rewards/GainedStats.h"
#include "ui/rewards/RewardPopup.h"

class Image;
class Text;

class UICon_Confirm_StatReward : public RewardPopup {
public:
    using RewardPopup::Open;
    void OpenSound() override {} // silent, since the first result plays its own sound
    void Open(const GainedStats& gained);
    void CilckClose() { Close(); }
    void Close() override; // the next result begins a new sum

    Ref<Image> _IconImage;
    Ref<Text> _Text_Title, _Text_SubTitle;
    List<Ref<SceneObject>> Obj_Stats;
    List<Ref<Text>> Text_StatName, Text_StatCount;
    Ref<SceneObject> Obj_StatsLast; // tells how many stats didn't fit
    Ref<Text> Text_StatLast;

    Dictionary<int, int> Dic_Stat;      // what the window shows
    enum_StatRewardType _Last_EnumType; // what has given it; None while the window is closed
    bool isFirst = true;                // the next result is the first since the window opened, and plays its sound

    UICon_Confirm_StatReward();

private:
    void Finish() override { CilckClose(); }
    void ShowStats();
};
