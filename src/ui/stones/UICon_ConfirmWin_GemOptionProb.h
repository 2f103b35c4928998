// Which options a gem can have, and how likely each is.
#pragma once

#include "ui/framework/UIConBase_Tab.h"

class InfinitScroll;
class _TextData_Gem;
class _TextData_GemOption;

class UICon_ConfirmWin_GemOptionProb : public UIConBase_Tab {
public:
    using UIConBase_Tab::Open;
    void Open(const _TextData_Gem* targetGemInfo, bool isMainOption);
    bool AutoScrollMaintab() const override { return false; }
    bool AutoClickSubtab() const override { return false; }
    void Init() override;
    void SetMainTab(int tabNum) override; // tabNum: 0 for the main option, else the number of another one
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void OnSubtabClick(int subtabIdx);
    void RefreshUI();

    Ref<InfinitScroll> infinitScroll;
    Ref<RectTransform> RectTrans_ScrollView;
    Ref<Text> Text_Title;

private:
    const _TextData_Gem* targetGemInfo = nullptr;
    List<const _TextData_Gem*> subtabGem;
    List<const _TextData_GemOption*> options; // those that raise a skill first
    int optionIdx = -1;  // 0 for the main option, else the number of another one; -1 before the window has opened
    float belowTabs = 0; // the upper end of the list while there are tabs above it
};
