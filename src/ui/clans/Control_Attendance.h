// What members get when many of them came the day before.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Text;

class ListItem_MunpaAttendance : public ListItem {
public:
    void SetItem(int index); // in the table; hidden without such a reward

    Ref<Text> Text_AttendCount;
    Ref<ItemIcon_New> RewardItem;
};

class Control_Attendance : public UICon {
public:
    using UICon::Open;
    void Open(int iYesterdayAttCnt);

    Ref<Text> Text_Yesterday;
    List<Ref<ListItem_MunpaAttendance>> ListItem_MunpaAttReward; // one for every ten members
    Ref<SceneObject> Image_Selected;
};
