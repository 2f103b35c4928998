// The server's rankings of battle power, fights between players, the season and levels, and the own place in each.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;
class UICon_Confirm_RankingReward;
enum class enum_RankingType : int32_t;

class ListItem_Rank : public ListItem {
public:
    void SetData(enum_RankingType type, const stRankingInfo& rank);
    void SetMyData(enum_RankingType type); // the player, who has no place
    void RewardButtonClick();

    Ref<SceneObject> _MyRankObject, _Btn_RewardButton;
    Ref<SceneObject> _Contetns1, _Contetns2; // the second is that of the season
    Ref<Text> Text_Rank, Text_Rank_Sub, Text_Munpa;
    Ref<Text> Text_Job, Text_Name, Text_Value, Text_Value_Sub;
    Ref<Text> Text_Job2, Text_Name2, Text_Value2, Text_Value_Sub2, Text_Previus_Value2;

private:
    void Arrange(enum_RankingType type);
    void SetWho(const std::string& name, int job, const std::string& clan);
};

class UICon_Ranking : public UICon {
public:
    struct Ranking {
        List<std::shared_ptr<stRankingInfo>> Ranks;
        std::shared_ptr<stRankingInfo> Own; // an empty one for who has no place
    };
    // The rankings for whoever shows them.
    void Ask(enum_RankingType type);                   // unless the last answer is as good as new
    const Ranking* Known(enum_RankingType type) const; // null before the answer

    void Open() override;
    void ClickMainTab(int tab); // an enum_RankingType, up to Level
    void SetRanking(const SP_RANKING& answer);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void OpenRankingReward();

    enum_RankingType rankType{};

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Img_selected, FieldName; // the second is the heads of the columns
    Ref<InfinitScroll> _InfinitScroll;
    Ref<ListItem_Rank> ListItem_Rank_My;
    Ref<UICon_Confirm_RankingReward> _UICon_Confirm_RankingReward;

private:
    void ScrollListSet();

    Dictionary<enum_RankingType, Ranking> rankings;
    Dictionary<enum_RankingType, float> nextRequest; // in real time
};
