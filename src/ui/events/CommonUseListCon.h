// The page of today's bonuses.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;
struct EventData_1;
enum class enum_EventData : int32_t;

class ListItem_Event_Common : public Component {
public:
    Ref<Text> Text_EventName, Text_EventPeriod, Text_EventExplain;
    int iType = 0; // the kind of bonus

    ListItem_Event_Common() : Component(Steps::None) {}
};

class CommonUseListCon : public Component {
public:
    void Open(enum_EventData data);
    void SetListItem(int arr, const EventData_1& _data);

    List<Ref<::ListItem_Event_Common>> ListItem_Event_Common;

    CommonUseListCon() : Component(Steps::None) {}
};
