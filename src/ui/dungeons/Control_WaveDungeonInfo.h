// The details of the wave dungeon, with a tab for each difficulty: the reward of each wave, the highest wave that the
// player has reached this week, and the entries that are left.
#pragma once

#include "ui/dungeons/DungeonDetail.h"

class Control_WaveDungeonRankingReward;
class _TextData_SpecialDungeonInfo;
class _TextData_WaveDungeonInfo;

class Control_WaveDungeonInfo : public DungeonDetail {
public:
    using UICon::Open;
    // iType: a value of DungeonUITab. iDifficulty: 0, as all floors of this dungeon have in the table.
    void Open(int id, int iType, int iDifficulty);
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override;
    void ClickRewardList() override; // opens the ranking
    void Click_RankingReward();      // lists the rewards of the ranking

    List<Ref<::ItemIcon_New>> Drop_ItemIcon_New;
    List<Ref<SceneObject>> Img_Complete; // marks over the rewards of waves that the player has reached
    Ref<Text> Text_RewardProgressT, Text_RewardProgress;
    Ref<Control_WaveDungeonRankingReward> RankingCon;
    List<const _TextData_WaveDungeonInfo*> waveDataList; // the waves of the chosen tab
    int iDungeonType = 0;                                // a value of DungeonUITab

protected:
    void Disabled() override;

private:
    void ShowWaves();
    void ShowEntries(const _TextData_SpecialDungeonInfo& row);
    void ShowBoughtEntries(const _TextData_SpecialDungeonInfo& row);
};
