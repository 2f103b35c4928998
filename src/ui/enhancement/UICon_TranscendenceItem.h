// Turns items into better ones. At the left the recipes by main tab, part and job, those first that can be made now; at
// the right the workbench with the chosen one.
#pragma once

#include "ui/framework/RowSelection.h"
#include "ui/framework/UICon.h"

class Dropdown;
class InfinitScroll;
class ListItem_CommonSubTab;
class ListItem_TranscendenceItem;
class Text;
class TranscendenceItemCon;
class _TextData_TranscendenceItemInfo;

class UICon_TranscendenceItem : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickMainTab(int Tab);
    void ClickSubTab(const Ref<ListItem_CommonSubTab>& SubTab);
    void UpdateSubTab(); // another job was chosen
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_TranscendenceItem>& listItem, int index);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void UpdateList(); // the same recipes, after something has changed
    void ShowBadges(); // on the tabs

    Ref<TranscendenceItemCon> _TranscendenceItemCon;
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> _MainTabLine;
    List<Ref<ListItem_CommonSubTab>> _SubTabObject;
    Ref<InfinitScroll> infinitScroll;
    Ref<Dropdown> _JobDropBox;

private:
    void SettingSubTab();
    void FillList();
    bool IsForChosenJob(const _TextData_TranscendenceItemInfo& recipe) const;

    int _MainTab = 0;
    Ref<ListItem_CommonSubTab> subTab; // none when the main tab has no recipe
    List<_TextData_TranscendenceItemInfo*> _TranscendenceItemList;
    RowSelection<int> selection;
};
