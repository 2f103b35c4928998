// The base of the attendance pages: the player claims a reward for each day on which he has played.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/records/Events.h"
#include "protocol/EventValues.h"
#include "ui/events/AttendanceClaims.h"

class Image;
class ItemIcon_New;
class ScrollView;
class Text;
enum class enum_EventData : int32_t;

class ListItem_NewMemberDay : public Component {
public:
    void ClickReward(); // the page claims the reward of this day

    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<Text> Text_Day, Text_Reward;
    Ref<Image> Button_Type1_Reward, Button_Type_Reward_Img;
    Ref<SceneObject> Obj_Complete;
    int iStep = 0;                        // the day, counted from 1 as on the screen and in requests
    int Day() const { return iStep - 1; } // the day, counted from 0 as in the rest of this page

    ListItem_NewMemberDay() : Component(Steps::None) {}
};

class AttendancePage : public Component {
public:
    virtual void Open() = 0;
    void Renew(); // fills the page again if the player has reached another day
    void SetListItem(int day);
    void ClickReward(const Ref<ListItem_NewMemberDay>& listItem); // takes all rewards that wait, see AttendanceClaims.h

    Ref<Text> Text_EventPeriod, Text_Warning;
    List<Ref<::ListItem_NewMemberDay>> ListItem_NewMemberDay; // in the order of the days
    Ref<ScrollView> ScrollRect_Progress;

protected:
    AttendancePage() : Component(Steps::None) {}
    virtual enum_EventData Kind() const = 0;
    const AttendanceClaims::Rewards& Days() const { return AttendanceClaims::RewardsOf(Kind()); }
    virtual int _arrOffset() const { return 0; } // the first row that shows a day; the rows before it are hidden
    // How far the list scrolls to show that day: 0 is its start, 1 its end.
    virtual float PlaceOf(int day) const { return static_cast<float>(day) / DaysBeforeEnd; }
    static constexpr float DaysBeforeEnd = 7; // the end of the list shows the day after these, and all later ones
    // Shows the lock until the player has reached the first day.
    void OpenLocked(const Ref<SceneObject>& lock, const char* title);
    void ShowPeriod(const EventData_1& event, const char* title);
    void ShowDays();
    virtual bool IsReached(const AttendanceEvent& event, int day) const;
    void ShowReceived(); // called when the server has given the claimed reward

private:
    uint32_t shownProgress = 0;
};
