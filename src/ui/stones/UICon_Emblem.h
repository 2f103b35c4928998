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

    // --- Frames around what is chosen
    // For each cell of the list that is filled: puts the frame around it, or takes the frame off it if its item isn't
    // the chosen one. The second frame is for the material.
    void SetSelectListItem(SceneObject& cell, bool isChosen) { FrameCell(Eff_ListItemSelect, cell, isChosen); }
    void SetSelectListItem_Second(SceneObject& cell, bool isChosen) {
        FrameCell(Eff_ListItemSelect_Second, cell, isChosen);
    }
    // A slot of the item, and an emblem; null takes the frame away.
    void SetSelectCenter(const Ref<SceneObject>& target) { Frame(Eff_CenterSelect, target); }
    void SetRightListItem(const Ref<SceneObject>& target) { Frame(Eff_RightSelect, target); }

    Ref<InfinitScroll> infinitScroll;
    Ref<SceneObject> Eff_ListItemSelect, Eff_ListItemSelect_Second, Eff_CenterSelect, Eff_RightSelect;

protected:
    void Created() override;

private:
    void Frame(const Ref<SceneObject>& frame, const Ref<SceneObject>& target);
    void FrameCell(const Ref<SceneObject>& frame, SceneObject& cell, bool isChosen);
    List<Ref<Control_UI>> controls; // by main tab
};
