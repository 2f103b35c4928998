// Lasting stats that the player has just gained: by relics, soul fires, books, collections or meditation. From sets of
// transforms on, as enum_StatRewardType lists them, it adds up what comes of one kind while it is open.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class Text;
enum class enum_StatRewardType : int32_t;

class UICon_Confirm_StatReward : public UICon {
public:
    using Stats = List<std::pair<int, int>>; // each with its value; a stat of 0 is none
    // What the index and the result mean is up to the type, as for Open.
    static Stats StatsOf(enum_StatRewardType _StatRewardType, int iIndex, int iResult);

    using UICon::Open;
    void OpenSound() override {} // the first result brings its own
    void Open(enum_StatRewardType _StatRewardType, int iIndex, int iResult);
    void Open(enum_StatRewardType _StatRewardType, const List<int>& iStatIndex, const List<int>& iStatValue);
    void CilckClose() { Close(); }
    void Close() override; // what comes next is counted anew

    Ref<Image> _IconImage;
    Ref<Text> _Text_Title, _Text_SubTitle;
    List<Ref<SceneObject>> Obj_Stats;
    List<Ref<Text>> Text_StatName, Text_StatCount;
    Ref<SceneObject> Obj_StatsLast; // tells how many more there are
    Ref<Text> Text_StatLast;

    Dictionary<int, int> Dic_Stat;
    enum_StatRewardType _Last_EnumType; // of these sums
    bool isFirst = false;               // true once the first one was shown, with its sound

    UICon_Confirm_StatReward();

private:
    void Begin(enum_StatRewardType type);
    void PlayFirstSound();
    void Show(const Stats& stats);
    void ShowSum(enum_StatRewardType type, const Stats& gained);
};
