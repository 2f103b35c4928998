// Good new stones wait here until the player keeps them. Before that he can change each of them a few times. It is a
// page of EightStoneUIContainer.
#pragma once

#include "ui/older/OlderRedrawList.h"

class Button;
class EightStoneConfirmation;
class EightStoneIcon;
class EightStoneUIContainer;
class Text;
class _TextData_EightStoneInfo;

class ListItem_ESRedraw : public OlderRedrawRow {
public:
    void ClickListItem();
    void ItemInit() override;
    void ItemSetting(const STRUCT_REDRAWINFO& entry) override;

    Ref<EightStoneIcon> m_EightStoneIcon;
    Ref<Text> m_Text_Having, m_Text_RemainTime;
    Ref<SceneObject> m_Image_BotBG, m_Image_Badge;
};

class EightStoneInfinityScroll : public OlderRedrawList {
protected:
    const OlderRedraws::Entries& Entries() const override;
    int Chosen() const override;
    void Mark(const Ref<SceneObject>& cell) override;

private:
    EightStoneConfirmation& Owner() const;
};

class EightStoneConfirmation : public Component, public OlderRedrawPage {
public:
    void ConfirmationTab(); // asks the server for the list
    void AskForList() override { ConfirmationTab(); }
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) override;
    void RedrawItemView(int _iRedrawIndex, int _iItemIndex) override;
    void ListRedrawItemClick(const OlderRedrawRow& row);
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
