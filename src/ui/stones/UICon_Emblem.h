// The emblems: one page engraves them into items, one joins them, and one moves them from an item to another.
#pragma once

#include "ui/framework/UIConBase_Tab.h"

class Control_Emblem_Equip;
class Control_Emblem_Succession;
class Control_UI;
class InfinitScroll;

class UICon_Emblem : public UIConBase_Tab {
public:
    enum Page { Engraving, Synthesis, Succession }; // its main tabs, and the order of their pages in the layout

    void Open() override;
    void Init() override;
    bool AutoScrollMaintab() const override { return false; }
    void SetMainTab(int tabNum) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void RefreshUI();
    void SelectByItemUnique(uint64_t unique);          // on the page that engraves
    Ref<Control_Emblem_Succession> GetSuccessionCon(); // the page that moves emblems to another item

    // Put frames around what is chosen; null takes a frame away.
    void SetSelectListItem(const Ref<SceneObject>& target) { Frame(Eff_ListItemSelect, target); }
    void SetSelectListItem_Second(const Ref<SceneObject>& target) { Frame(Eff_ListItemSelect_Second, target); }
    // To be called when a row gets another item: puts the frame on the row, or takes it off.
    void MarkRow(const Ref<SceneObject>& row, bool isChosen, bool isSecond = false);
    void SetSelectCenter(const Ref<SceneObject>& target) { Frame(Eff_CenterSelect, target); }
    void SetRightListItem(const Ref<SceneObject>& target) { Frame(Eff_RightSelect, target); }

    Ref<InfinitScroll> infinitScroll;
    Ref<SceneObject> Eff_ListItemSelect, Eff_ListItemSelect_Second, Eff_CenterSelect, Eff_RightSelect;

protected:
    void Created() override;

private:
    void Frame(const Ref<SceneObject>& frame, const Ref<SceneObject>& target);
    List<Ref<Control_UI>> controls; // by main tab
};
