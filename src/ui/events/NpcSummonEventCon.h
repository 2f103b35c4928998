// The page of the event window that shows when and where special NPCs appear. It has a tab for each time of the day,
// beginning when a day of players does.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/Limits.h"

class Image;
class Text;
class _TextData_NpcSummonEventInfo;
class _TextData_WarpInfo;

class ListItem_NpcSummonEvent : public Component {
public:
    // whenHere: when the NPC comes; empty while he is there.
    void SetInfo(const _TextData_NpcSummonEventInfo& info, const std::string& whenHere);
    void ClickDropButton();
    void ClickWarpButton(); // asks whether to travel to the NPC

    Ref<Text> Text_NpcName, Text_Level;
    Ref<Image> Image_NpcPortrait;
    const _TextData_NpcSummonEventInfo* _summonInfo = nullptr;
    const _TextData_WarpInfo* _warpInfo = nullptr;
    std::string when; // when the NPC comes; shown in the question before the player pays for the way

    ListItem_NpcSummonEvent() : Component(Steps::None) {}
};

class NpcSummonEventCon : public Component {
public:
    struct Time {
        int Hour = 0, Minute = 0;
        bool operator==(const Time&) const = default;
    };

    void Open();
    void Renew(); // the same tab as time goes on
    void ClickTimeTab(int index);

    Ref<Text> Text_Title, Text_Period, Text_Now; // Text_Now: until when an NPC is there, or when the next one comes
    List<Ref<Text>> List_TimeTabs;
    List<Ref<ListItem_NpcSummonEvent>> List_NpcSummonEventItems;
    Ref<Image> TimeTabSelect;                    // marks the chosen tab
    Color AfterTimeTabColor, BeforeTimeTabColor; // colours for times that are over, and for all others
    int delayMinute = Limits::SummonedStay;      // how many minutes the NPCs stay
    List<Time> List_TimeKeys;                    // the time of each tab

    NpcSummonEventCon() : Component(Steps::None) {}

private:
    int ShowTimes(); // what is over, and who comes next; returns the tab of that time
    uint32_t LeavesAt(const Time& time, uint32_t now) const; // both as server time
    bool IsOver(const Time& time, uint32_t now) const;
    void ShowTabs(uint32_t now);
    void TellNext(const Time& next, uint32_t now);

    int chosenTime = -1; // the chosen tab
};
