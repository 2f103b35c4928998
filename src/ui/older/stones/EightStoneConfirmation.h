// Good new stones wait here until the player keeps them. Before that he can change each of them a few times. It is a
// page of EightStoneUIContainer.
#pragma once

#include "ui/older/OlderRedrawPage.h"

class Button;
class EightStoneIcon;
class EightStoneUIContainer;
class Text;
class _TextData_EightStoneInfo;

class ListItem_ESRedraw : public OlderRedrawRow {
public:
    Ref<EightStoneIcon> m_EightStoneIcon;

protected:
    void ShowIcon(int stone) override;
    bool IsHeld(int stone) const override;
};

class EightStoneInfinityScroll : public OlderRedrawList {};

class EightStoneConfirmation : public OlderRedrawPage {
public:
    void ConfirmationTab(); // asks the server for the list
    void AskForList() override { ConfirmationTab(); }
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) override;
    void ListRedrawItemClick(const OlderRedrawRow& row) override;
    int Chosen() const override { return m_SelectedESID; }
    void Mark(const Ref<SceneObject>& cell) override;
    void CloseConfirmInfo(); // no entry is chosen any more

    void ClickConfirm();            // asks whether to keep the stone
    void ConfirmCheck(bool result); // result: the player wants to keep the stone
    void ClickChange();             // asks whether to pay for another stone

    int m_SelectedESID = 0; // the chosen entry; 0: none

    Ref<EightStoneInfinityScroll> m_EightStoneInfinityScroll;
    Ref<SceneObject> m_Chosen; // holds the details of a stone; m_Choose asks the player to choose one
    Ref<Text> m_Choose, m_Text_None, m_Text_Detail_Name, m_Text_Detail_Effect, m_Text_ESChangeCost, m_Text_ESRemainTime,
        m_Text_ESRemainCount;
    Ref<EightStoneIcon> m_Detail_EightStoneIcon, m_Right_EightStoneIcon;
    Ref<Button> m_Button_Confirm, m_Button_Change;
    Ref<Text> m_Text_ConfirmESInfo, m_Text_ConfirmESChangeCost;

    EightStoneConfirmation();

protected:
    OlderRedrawList& Cells() const override { return *m_EightStoneInfinityScroll; }
    bool IsOfItsKind(int thing) const override;

private:
    EightStoneUIContainer& Window() const;
    void EmptyConfirmInfo();
    void ShowChange(const STRUCT_REDRAWINFO& entry);
    const _TextData_EightStoneInfo* ChosenRow() const; // of the chosen entry; null without one
};
