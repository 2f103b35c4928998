// The older window of rankings: battle power among all players or among those of one class, and the highest levels of
// all servers.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ListItem_Rank;
class Text;
enum class enum_RankingType : int32_t;

class RankUIContainer : public Component {
public:
    void Open();
    void Close();
    void ClickTab(int job); // job: a class; 0: all classes
    void ClickAllRank();    // shows the highest levels of all servers
    void ShowRanks();       // draws the ranking as it is known now

    Ref<SceneObject> TitleContainer;        // holds the bar with the player's money while this window is open
    List<Ref<Image>> Button_Tab;            // a button for all classes, then one for each class
    List<Ref<SceneObject>> Image_TabActive; // mark the chosen tab
    Ref<Image> Button_Type1_AllRank;
    Ref<SceneObject> Image_AllRankActive; // the mark of that button
    Ref<ListItem_Rank> ListItem_Rank_My;
    List<Ref<ListItem_Rank>> list_ListItem_Rank;
    Ref<Text> Text_ChangeT, Text_ValueT; // Text_ValueT: the heading of the value by which players are ranked

    RankUIContainer() : Component(Steps::None) {}

private:
    void ShowAllRanks();
    void SetListItem(enum_RankingType type); // the player's own row while he has no rank, with the mark of his clan
    bool isOfAllServers = false;             // shows the highest levels of all servers, otherwise battle power
    int chosenJob = 0;                       // whose battle power: a class; 0: all classes
};
