/*
 * Runs a window whose tabs for joining stones and for the board share one list of stones, next to
 * a tab for drawing again. A change of tab hides all parts, then opens those of the new tab and
 * moves the shared list to its place there. While the list is locked, the player can neither
 * change the tab nor close the window. Tab holds the open tab, and the buttons, the options for
 * the whole board and the inner info all go by it.
 */
#include "ui/stones/UICon_EightStone.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/NewPieces.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/stones/Control_EightStoneInfo_Combine.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/Control_EightStone_Synthesis.h"

COMPONENT(UICon_EightStone, UICon,
          FIELDS(Button_MainTab, Text_MainTab, Obj_MainTabSelected, Obj_InfoBadge, Go_EightStoneInnerCon_Info,
                 BackImage, Rect_ListCon, ListPlaces, ListCon, ResultCon),
          ACTIONS(ClickMainTab, CheckButton))

static const bool eightStoneHasDots = WindowKinds::RefreshesWith<UICon_EightStone>(
    Refresh::Badges, enum_UICon::UICon_EightStone, [](UICon_EightStone& window) { window.UpdateEightStone_Badge(); });

void UICon_EightStone::Created() {
    // This may stay null, so the uses below check it first.
    SynthesisCon = Object().GetComponentInChildren<Control_EightStone_Synthesis>(true);
}
void UICon_EightStone::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_EightStone)) return;
    UICon::Open();
    // Goes past the check for a locked list that a player's click has to pass, so the window
    // starts on the first tab.
    _ClickMainTab(0);
    Game().networkMain->AskForFailures(RewardType::ZodiacStone);
}
void UICon_EightStone::Close() {
    // This comes before anything is torn down, so a refused close leaves the window as it was.
    if (ListCon->IsLocked()) return;
    if (SynthesisCon) SynthesisCon->Close();
    UICon::Close();
    // The checked stones must be handed over before they are cleared, or none would be reported as
    // seen.
    NewPieces::Seen(enum_UICon::UICon_EightStone, ListCon->_dic_Check_EightStoneIndex);
    ListCon->_dic_Check_EightStoneIndex.Clear();
    Game().AllBuffCheck();
}

void UICon_EightStone::ClickMainTab(int tab) {
    if (!ListCon->IsLocked()) _ClickMainTab(tab);
}
void UICon_EightStone::_ClickMainTab(int tab) {
    Tab = static_cast<EightStoneUITab>(tab);
    UpdateEightStone_Badge();
    PaintTabs(Text_MainTab, Obj_MainTabSelected, tab);
    // Has to come before the switch, since it also hides the list and the panels that the cases
    // open. Through ResetButton it lets all tab buttons take touches again.
    AllOff();
    switch (Tab) {
    case EightStoneUITab::Redraw: {
        const auto panel = Object().GetComponentInChildren<RedrawPanel>(true);
        panel->Open();
        // Unlike other pieces, stones that were joined here can't be drawn again.
        panel->Text_Nothing->SetText(Words("UI.EightStone.Redraw.Never"));
        panel->Text_WhatComes->SetText(Words("UI.EightStone.Redraw.None"));
        break;
    }
    case EightStoneUITab::Synthesis:
        ListCon->Open();
        if (SynthesisCon) SynthesisCon->Open();
        SetRect(BesideJoining);
        break;
    case EightStoneUITab::Info:
        ShowPart(ResultCon, true);
        ListCon->Open();
        SetRect(BesideBoard);
        break;
    default: break;
    }
}
void UICon_EightStone::AllOff() {
    ShowPart(ListCon, false);
    Object().GetComponentInChildren<RedrawPanel>(true)->Close();
    if (SynthesisCon) SynthesisCon->Close();
    ShowPart(ResultCon, false);
    ShowPart(ListCon->AllOption, false);
    ShowPart(Go_EightStoneInnerCon_Info, false);
    ShowPart(BackImage, false);
    ResetButton();
}
void UICon_EightStone::CheckButton(int index) {
    const bool isOpen = Tab == static_cast<EightStoneUITab>(index); // a press may have been ignored, see ClickMainTab
    // The button of the open tab takes no more touches, so a second press can't open the tab anew.
    // For the same press, ClickMainTab has to run before this: it sets Tab, and its reset would
    // otherwise undo this line.
    if (isOpen) Button_MainTab[index]->GetComponent<Image>()->TakesTouches = false;
}
void UICon_EightStone::ResetButton() {
    for (const Ref<Button>& tab : Button_MainTab) tab->GetComponent<Image>()->TakesTouches = true;
}
void UICon_EightStone::SetRect(ListPlace iType) {
    // The list keeps its local placement, so it sits in the new parent as it sat in the old one.
    Rect_ListCon->Object().SetParent(ListPlaces[iType], Keep::Local);
}

void UICon_EightStone::UpdateEightStone_Badge() {
    ShowPart(Obj_InfoBadge, !NewPieces::Of(enum_UICon::UICon_EightStone).Empty());
}
void UICon_EightStone::InnerConActive(bool bActive) {
    // The inner info and the options for the whole board never show together. With bActive false,
    // the board's tab shows BackImage and AllOption, while the joining tab shows none of the
    // three.
    const bool hasOptions = Tab == EightStoneUITab::Info && !bActive; // what is there for all stones of the board
    ShowPart(Go_EightStoneInnerCon_Info, bActive);
    if (!bActive) ListCon->DoublieClickCheck();
    ShowPart(BackImage, hasOptions);
    ShowPart(ListCon->AllOption, hasOptions);
}
void UICon_EightStone::AlphaChange(const Ref<Image>& image, const Ref<Text>& text, bool bCheck) {
    // A true bCheck dims the image and its text, and false restores full strength.
    const float alpha = bCheck ? 0.4f : 1;
    image->SetAlpha(alpha);
    text->SetAlpha(alpha);
}
void UICon_EightStone::AudioSetting(Sound index) {
    // ResultCon is shown only by the Info tab and hidden on each change of tab, so changes to the
    // stones make no sound while another tab is open.
    if (!IsShown(ResultCon)) return;
    switch (index) {
    case Equipped: return Game().SoundEffect("Eightstone_equip_sound_01");
    case Released: return Game().SoundEffect("Eightstone_remove_sound_01");
    case OtherBoard: return Game().SoundEffect("Eightstone_change_sound_01");
    }
}
