// The first tab of the window for factions: a card for the player, the best fighters and the best clans.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Castles.h"

#include <span>

class Image;
class Text;
enum class PCPartisan_2914K : int32_t;

// Shows the sign of the faction in its colour.
void ShowFactionMark(const Ref<Image>& picture, PCPartisan_2914K faction);

// The player's card.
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
    Ref<SceneObject> OwnGround;

    ListItem_Camp_WeeklyUserRank() : Component(Steps::None) {}
};

// The best fighters of both factions.
class TotalHighRanker : public Component {
public:
    void GetTotalHighRanker(std::span<const stCampRankerInfo> rankers); // shows them; the best comes first

    List<Ref<ListItem_Camp_WeeklyUserRank>> list_WeeklyUserRank;

    TotalHighRanker() : Component(Steps::None) {}
};

class ListItem_Camp_WeeklyMunpaRank : public Component {
public:
    void SetListCamp_MunpaRank(int rank, PCPartisan_2914K faction, const stCampRankerBangpaInfo& clan);

    Ref<Text> MunpaRank_Text, MunpaName_Text, MunpaLord_Text, MunpaCampPoint_Text;
    Ref<Image> Disposition_Img;
    Ref<SceneObject> OwnGround;

    ListItem_Camp_WeeklyMunpaRank() : Component(Steps::None) {}
};

// The best clans of one faction. A tab switches the faction; the player's own one comes first.
class MunpaHighRanker : public Component {
public:
    // Takes the clans of both factions, and shows those of the player's own.
    void GetCampHighRanker(std::span<const stCampRankerBangpaInfo> jeongpas,
                           std::span<const stCampRankerBangpaInfo> sapas);
    void CampChanage(int index); // shows the clans of this PCPartisan_2914K

    List<Ref<Text>> Munpa_Text; // the names on the tabs
    List<Ref<ListItem_Camp_WeeklyMunpaRank>> list_WeeklyMunpaRank;
    // The tabs, and a mark for the player's own faction.
    Ref<SceneObject> Go_Jeongpa, Go_Sapa, Go_JeongpaSlice, Go_SapaSlice;

    MunpaHighRanker() : Component(Steps::None) {}

private:
    void ShowClansOf(PCPartisan_2914K faction);
    void DetailSetting(PCPartisan_2914K type); // puts the tab of the player's faction first
    List<stCampRankerBangpaInfo> jeongpa, sapa;
    PCPartisan_2914K iTempOrder{}; // the faction that is shown now
};
