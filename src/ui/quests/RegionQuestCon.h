// The requests of a region, in the window of quests.
#pragma once

#include "engine/Component.h"

class ListItem;
class ListItem_Request;

class RegionQuestCon : public Component {
public:
    void Open();
    void RequestData(); // asks the server for what every region offers
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type);
    void ClickListItem(const Ref<ListItem_Request>& listItem);
    void OnChange_QuestList(int i32Local); // the region offers others now
    void OnRequestStateChange(int index);
    void OnValueChange(int index); // it has come further
};
