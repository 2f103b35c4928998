// Lists what each step of awakening gives to a guardian or transform.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ListItem_AwakenOptionList;

class UICon_Confirm_AwakenOption_List : public UICon {
public:
    using UICon::Open;
    void Open(int iType, int iIndex); // iType: an enum_AwakenType

    List<Ref<ListItem_AwakenOptionList>> _List_OptionList;
};
