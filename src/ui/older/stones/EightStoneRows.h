// Rows of the older window of eight stones. They show a stone and pass presses on to the window.
#pragma once

#include "engine/Component.h"
#include "ui/framework/InfiniteScrollBase.h"

class EightStoneIcon;
class EightStoneUIContainer;
class Text;
struct STRUCT_REDRAWINFO;

// A stone that the player owns.
class ListItem_ESHold : public Component {
public:
    void ClickListItem();

    int ID = 0; // the stone; 0: the row is empty
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<Text> Text_Cnt;
    Ref<SceneObject> Image_Badge;

    ListItem_ESHold() : Component(Steps::None) {}
};

// A place where a stone can be set.
class ListItem_ESRegist : public Component {
public:
    void ClickListItem();

    int ID = 0;                 // the stone; 0: the place is empty
    Ref<SceneObject> Image_Loc; // shows which stone belongs here while there is none
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<SceneObject> ItemCover; // shines when a stone is set here

    ListItem_ESRegist() : Component(Steps::None) {}
};

// A stone that is going to be joined.
class ListItem_ESCombine : public Component {
public:
    void ClickListItem(); // takes one of them out

    int ID = 0, CombineCnt = 0; // the stone, 0 for none; how many of it
    Ref<SceneObject> Button_ES;
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<Text> Text_Cnt;

    ListItem_ESCombine() : Component(Steps::None) {}
};

// A stone that the player can still change for another before he keeps it.
class ListItem_ESRedraw : public Component {
public:
    void ClickListItem();
    void ItemInit(); // empties the row
    void ItemSetting(const STRUCT_REDRAWINFO& entry);

    int m_ID = 0; // the number of the waiting stone's entry; 0: none
    Ref<EightStoneIcon> m_EightStoneIcon;
    Ref<Text> m_Text_Having, m_Text_RemainTime;
    Ref<SceneObject> m_Image_BotBG, m_Image_Badge;

    ListItem_ESRedraw() : Component(Steps::None) {}
};

// The list of stones that can be changed.
class EightStoneInfinityScroll : public InfiniteScrollBase {
public:
    void ScrollInit();          // empties the list and goes back to its top
    void DataUpdate(int count); // shows so many stones, without scrolling
    void ComputeDataCount() override;
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    void CurrentSelectItem(int _ItemIndex, bool _Select) override;
    Ref<ListItem_ESRedraw> GetItem(int entry) const; // null while no row shows that entry

private:
    Ref<ListItem_ESRedraw> listItems(int _ItemIndex) const; // the row at that place of the view
};
