// The page of the event window with the attendance calendar: rewards for 28 days, for playing on several days in a row,
// and for each further day. The server gives them without a claim; the page only shows a stamp for each new day.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_Event_Clickable;
class Text;
struct EventData_2;

class LoginCheckCon : public Component {
public:
    void Open(); // closes the page again if the calendar is complete
    void Close();

    List<Ref<ListItem_Event_Clickable>> list_Event_Clickable; // the days
    List<Ref<ListItem_Event_Clickable>> ListItem_Attend_C;    // rewards for days in a row
    Ref<ListItem_Event_Clickable> ListItem_ExtraAttend;       // the reward for each day after the 28th
    Ref<Text> Text_Day, Text_Attend_C;

    LoginCheckCon() : Component(Steps::None) {}

private:
    // Shows all rewards, with a stamp on what is new. attend: the last day on which the player came, from 1.
    void ServerCheckResult(int attend);
    void SetListItem(const EventData_2& info, ListItem_Event_Clickable& listItem, int attend, int day);
    void ShowDaysInRow(bool isNewDay);              // the rewards for them
    void SetExtraListItem(const EventData_2& info); // the reward for each day after the 28th
};
