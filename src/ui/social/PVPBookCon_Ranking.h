// The ranking of kills, and how much extra damage to other players each rank brings.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class InfinitScroll;
class Text;
enum class PCJob : int32_t;
enum class PCPartisan_2914K : int32_t;

// A player in the ranking. The game server sends none; they come from the web service, as WebRank.
struct KillingBookRanking_New {
    uint32_t _ui32CharUniqe = 0; // 0: the place is empty
    int _i32Value = 0;           // how many ranks he has risen, or WebRank::New
    PCJob Job{};
    PCPartisan_2914K Side{};
    std::string strName, strBangPaName;
    int _i32BangPaIcon = 0;
    int _i32KillCount = 0, _i32DeathCount = 0, _i32KillScore = 0;
};

class ListItem_KillngBook_Rank : public ListItem {
public:
    void Set(int rank, const KillingBookRanking_New& player);

    Ref<Text> Text_Rank, Text_Var, Text_Name, Text_Bangpa, Text_KillScore, Text_Bouns;
    Ref<Text> Text_KillCount, Text_DeathCount;
    Ref<Image> Image_Job, Image_Bangpa;
    Ref<SceneObject> OwnGround;
};

class PVPBookCon_Ranking : public UICon {
public:
    void Open() override;
    void Close() override;
    void ShowRanks(); // shows the ranking as far as it has come
    // killings: by their ranks; the numbers are the player's own, who may have no rank.
    void RankingReceive(std::span<const KillingBookRanking_New> killings, int iKill, int iDeath, int iScore);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Click_PVP_Effect(); // shows what each rank brings
    void Click_PVP_Effect_Close();

    Ref<::InfinitScroll> InfinitScroll;
    Ref<ListItem_KillngBook_Rank> ListItem_Rank_My;
    Ref<SceneObject> _Obj_ListNone, _Obj_PVPRankEffectExplain;
    List<Ref<Text>> Text_Places, _Text_PVPRankEffectExplain; // see PlayerLists::ShowBenefits

private:
    List<KillingBookRanking_New> ranks;
};
