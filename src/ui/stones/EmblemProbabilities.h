// Two windows: how likely each option of an emblem is, and how likely each kind of slot. Both are parts of the page
// that opens them.
#pragma once

#include "protocol/enums/Items.h"
#include "ui/framework/UIConBase_Tab.h"

class InfinitScroll;
class _TextData_Emblem;
class _TextData_EmblemOption;

class UICon_ConfirmWin_EmblemOptionProb : public UIConBase_Tab {
public:
    using UIConBase_Tab::Open;
    void Open(const _TextData_Emblem& emblemInfo);
    bool AutoScrollMaintab() const override { return false; }
    bool AutoClickSubtab() const override { return false; }
    void Init() override;
    void SetMainTab(int tabNum) override; // tabNum: a shape, the first is 0
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> infinitScroll;

private:
    void RefreshUI();
    List<const _TextData_EmblemOption*> optionPool;
    int curShape = 1, curRank = 1; // these count from 1
};

// How likely a slot is of each kind.
class EmblemSlotChances : public Component {
public:
    EmblemSlotChances() : Component(Steps::None) {}
    List<Ref<Text>> Texts_Type; // the slot's name, how likely it is open, and the shapes
};
class UICon_ConfirmWin_EmblemSlotProb : public UIConBase_Tab {
public:
    using UIConBase_Tab::Open;
    void Open(int detailType, int rank); // of items: their ItemDetailType and their grade
    bool AutoScrollMaintab() const override { return false; }
    bool AutoClickSubtab() const override { return false; }
    bool MainTabColorChange() const override { return false; } // the tabs keep the colours of the grades
    void Init() override;
    void SetMainTab(int tabNum) override; // tabNum: a grade, the first is 0

    List<Ref<EmblemSlotChances>> Rows_Slot;

private:
    void RefreshUI();
    List<int> subtabTypes; // the kinds of items
    int curDetailType = static_cast<int>(ItemDetailType::SWORD), curRank = 1;
};
