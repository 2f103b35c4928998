// Chances of the results of a draw. Its source is DrawProbabilities.cpp.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class _TextData_GachaRateInfo;

class UICon_Confirm_GachaProb : public UICon {
public:
    using UICon::Open;
    void Open(int index); // index: a group in the table of draws
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<::InfinitScroll> infinitScroll;

private:
    List<const _TextData_GachaRateInfo*> rows; // in the reverse order of the table
};
