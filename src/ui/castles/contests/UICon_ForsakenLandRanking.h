// The rankings of the forsaken land, one for players and one for servers. The player's own rank is shown below the
// list.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class RectTransform;
class Text;

struct FSL_RankData {
    int iRank = 0;
    std::string strName; // the text that the row shows
    bool bIsBossKill = false;
    int64_t iTotalScore = 0;
    bool IsMine = false; // it is the player himself, or his server
};

class ListItem_ForsakenLandRanking : public ListItem {
public:
    enum Kind { Member = 0, Server = 1, Own = 2 }; // Own: the row with the player's own rank below the list
    void SetListItem_ForsakenLandRanking(int iType, const FSL_RankData& wl_RankData);

    Ref<Text> Text_Rank, Text_Name, Text_Score;
    Ref<SceneObject> GO_BossKill, GO_IsMine;
};

class UICon_ForsakenLandRanking : public UICon {
public:
    void Open() override;
    void Click_MainTab(int iMainTabIndex); // the index is also the kind of the rows
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    int iUnionDungeonRankingType = 0; // a LandRanking; Inside also shows the player's own rank

    List<Ref<SceneObject>> GO_MainTab_Select;
    List<Ref<Text>> Texts_MainTab_Text;
    Ref<InfinitScroll> InfinitScroll_RankCon;
    Ref<Text> Text_TitleName, Text_RankCon_NullData;
    Ref<ListItem_ForsakenLandRanking> MyForsakenLandRankingView;
    Ref<RectTransform> TF_ListCon;
    Ref<SceneObject> GO_MyRankingInfoCon;

private:
    void SetForsakenLand_MemberRanking();
    void SetForsakenLand_ServerRanking();
    void ShowRanks(const char* typeKey);

    int iCurMainTabIndex = 0;
    List<FSL_RankData> ranks; // the ranking in the present tab
    FSL_RankData own;
};
