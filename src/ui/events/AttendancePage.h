// The page of an attendance: the player claims a reward for each day on which he has played. The layout of a further
// one begins with this class itself, unless its page has something of its own.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/records/EventRecords.h"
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
    AttendancePage() : Component(Steps::None) {}
    virtual void Open();
    void Renew();        // fills the page again if the player has reached another day
    void RewardResult(); // called when the server has given the claimed reward
    void SetListItem(int day);
    void ClickReward(const Ref<ListItem_NewMemberDay>& listItem); // claims the reward of its day

    Ref<Text> Text_EventPeriod, Text_Warning;
    List<Ref<::ListItem_NewMemberDay>> ListItem_NewMemberDay; // in the order of the days
    Ref<ScrollView> ScrollRect_Progress;
    Ref<SceneObject> _Image_Lock; // shown until the player has reached the first day

protected:
    enum_EventData Kind() const; // the event that the window shows with this page
    const AttendanceClaims::Rewards& Days() const { return AttendanceClaims::RewardsOf(Kind()); }
    virtual const char* PeriodKey() const { return "AttendanceEventCon.Open.60.33"; } // the words before its period
    virtual int _arrOffset() const { return 0; } // the first row that shows a day; the rows before it are hidden
    // How far the list scrolls to show that day: 0 is its start, 1 its end.
    virtual float PlaceOf(int day) const { return static_cast<float>(day) / DaysBeforeEnd; }
    static constexpr float DaysBeforeEnd = 7; // the end of the list shows the day after these, and all later ones
    virtual bool IsReached(const AttendanceEvent& event, int day) const;

private:
    void ShowDays();

    uint32_t shownProgress = 0;
};
