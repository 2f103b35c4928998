// The base of the pages whose rewards are claimed day by day.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/records/EventValues.h"

class AttendancePage;
class Image;
class ItemIcon_New;
class ScrollView;
class Text;
enum class enum_EventData : int32_t;

class ListItem_NewMemberDay : public Component {
public:
    void ClickReward(); // its page claims it

    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<Text> Text_Day, Text_Reward;
    Ref<Image> Button_Type1_Reward, Button_Type_Reward_Img;
    Ref<SceneObject> Obj_Complete;
    int iStep = 0;                        // the day, from 1, as players and the server count
    int Day() const { return iStep - 1; } // the same from 0, as everything else here does

    ListItem_NewMemberDay() : Component(Steps::None) {}
};

class AttendancePage : public Component {
public:
    virtual void Open() = 0;
    void Renew(); // shows the next day when it has come
    void SetListItem(int day);
    // Takes the reward of that day, and then all others that wait, those of the other pages too. One dialog shows them.
    void ClickReward(const Ref<ListItem_NewMemberDay>& listItem);

    Ref<Text> Text_EventPeriod, Text_Warning;
    List<Ref<::ListItem_NewMemberDay>> ListItem_NewMemberDay; // in the order of the days
    Ref<ScrollView> ScrollRect_Progress;
    Ref<::ListItem_NewMemberDay> tempListItem; // of the last claim

protected:
    using Rewards = Dictionary<int, std::shared_ptr<EventData_2>>;

    AttendancePage() : Component(Steps::None) {}
    virtual enum_EventData Kind() const = 0;
    virtual const Rewards& Days() const = 0;
    virtual int FirstRow() const { return 0; } // that holds a day
    // Where the list scrolls to for a day, from 0 to 1.
    virtual float PlaceOf(int day) const { return static_cast<float>(day) / 7; }
    void OpenLocked(const Ref<SceneObject>& lock, const char* title); // until the first day is reached
    void ShowPeriod(const EventData_1& event, const char* title);
    void ShowDays();
    virtual bool IsReached(const AttendanceEvent& event, int day) const;
    void ShowReceived(); // the claimed reward was given

private:
    struct Gained;
    // Both for the page on which the player has pressed, this one or another. False when nothing was claimed.
    bool Claim(int day, AttendancePage& pressed);
    bool TakeWaiting(AttendancePage& pressed); // the first one
    bool TakeOnOtherPages();
    void TakeNext();
    void ShowGained();

    uint32_t shownProgress = 0;
    Ref<AttendancePage> pressedOn;  // the page for which the last claim was
    std::shared_ptr<Gained> gained; // since a press on this page
};
