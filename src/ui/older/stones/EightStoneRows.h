// The rows of the older window of eight stones. They hold what they show and hand presses to the window.
#pragma once

#include "engine/Component.h"
#include "ui/framework/InfiniteScrollBase.h"

class EightStoneIcon;
class EightStoneUIContainer;
class Text;
struct STRUCT_REDRAWINFO;

// A stone that the player has.
class ListItem_ESHold : public Component {
public:
    void ClickListItem();

    int ID = 0;
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<Text> Text_Cnt;
    Ref<SceneObject> Image_Badge;

    ListItem_ESHold() : Component(Steps::None) {}
};

// A place for a stone.
class ListItem_ESRegist : public Component {
public:
    void ClickListItem();

    int ID = 0; // 0 empty
    Ref<SceneObject> Image_Loc;
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<SceneObject> ItemCover; // shines while a stone comes in

    ListItem_ESRegist() : Component(Steps::None) {}
};

// What is joined.
class ListItem_ESCombine : public Component {
public:
    void ClickListItem();

    int ID = 0, CombineCnt = 0;
    Ref<SceneObject> Button_ES;
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<Text> Text_Cnt;

    ListItem_ESCombine() : Component(Steps::None) {}
};

// A stone that can still be changed for another.
class ListItem_ESRedraw : public Component {
public:
    void ClickListItem();
    void ItemInit();
    void ItemReIcon(); // draws its picture again
    void ItemSetting(int _ID, int _IconID, int _iNew);
    void ShowTime(const STRUCT_REDRAWINFO& record); // left to change it
    void BadgeOff();

    int m_ID = 0, m_IconID = 0; // its record and the stone
    Ref<EightStoneIcon> m_EightStoneIcon;
    Ref<Text> m_Text_Having, m_Text_RemainTime;
    Ref<SceneObject> m_Image_BotBG, m_Image_Badge;

    ListItem_ESRedraw() : Component(Steps::None) {}
};

// The list of those.
class EightStoneInfinityScroll : public InfiniteScrollBase {
public:
    void ScrollInit(const Ref<EightStoneUIContainer>& owner);
    void Init() override;
    void ScrollSetting(int count); // from the top
    void DataUpdate(int count);    // where it stands
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    Ref<ListItem_ESRedraw> GetItem(int unique) const; // none while no row shows it
    void SelectItem(const Ref<ListItem_ESRedraw>& row);

    bool m_Init = false; // knows how many there are
    int m_SelectItemUnique = 0;

private:
    void SetCounts(int count);

    Ref<EightStoneUIContainer> m_EightStoneUI;
    List<Ref<ListItem_ESRedraw>> listItems;
};
