// Good guardians (divine beasts) that were joined or drawn wait here for some days. The player keeps them, or pays for
// another guardian of the same grade, at most five times. The server sends the list in pages.
#pragma once

#include "ui/older/OlderRedrawPage.h"

class Image;
class SuhoIcon;
class Text;

class ListItem_SinSuRedraw : public OlderRedrawRow {
public:
    Ref<SuhoIcon> m_SinSuIcon;

protected:
    void ShowIcon(int guardian) override;
    bool IsHeld(int guardian) const override;
};

class SinsuInfinityScroll : public OlderRedrawList {};

class SinSuConfirmation : public OlderRedrawPage {
public:
    void Open(); // asks the server for the list
    void AskForList() override { Open(); }
    void Close();
    void Forget() { m_RedrawIndexInfos.Clear(); } // drops the list, which the server sends anew each time
    void ListRedrawItemClick(const OlderRedrawRow& row) override;
    int Chosen() const override { return m_SelectedSinSuID; }
    void Mark(const Ref<SceneObject>& cell) override;

    void ClickConfirm(); // asks whether to keep the guardian
    void ClickChange();  // asks whether to pay for another guardian

    int m_SelectedSinSuID = 0; // the chosen entry; 0: none

    Ref<SinsuInfinityScroll> m_SinsuInfinityScroll;
    Ref<Text> m_Text_SinSuName, m_Text_SinSuEffText, m_Text_SinSuChangeCost, m_Text_SinSuRemainTime,
        m_Text_SinSuRemainCount;
    Ref<SuhoIcon> m_SinSuIcon;
    Ref<Image> m_Button_Confirm, m_Button_Change;
    Ref<Text> m_Text_ConfirmSinSuInfo, m_Text_ConfirmSinSuCost;
    Ref<SceneObject> m_Image_Selected, m_CostCon;
    Ref<Text> m_Text_Choose; // shown while no guardian is chosen

    SinSuConfirmation();

protected:
    OlderRedrawList& Cells() const override { return *m_SinsuInfinityScroll; }
};
