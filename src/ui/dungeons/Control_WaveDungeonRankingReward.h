// Lists the rewards for each rank in the wave dungeon.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

// Declares the panel with the ranking's rewards and its rows. The panel fills its rows when it
// opens, and each row takes its places, text and icons from one entry of the reward table.
class ItemIcon_New;
class Text;
class _TextData_WaveRankRewardInfo;

class ListItem_WaveDungeonReward : public Component {
public:
    void SetRankReward(const _TextData_WaveRankRewardInfo& row);

    Ref<Text> _RankText, _RewardText;
    List<Ref<ItemIcon_New>> itemIcon_News;

    ListItem_WaveDungeonReward() : Component(Steps::None) {}
};

class Control_WaveDungeonRankingReward : public UICon {
public:
    void Open() override;
    void Close() override;

    Ref<Text> _TitleText;
    List<Ref<ListItem_WaveDungeonReward>> _ListItem_RankReward;
};
