// The rewards for all members if many of them were in the game the day before.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Text;

class ListItem_MunpaAttendance : public ListItem {
public:
    void SetItem(int index); // index: in the table; if there is no such reward, the row is hidden

    Ref<Text> Text_AttendCount;
    Ref<ItemIcon_New> RewardItem;
};

class Control_Attendance : public UICon {
public:
    using UICon::Open;
    void Open(int iYesterdayAttCnt); // how many members were in the game the day before

    Ref<Text> Text_Yesterday;
    List<Ref<ListItem_MunpaAttendance>> ListItem_MunpaAttReward; // one for each step of ten members
    Ref<SceneObject> Image_Selected;                             // marks the reward that was reached
};
