// Good guardians (divine beasts) that were joined or drawn wait here for some days. The player keeps them, or pays for
// another guardian of the same grade, at most five times. The server sends the list in pages.
#pragma once

#include "ui/older/OlderRedrawList.h"

class Image;
class SinSuConfirmation;
class SuhoIcon;
class Text;

class ListItem_SinSuRedraw : public OlderRedrawRow {
public:
    void ItemInit() override;
    void ItemSetting(const STRUCT_REDRAWINFO& entry) override;
    void ClickListItem();

    Ref<SuhoIcon> m_SinSuIcon;
    Ref<Text> m_Text_Having, m_Text_RemainTime;
    Ref<SceneObject> m_Image_BotBG, m_Image_Badge;
};

class SinsuInfinityScroll : public OlderRedrawList {
protected:
    const OlderRedraws::Entries& Entries() const override;
    int Chosen() const override;
    void Mark(const Ref<SceneObject>& cell) override;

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
    void ListRedrawItemClick(const OlderRedrawRow& row);
    void Mark(const Ref<SceneObject>& cell); // null: no entry that is chosen is in view

    void ClickConfirm();                       // asks whether to keep the guardian
    void ClickChange();                        // asks whether to pay for another guardian
    void ClickRedrawConfirmation(bool select); // select: the player wants the change

    OlderRedraws::Entries m_RedrawIndexInfos; // the waiting guardians
    int m_SelectedSinSuID = 0;                // the chosen entry; 0: none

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
};
