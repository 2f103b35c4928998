// Ranking of the forsaken land: of players, and of servers. The own place stands below.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class RectTransform;
class Text;

struct FSL_RankData {
    int iRank = 0;
    std::string strName; // as it is shown
    bool bIsBossKill = false;
    int64_t iTotalScore = 0;
    bool IsMine = false; // the player, or the server that he plays on
};

class ListItem_ForsakenLandRanking : public ListItem {
public:
    enum Kind { Member = 0, Server = 1, Own = 2 }; // Own: the player's place below the others
    void SetListItem_ForsakenLandRanking(int iType, const FSL_RankData& wl_RankData);

    Ref<Text> Text_Rank, Text_Name, Text_Score;
    Ref<SceneObject> GO_BossKill, GO_IsMine;
};

class UICon_ForsakenLandRanking : public UICon {
public:
    void Open() override;
    void Click_MainTab(int iMainTabIndex); // what its rows show
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    int iUnionDungeonRankingType = 0; // 0 shows the own place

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
    List<FSL_RankData> ranks; // of the present tab
    FSL_RankData own;
};
