// Shows how likely each option is for a piece of a record.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class _TextData_RecordOption;

class UICon_ConfirmWin_RecordOptionProb : public UICon {
public:
    using UICon::Open;
    void Open(int groupIndex); // for an unknown group the list stays unchanged
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> infinitScroll;

private:
    List<_TextData_RecordOption*> options;
};
