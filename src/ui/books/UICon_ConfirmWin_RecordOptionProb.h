// Chances of the options that a piece of a record can get.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class _TextData_RecordOption;

class UICon_ConfirmWin_RecordOptionProb : public UICon {
public:
    using UICon::Open;
    void Open(int groupIndex); // an unknown group leaves the list as it was
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> infinitScroll;

private:
    List<_TextData_RecordOption*> options;
};
