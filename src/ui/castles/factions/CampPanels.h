// What the first tab of the faction's window shows: the player's card, the best fighters and the best clans.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Castles.h"

#include <span>

class Image;
class Text;
enum class PCPartisan_2914K : int32_t;

void ShowFactionMark(const Ref<Image>& picture, PCPartisan_2914K faction); // in its colour

class CampLord : public Component {
public:
    void CampLordOpen(const stMyCampInfo& own);

    Ref<Image> Munpa_Img;
    Ref<Text> Munpa_Text, CampLordName_Text, CampGrade_Text, CampRank_Text, CampContribution_Text;

    CampLord() : Component(Steps::None) {}
};

class ListItem_Camp_WeeklyUserRank : public Component {
public:
    void SetListCamp_UserRank(int rank, const stCampRankerInfo& who);

    Ref<Text> Rank_Text, Myungho_Text, CampGrade_Text, UserName_Text, UserCampPoint_Text;
    Ref<Image> Char_Img;

    ListItem_Camp_WeeklyUserRank() : Component(Steps::None) {}
};

class TotalHighRanker : public Component {
public:
    void GetTotalHighRanker(std::span<const stCampRankerInfo> rankers);

    List<Ref<ListItem_Camp_WeeklyUserRank>> list_WeeklyUserRank;

    TotalHighRanker() : Component(Steps::None) {}
};

class ListItem_Camp_WeeklyMunpaRank : public Component {
public:
    void SetListCamp_MunpaRank(int rank, PCPartisan_2914K faction, const stCampRankerBangpaInfo& clan);

    Ref<Text> MunpaRank_Text, MunpaName_Text, MunpaLord_Text, MunpaCampPoint_Text;
    Ref<Image> Disposition_Img;

    ListItem_Camp_WeeklyMunpaRank() : Component(Steps::None) {}
};

// The clans of one faction at a time; the player's own comes first.
class MunpaHighRanker : public Component {
public:
    void GetCampHighRanker(std::span<const stCampRankerBangpaInfo> jeongpas,
                           std::span<const stCampRankerBangpaInfo> sapas);
    void CampChanage(int index); // a PCPartisan_2914K

    List<Ref<Text>> Munpa_Text; // of its tabs
    List<Ref<ListItem_Camp_WeeklyMunpaRank>> list_WeeklyMunpaRank;
    Ref<SceneObject> Go_Jeongpa, Go_Sapa, Go_JeongpaSlice, Go_SapaSlice; // the tabs, and the mark of the own faction

    MunpaHighRanker() : Component(Steps::None) {}

private:
    void ShowClansOf(PCPartisan_2914K faction);
    void DetailSetting(PCPartisan_2914K type); // puts the own faction's tab first
    List<stCampRankerBangpaInfo> jeongpa, sapa;
    PCPartisan_2914K iTempOrder{}; // the faction that is shown
};
