// The server's rankings of battle power, fights between players, the season and levels, and the player's own rank in
// each.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;
class UICon_Confirm_RankingReward;
struct WebRank;
enum class enum_RankingType : int32_t;

class ListItem_Rank : public ListItem {
public:
    void SetData(enum_RankingType type, const stRankingInfo& rank);
    void SetLevel(const WebRank& rank);    // a rank among the highest levels of all servers
    void SetMyData(enum_RankingType type); // the player's own row while he has no rank
    void RewardButtonClick();

    Ref<SceneObject> _MyRankObject; // marks the player himself, in the list and below it
    Ref<SceneObject> _Btn_RewardButton;
    Ref<SceneObject> _Contetns1, _Contetns2; // _Contetns2 is for the season, _Contetns1 for the other rankings
    Ref<Text> Text_Rank, Text_Rank_Sub, Text_Munpa;
    Ref<Image> Image_Munpa; // the mark of the clan, which only the older window shows, and only for the player
    Ref<Text> Text_Job, Text_Name, Text_Value, Text_Value_Sub;
    Ref<Text> Text_Job2, Text_Name2, Text_Value2, Text_Value_Sub2, Text_Previus_Value2;

private:
    void Arrange(enum_RankingType type);
    void SetWho(const std::string& name, int job, const std::string& clan);
};

class UICon_Ranking : public UICon {
public:
    void Open() override;
    void ClickMainTab(int tab);
    void ScrollListSet(); // draws the ranking as it is known now
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void OpenRankingReward();

    enum_RankingType rankType{};

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Img_selected, FieldName; // FieldName: the heads of the columns
    Ref<InfinitScroll> _InfinitScroll;
    Ref<ListItem_Rank> ListItem_Rank_My;
    Ref<UICon_Confirm_RankingReward> _UICon_Confirm_RankingReward;
};
