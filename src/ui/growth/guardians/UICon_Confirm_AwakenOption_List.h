// What each step of a guardian's or a transform's awakening gives. Its source is that of UICon_Confirm_Awaken.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ListItem_AwakenOptionList;

class UICon_Confirm_AwakenOption_List : public UICon {
public:
    using UICon::Open;
    void Open(int iType, int iIndex); // enum_AwakenType

    List<Ref<ListItem_AwakenOptionList>> _List_OptionList;
};
