// Good divine beasts that were joined or drawn wait here for some days: the player keeps them, or pays to get another
// of the same grade, five times at most. The server tells them in pages.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Growth.h"
#include "ui/framework/InfiniteScrollBase.h"

class Image;
class SinSuConfirmation;
class SuhoIcon;
class Text;

class ListItem_SinSuRedraw : public Component {
public:
    void ItemInit(); // empty
    void ItemSetting(const STRUCT_REDRAWINFO& entry);
    void ClickListItem();

    Ref<SuhoIcon> m_SinSuIcon;
    Ref<Text> m_Text_Having, m_Text_RemainTime;
    Ref<SceneObject> m_Image_BotBG, m_Image_Badge;
    int m_ID = 0; // the entry; 0 for none

    ListItem_SinSuRedraw() : Component(Steps::None) {}
};

class SinsuInfinityScroll : public InfiniteScrollBase {
public:
    void ScrollInit();
    void DataUpdate(int _redrawCount);
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    Ref<ListItem_SinSuRedraw> GetItem(int _iIndex) const; // none when it isn't in view

private:
    SinSuConfirmation& Owner() const;

    int m_ViewCount = 0, m_RedrawCount = 0; // asked for so far; of all
    bool m_Init = false;                    // has its first page
};

class SinSuConfirmation : public Component {
public:
    void Open();
    void Close();
    void Forget() { m_RedrawIndexInfos.Clear(); }
    void RedrawListUpdate(const List<STRUCT_REDRAWINFO>& _reDrawList, int _count);
    void RedrawItemView(int _iRedrawIndex, int _iItemIndex); // it is another one now
    void ListRedrawItemClick(ListItem_SinSuRedraw& row);
    void ShowMark(); // on the chosen one, while it is in view
    const STRUCT_REDRAWINFO* EntryAt(int place) const;

    void ClickConfirm();                       // keeps it
    void ClickChange();                        // asks whether to pay for another one
    void ClickRedrawConfirmation(bool select); // the answer

    int m_SelectedSinSuID = 0; // the chosen entry
    Ref<SinsuInfinityScroll> m_SinsuInfinityScroll;
    Ref<Text> m_Text_SinSuName, m_Text_SinSuEffText, m_Text_SinSuChangeCost, m_Text_SinSuRemainTime,
        m_Text_SinSuRemainCount;
    Ref<SuhoIcon> m_SinSuIcon;
    Ref<Image> m_Button_Confirm, m_Button_Change;
    Ref<SceneObject> m_ConfirmContainer; // asks before a change
    Ref<Text> m_Text_ConfirmSinSuInfo, m_Text_ConfirmSinSuCost;
    Ref<SceneObject> m_Image_Selected, m_CostCon;
    Ref<Text> m_Text_Choose; // while none is

    SinSuConfirmation() : Component(Steps::None) {}

private:
    Dictionary<int, STRUCT_REDRAWINFO> m_RedrawIndexInfos;
};
