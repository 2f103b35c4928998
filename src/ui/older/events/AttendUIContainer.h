// The older window of daily attendance: the rewards of all days and those for coming day after day, with today's stamp.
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
    void StampEffect(bool bEff); // stamps the day now, or only ends that
    void EffStart();
    void EffEnd();

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Day;
    Ref<SceneObject> Image_AttendBg, EFF_Stamp;
    int AttendIDX = 0; // its row of the table

    ListItem_Attend() : Component(Steps::None) {}
};

class AttendUIContainer : public Component {
public:
    void Open();      // asks, unless today's answer is known
    void ChangeDay(); // asks in any case
    void Close();
    void ServerCheckResult(const SP_Attend& answer);
    void OnText_TodayAttend();
    void ClickAttendItem(const Ref<ListItem_Attend>& listItem); // tells what it brings
    void SimpleExplainOff();

    Ref<Text> Text_EventPeriod, Text_Continuous, Text_SimpleExplain, Text_TodayAttend;
    Ref<SceneObject> SimpleExplain, GridLayoutGroup_Attend, GridLayoutGroup_Continuous;
    Ref<ScrollView> AttendScrollRect;
    List<Ref<::ListItem_Attend>> ListItem_Attend, ListItem_Attend_C; // grow as the table needs them
    int Arr1 = 0, Arr2 = 0;                                          // the next free rows

    AttendUIContainer() : Component(Steps::None) {}

private:
    bool bAttendServerCheck() const; // today's answer has come
    void SetListItem(const _TextData_AttendInfo& info, ::ListItem_Attend& listItem, const SP_Attend& answer);
    Routine _SimpleExplainOpen(const _TextData_AttendInfo* info, Ref<SceneObject> row);
    RunningRoutine explaining;
    std::optional<uint32_t> checkedOn; // the day of the last answer, since 1970
};
