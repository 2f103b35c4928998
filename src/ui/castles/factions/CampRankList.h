// The rankings of the factions as they stand now: of both together, and of each.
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
    // One of the three has come, with the player's own place in it.
    void SetRanking(::CampRankType type, std::span<const stCampRankInfoRealTime> ranking,
                    const stCampRankInfoRealTime& own);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    List<Ref<Text>> Tab_Text;
    List<Ref<SceneObject>> Img_selected; // the tabs' marks
    Ref<InfinitScroll> infinitScroll;
    Ref<SceneObject> Go_JeongPa, Go_Sapa; // the tabs of the factions
    Ref<Listitem_Camp_RealTimeUserRank> RealTimeMyRank;
    ::CampRankType CampType{};

private:
    struct Ranking {
        List<stCampRankInfoRealTime> People;
        stCampRankInfoRealTime Own;
        float FreshUntil = 0; // game time; from then on it is asked for again
    };
    void ScrollListSet();
    Array<Ranking, 3> rankings;
    PCPartisan_2914K toldOf{}; // the player's faction then
};
