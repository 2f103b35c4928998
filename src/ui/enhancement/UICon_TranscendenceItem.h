// The window in which the player turns items into better ones. On the left it lists the recipes by main tab, part of
// equipment and class; recipes that he can make now come first. On the right it shows the chosen recipe.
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
    void UpdateSubTab(); // called when the player has chosen another class
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_TranscendenceItem>& listItem, int index); // index: the recipe's key
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void UpdateList(); // sorts and shows the same recipes anew, after an attempt
    void ShowBadges(); // shows the red dots of the tabs

    Ref<TranscendenceItemCon> _TranscendenceItemCon;
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> _MainTabLine;
    List<Ref<ListItem_CommonSubTab>> _SubTabObject;
    Ref<InfinitScroll> infinitScroll;
    Ref<Dropdown> _JobDropBox;

private:
    void SettingSubTab();
    void FillList();

    Dictionary<int, List<_TextData_TranscendenceItemInfo*>> recipesByKind; // by the kind of what they make
    int _MainTab = 0;
    Ref<ListItem_CommonSubTab> subTab;                             // null if the main tab has no recipes
    List<_TextData_TranscendenceItemInfo*> _TranscendenceItemList; // the recipes that the list shows
    RowSelection<int> selection;
};
