// The older window of rankings: the battle power of all players, or of one class. The ranks are those of UICon_Ranking.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ListItem_Rank;
class Text;
class UICon_Ranking;

class RankUIContainer : public Component {
public:
    void Open();
    void Close();
    void ClickTab(int job); // 0 all
    void ClickAllRank();    // the highest levels of all servers
    void ShowRanks();       // those that are known now

    Ref<SceneObject> TitleContainer;        // has the bar with the money while it is open
    List<Ref<Image>> Button_Tab;            // all, and each class
    List<Ref<SceneObject>> Image_TabActive; // the last one marks ClickAllRank
    Ref<Image> Button_Type1_AllRank;
    Ref<ListItem_Rank> ListItem_Rank_My;
    List<Ref<ListItem_Rank>> list_ListItem_Rank;
    Ref<Text> Text_ChangeT, Text_ValueT; // the latter: what the places are counted by

    RankUIContainer() : Component(Steps::None) {}

private:
    void ShowAllRanks();
    int rankType = 0; // the class whose ranks are shown, or what stands for all classes or all servers
};
Ref<UICon_Ranking> Rankings(); // the window that keeps them, shown or not
