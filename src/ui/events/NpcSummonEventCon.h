// The page that tells when and where NPCs are summoned: a tab for each time of the day, from five in the morning on.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class DateTime;
class Image;
class Text;
class _TextData_NpcSummonEventInfo;
class _TextData_WarpInfo;

class ListItem_NpcSummonEvent : public Component {
public:
    void SetInfo(const _TextData_NpcSummonEventInfo& info, const std::string& whenHere); // empty while he is
    void ClickDropButton();
    void ClickWarpButton(); // asks first

    Ref<Text> Text_NpcName, Text_Level;
    Ref<Image> Image_NpcPortrait;
    const _TextData_NpcSummonEventInfo* _summonInfo = nullptr;
    const _TextData_WarpInfo* _warpInfo = nullptr;
    std::string when; // he comes: told before the way there is paid

    ListItem_NpcSummonEvent() : Component(Steps::None) {}
};

class NpcSummonEventCon : public Component {
public:
    struct Time {
        int Hour = 0, Minute = 0;
        bool operator==(const Time&) const = default;
    };

    void Open();
    void ClickTimeTab(int index);

    Ref<Text> Text_Title, Text_Period, Text_Now; // whether somebody is there, or who comes next
    List<Ref<Text>> List_TimeTabs;
    List<Ref<ListItem_NpcSummonEvent>> List_NpcSummonEventItems;
    Ref<Image> TimeTabSelect;                    // lies on the chosen tab
    Color AfterTimeTabColor, BeforeTimeTabColor; // of what is over, and of what is still to come
    int delayMinute = 30;                        // for so long a time still counts as coming
    List<Time> List_TimeKeys;                    // of the tabs

    NpcSummonEventCon() : Component(Steps::None) {}

private:
    bool IsOver(const Time& time, const DateTime& now) const;
    void ShowTabs(const DateTime& now);
    void TellNext(const Time& next, const DateTime& now);
};
