// A page of the older book of fights: the players who have won most fights in a week, and details of the chosen player.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
struct WebRank;

// A player of the ranking.
class ListItem_Rank_Kill : public ListItem {
public:
    void Set(const WebRank& rank, bool isChosen);
    void ClickItem();

    Ref<SceneObject> _MyRankObject, Image_Selected;
    Ref<Text> Text_Rank, Text_Rank_Sub, Text_Name, Text_Job, Text_Score, Text_Kill, Text_Death;

private:
    uint32_t player = 0; // his character
};

class KillingRankContainer : public Component {
public:
    void Open();
    enum Week { LastWeek, ThisWeek };
    void ClickWeek(Week week);
    void Show();                  // draws the ranking as it is known now
    void Choose(uint32_t player); // tells more about this player

    List<Ref<SceneObject>> Image_Week; // mark the chosen week
    Ref<ListItem_Rank_Kill> ListItem_Rank_Kill_My;
    List<Ref<ListItem_Rank_Kill>> list_ListItem_Rank_Kill;
    Ref<Text> Text_RankDecisionTime;
    // About the chosen player; at first that is the player himself.
    Ref<Text> Text_Rank, Text_Name, Text_Munpa, Text_Point, Text_Kill, Text_Death;
    Ref<Image> Image_Job, Image_MunpaMark;
    Ref<Text> Text_InfoBenefit;
    List<Ref<Text>> Text_Places, Text_Benefit; // see PlayerLists::ShowBenefits

    KillingRankContainer() : Component(Steps::None) {}

private:
    void ShowChosen(const WebRank& rank);
    Week shownWeek = ThisWeek;
    uint32_t chosen = 0; // the unique id of the chosen player
};
