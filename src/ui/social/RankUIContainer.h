// The older window of rankings.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class ListItem_Rank;

class RankUIContainer : public Component {
public:
    void Open();
    void Close();
    void ClickTab(int job);
    void GetDataResult(const List<stRankingInfo>& list); // of the tab that is shown

    Ref<SceneObject> TitleContainer; // has the bar with the money while it is open
    List<Ref<SceneObject>> Image_TabActive;
    Ref<SceneObject> Button_Type1_AllRank; // to the web page with the rankings of all servers
    Ref<ListItem_Rank> ListItem_Rank_My;
    List<Ref<ListItem_Rank>> list_ListItem_Rank;

    RankUIContainer() : Component(Steps::None) {}

private:
    void ScrollListSet();

    Dictionary<int, List<std::shared_ptr<stRankingInfo>>> dic_Rank; // by tab
    int rankType = 0;
};
