// Good new stones wait here until the player keeps them. Before that he can change each of them a few times. It is a
// page of EightStoneUIContainer.
#pragma once

#include "engine/Component.h"
#include "ui/framework/InfiniteScrollBase.h"
#include "ui/older/OlderRedraws.h"

class Button;
class EightStoneConfirmation;
class EightStoneIcon;
class EightStoneUIContainer;
class Text;
class _TextData_EightStoneInfo;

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

class EightStoneInfinityScroll : public InfiniteScrollBase {
public:
    void ScrollInit();          // empties the list and goes back to its top
    void DataUpdate(int count); // shows so many stones, without scrolling
    void ComputeDataCount() override;
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    void CurrentSelectItem(int _ItemIndex, bool _Select) override;
    Ref<ListItem_ESRedraw> GetItem(int entry) const; // null while no row shows that entry

private:
    EightStoneConfirmation& Owner() const;
    Ref<ListItem_ESRedraw> listItems(int _ItemIndex) const; // the row at that place of the view
};

class EightStoneConfirmation : public Component, public OlderRedrawPage {
public:
    void ConfirmationTab(); // asks the server for the list
    void AskForList() override { ConfirmationTab(); }
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) override;
    void RedrawItemView(int _iRedrawIndex, int _iItemIndex) override;
    void ListRedrawItemClick(const ListItem_ESRedraw& row);
    void MarkRedraw(const Ref<SceneObject>& cell); // null: no entry that is chosen is in view
    void CloseConfirmInfo();                       // no entry is chosen any more

    void ClickConfirm();                       // asks whether to keep the stone
    void ConfirmCheck(bool result);            // result: the player wants to keep the stone
    void ClickChange();                        // asks whether to pay for another stone
    void ClickRedrawConfirmation(bool select); // select: the player wants to pay for another stone

    OlderRedraws::Entries m_RedrawIndexInfos; // good new stones that the player hasn't kept yet
    List<int> m_NotStones;                    // entries of other things than stones, which this page can't show
    int m_SelectedESID = 0;                   // the chosen entry; 0: none

    Ref<EightStoneInfinityScroll> m_EightStoneInfinityScroll;
    Ref<SceneObject> m_Chosen; // holds the details of a stone; m_Choose asks the player to choose one
    Ref<Text> m_Choose, m_Text_None, m_Text_Detail_Name, m_Text_Detail_Effect, m_Text_ESChangeCost, m_Text_ESRemainTime,
        m_Text_ESRemainCount;
    Ref<EightStoneIcon> m_Detail_EightStoneIcon, m_Right_EightStoneIcon;
    Ref<Button> m_Button_Confirm, m_Button_Change;
    Ref<SceneObject> m_ConfirmContainer; // asks before a change
    Ref<Text> m_Text_ConfirmESInfo, m_Text_ConfirmESChangeCost;

    EightStoneConfirmation() : Component(Steps::None) {}

private:
    EightStoneUIContainer& Window() const;
    void EmptyConfirmInfo();
    void ShowChange(const STRUCT_REDRAWINFO& entry);
    const _TextData_EightStoneInfo* ChosenRow() const; // of the chosen entry; null without one
};
