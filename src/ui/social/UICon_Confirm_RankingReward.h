// Shows the rewards for the ranks of a ranking.
#pragma once

#include "ui/framework/DialogWindow.h"

class Text;
class _TextData_RankRewardInfo;
enum class enum_RankingType : int32_t;

class ListItem_RankReward : public Component {
public:
    void SetRankReward(const _TextData_RankRewardInfo& row);

    Ref<Text> _RankText, _RewardText;

    ListItem_RankReward() : Component(Steps::None) {}
};

class UICon_Confirm_RankingReward : public DialogWindow {
public:
    using UICon::Open;
    void Open(enum_RankingType type);

    Ref<Text> _TitleText;
    Ref<Text> Text_Paid; // says when the rewards come, and for which ranking
    List<Ref<ListItem_RankReward>> _ListItem_RankReward;
};
