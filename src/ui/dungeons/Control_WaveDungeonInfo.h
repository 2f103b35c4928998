// Tells of the dungeon of waves, by its difficulties: what each wave brings, how far the player has come this week, and
// how often it can still be entered.
#pragma once

#include "ui/dungeons/DungeonDetail.h"

class Control_WaveDungeonRankingReward;
class _TextData_SpecialDungeonInfo;
class _TextData_WaveDungeonInfo;

class Control_WaveDungeonInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iType, int iDifficulty);
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override;
    void ClickRewardList() override; // who held out longest
    void Click_RankingReward();      // what that brings

    List<Ref<::ItemIcon_New>> Drop_ItemIcon_New;
    List<Ref<SceneObject>> Img_Complete; // over the rewards of waves that were reached
    Ref<Text> Text_RewardProgressT, Text_RewardProgress;
    Ref<Control_WaveDungeonRankingReward> RankingCon;
    List<const _TextData_WaveDungeonInfo*> waveDataList;
    int iDungeonType = 0; // a DungeonUITab

protected:
    void Disabled() override;

private:
    void ShowWaves();
    void ShowEntries(const _TextData_SpecialDungeonInfo& row);
    void ShowBoughtEntries(const _TextData_SpecialDungeonInfo& row);
};
