// The older window of daily attendance: the rewards for each day and for days in a row, with a stamp on today.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon;
class ScrollView;
class Text;
class _TextData_AttendInfo;
struct SP_Attend;

class ListItem_Attend : public Component {
public:
    void ClickInfo();
    void StampEffect(bool bEff); // bEff: stamps the day now; otherwise only ends a stamp that is being shown
    void EffStart();             // the stamp comes down
    void EffEnd();               // it has left its mark

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Day;
    Ref<SceneObject> Image_AttendBg, EFF_Stamp; // the mark of a day that was attended; the stamp while it comes down
    int AttendIDX = 0;                          // the day's row in the table

    ListItem_Attend() : Component(Steps::None) {}
};

class AttendUIContainer : public Component {
public:
    void Open();      // asks the server, unless it has answered today
    void ChangeDay(); // when a new day begins while the window is open: asks the server again
    void Close();
    void Step() override;
    void ServerCheckResult(const SP_Attend& answer);
    void OnText_TodayAttend(); // says, a while after the answer, that today is attended
    void ClickAttendItem(const Ref<ListItem_Attend>& listItem); // tells the day's reward
    void SimpleExplainOff();

    Ref<Text> Text_EventPeriod, Text_Continuous, Text_SimpleExplain, Text_TodayAttend;
    Ref<SceneObject> SimpleExplain, GridLayoutGroup_Attend, GridLayoutGroup_Continuous;
    Ref<ScrollView> AttendScrollRect;
    // Single days, and days in a row. Both grow with the number of days in the table.
    List<Ref<::ListItem_Attend>> ListItem_Attend, ListItem_Attend_C;

private:
    bool bAttendServerCheck() const; // whether the server has answered today
    void SetListItem(const _TextData_AttendInfo& info, ::ListItem_Attend& listItem, const SP_Attend& answer);
    Routine _SimpleExplainOpen(const _TextData_AttendInfo* info, Ref<SceneObject> row);
    RunningRoutine explaining;
    std::optional<uint32_t> checkedOn; // the day of the last answer, counted from 1970
};
