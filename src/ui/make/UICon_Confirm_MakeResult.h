// What has been made: how often it went very well, well or wrong.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_MakeResult;

class UICon_Confirm_MakeResult : public UICon {
public:
    void Result(int makeindex, int successcnt, int failcnt, int perpectCount);
    void OpenSound() override;
    void Close() override;

    List<Ref<ListItem_MakeResult>> List_MakeItem_Result; // further ones are copies of the first

private:
    void UpdateUI(int index, int successcnt, int failcnt, int perpectcnt);
};
