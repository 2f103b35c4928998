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
    std::string strName;      // the text that the row shows
    bool bIsBossKill = false; // the server has killed the boss, and the row says so
    int64_t iTotalScore = 0;
    bool IsMine = false; // the row is marked, since it is the player himself, or his server
};

class ListItem_ForsakenLandRanking : public ListItem {
public:
    void SetListItem_ForsakenLandRanking(const FSL_RankData& wl_RankData);

    Ref<Text> Text_Rank, Text_Name, Text_Score;
    Ref<SceneObject> GO_BossKill, GO_IsMine;
};

class UICon_ForsakenLandRanking : public UICon {
public:
    void Open() override;                    // as inside the land
    void Open(int iUnionDungeonRankingType); // a LandRanking; Inside also shows the player's own rank
    enum Tab { Member, Server };
    void Click_MainTab(int iCurMainTabIndex);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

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

    void ShowRanks(const char* typeKey, const FSL_RankData& own);

    List<FSL_RankData> ranks; // the ranking in the present tab
};
