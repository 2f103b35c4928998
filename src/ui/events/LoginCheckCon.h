// The page of the daily calendar: 28 days, rewards for coming day after day, and one for every day beyond. The server
// gives them by itself; the page only stamps each new day once.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_Event_Clickable;
class Text;
struct EventData_2;

class LoginCheckCon : public Component {
public:
    void Open();
    void ServerCheckResult(int result, int attend); // the state of the event, and the last day that he came
    void Close();

    List<Ref<ListItem_Event_Clickable>> list_Event_Clickable; // the days
    List<Ref<ListItem_Event_Clickable>> ListItem_Attend_C;    // for coming day after day
    Ref<ListItem_Event_Clickable> ListItem_ExtraAttend;       // for each day after the last
    Ref<Text> Text_Day, Text_Attend_C;

    LoginCheckCon() : Component(Steps::None) {}

private:
    void SetListItem(const EventData_2& info, ListItem_Event_Clickable& listItem, int attend, int day);
    void SetListItem(const EventData_2& info, ListItem_Event_Clickable& listItem); // for coming day after day
    void SetExtraListItem(const EventData_2& info);                                // for each day beyond
    void ShowGivenForRow(bool isLastNew); // marks the rewards for coming day after day; a new one gets a stamp
};
