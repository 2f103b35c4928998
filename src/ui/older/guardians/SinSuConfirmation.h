// Good guardians (divine beasts) that were joined or drawn wait here for some days. The player keeps them, or pays for
// another guardian of the same grade, at most five times. The server sends the list in pages.
#pragma once

#include "engine/Component.h"
#include "ui/framework/InfiniteScrollBase.h"
#include "ui/older/OlderRedraws.h"

class Image;
class SinSuConfirmation;
class SuhoIcon;
class Text;

class ListItem_SinSuRedraw : public Component {
public:
    void ItemInit(); // empties the row
    void ItemSetting(const STRUCT_REDRAWINFO& entry);
    void ClickListItem();

    Ref<SuhoIcon> m_SinSuIcon;
    Ref<Text> m_Text_Having, m_Text_RemainTime;
    Ref<SceneObject> m_Image_BotBG, m_Image_Badge;
    int m_ID = 0; // the number of the waiting guardian's entry; 0: none

    ListItem_SinSuRedraw() : Component(Steps::None) {}
};

class SinsuInfinityScroll : public InfiniteScrollBase {
public:
    void ScrollInit();                 // empties the list and goes back to its top
    void DataUpdate(int _redrawCount); // shows so many guardians, without scrolling
    void ComputeDataCount() override;
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    void CurrentSelectItem(int _ItemIndex, bool _Select) override;
    Ref<ListItem_SinSuRedraw> GetItem(int _iIndex) const; // null when the entry isn't in view

private:
    SinSuConfirmation& Owner() const;
};

class SinSuConfirmation : public Component, public OlderRedrawPage {
public:
    void Open(); // asks the server for the list
    void AskForList() override { Open(); }
    void Close();
    void Forget() { m_RedrawIndexInfos.Clear(); } // drops the list, which the server sends anew each time
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) override;
    void RedrawItemView(int _iRedrawIndex, int _iItemIndex) override;
    void ListRedrawItemClick(ListItem_SinSuRedraw& row);
    void Mark(const Ref<SceneObject>& cell); // null: no entry that is chosen is in view
    const STRUCT_REDRAWINFO* EntryAt(int place) const { return OlderRedraws::At(m_RedrawIndexInfos, place); }

    void ClickConfirm();                       // asks whether to keep the guardian
    void ClickChange();                        // asks whether to pay for another guardian
    void ClickRedrawConfirmation(bool select); // select: the player wants the change

    int m_SelectedSinSuID = 0; // the chosen entry; 0: none
    Ref<SinsuInfinityScroll> m_SinsuInfinityScroll;
    Ref<Text> m_Text_SinSuName, m_Text_SinSuEffText, m_Text_SinSuChangeCost, m_Text_SinSuRemainTime,
        m_Text_SinSuRemainCount;
    Ref<SuhoIcon> m_SinSuIcon;
    Ref<Image> m_Button_Confirm, m_Button_Change;
    Ref<SceneObject> m_ConfirmContainer; // asks before a change
    Ref<Text> m_Text_ConfirmSinSuInfo, m_Text_ConfirmSinSuCost;
    Ref<SceneObject> m_Image_Selected, m_CostCon;
    Ref<Text> m_Text_Choose; // shown while no guardian is chosen

    SinSuConfirmation() : Component(Steps::None) {}

private:
    OlderRedraws::Entries m_RedrawIndexInfos; // the waiting guardians, by the number of their entry
};
