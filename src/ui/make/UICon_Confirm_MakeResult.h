// The result of making items: how often it went very well, well, or failed.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_MakeResult;

class UICon_Confirm_MakeResult : public UICon {
public:
    // Opens it. makeindex: the recipe; the others say how many tries went well, failed, and went very well.
    void Result(int makeindex, int successcnt, int failcnt, int perpectCount);
    void OpenSound() override;
    void Close() override;

    List<Ref<ListItem_MakeResult>> List_MakeItem_Result; // if more are needed, they are copied from the first one

private:
    void UpdateUI(int index, int successcnt, int failcnt, int perpectcnt);
};
