// The present rankings of the factions' members: one for both factions together, and one for each.
#pragma once

#include "protocol/Castles.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class InfinitScroll;
class Text;
enum class CampRankType : int32_t;

class Listitem_Camp_RealTimeUserRank : public ListItem {
public:
    void SetListRealTimeUserRank(const stCampRankInfoRealTime& who, bool isOwn);

    Ref<Text> AfterRank_Text, BeforeRank_Text, UserName_Text, MunpaName_Text, CampGrade_Text, CampGradePoint_Text;
    Ref<Image> Job_Image, Disposition_Img;
    Ref<SceneObject> OwnGround;
};

class CampRankList : public UICon {
public:
    void CampRankListOpen();
    void OnClickTab(int index);
    // Called when the server has sent one of the three rankings, with the player's own rank in it.
    void SetRanking(::CampRankType type, std::span<const stCampRankInfoRealTime> ranking,
                    const stCampRankInfoRealTime& own);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    List<Ref<Text>> Tab_Text;
    List<Ref<SceneObject>> Img_selected; // marks for the selected tab
    Ref<InfinitScroll> infinitScroll;
    Ref<SceneObject> Go_JeongPa, Go_Sapa; // the tabs of the factions
    Ref<Listitem_Camp_RealTimeUserRank> RealTimeMyRank;
    ::CampRankType CampType{};

private:
    struct Ranking {
        List<stCampRankInfoRealTime> People;
        stCampRankInfoRealTime Own;
        float FreshUntil = 0; // in game time; later the server must be asked again
    };
    void ScrollListSet();
    Array<Ranking, 3> rankings;
    PCPartisan_2914K toldOf{}; // the player's faction when the rankings were sent
};
