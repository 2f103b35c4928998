/*
 * Runs the tab where waiting guardians are kept or exchanged. Open clears the old choice and
 * details and asks for the list again; a click on a cell then reaches ListRedrawItemClick, which
 * fills the details from the entry in m_RedrawIndexInfos. That click also stores the entry's id in
 * m_SelectedSinSuID, and both buttons look the entry up again by this id, so they do nothing if it
 * has gone from the list.
 */
#include "ui/older/guardians/SinSuConfirmation.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/guardians/SinSuUIContainer.h"

COMPONENT(ListItem_SinSuRedraw, OlderRedrawRow, FIELDS(m_SinSuIcon), ACTIONS())
COMPONENT(SinsuInfinityScroll, OlderRedrawList, FIELDS(), ACTIONS())
COMPONENT(SinSuConfirmation, OlderRedrawPage,
          FIELDS(m_SinsuInfinityScroll, m_Text_SinSuName, m_Text_SinSuEffText, m_Text_SinSuChangeCost,
                 m_Text_SinSuRemainTime, m_Text_SinSuRemainCount, m_SinSuIcon, m_Button_Confirm, m_Button_Change,
                 m_Text_ConfirmSinSuInfo, m_Text_ConfirmSinSuCost, m_Image_Selected, m_CostCon, m_Text_Choose),
          ACTIONS(ClickConfirm, ClickChange))

static constexpr ConfirmType Kind = ConfirmType::Sinsu;

// --- A cell

void ListItem_SinSuRedraw::ShowIcon(int guardian) {
    ShowPart(m_SinSuIcon, guardian != 0);
    if (guardian != 0) m_SinSuIcon->SetIcon(guardian);
}
bool ListItem_SinSuRedraw::IsHeld(int guardian) const {
    return Game().dicSinSu_HoldData.Contains(guardian);
}

// --- The tab

SinSuConfirmation::SinSuConfirmation() : OlderRedrawPage(Kind) {}

// AskForList leads here too, so asking for the list anew also drops the choice. Everything that
// describes a chosen guardian is blanked and both buttons are disabled until a cell is clicked.
void SinSuConfirmation::Open() {
    Object().SetActive(true);
    m_SelectedSinSuID = 0;
    ShowPart(m_ConfirmContainer, false);
    m_Text_SinSuName->SetText("");
    m_Text_SinSuEffText->SetText("");
    ShowPart(m_SinSuIcon, false);
    m_Text_SinSuRemainCount->SetText("");
    m_Text_SinSuRemainTime->SetText("");
    ShowPart(m_CostCon, false);
    ShowPart(m_Text_Choose, true);
    SetUsable(m_Button_Confirm, false);
    SetUsableUnless(m_Button_Change, "UI.SINSU.CHOOSE");
    Mark(nullptr);
    AskAnew();
}
// Drops the choice but keeps the received entries; those go when the window closes and calls
// Forget.
void SinSuConfirmation::Close() {
    m_SelectedSinSuID = 0;
    Object().SetActive(false);
}

void SinSuConfirmation::Mark(const Ref<SceneObject>& cell) {
    MoveMark(m_Image_Selected, cell, &Object());
}

void SinSuConfirmation::ListRedrawItemClick(const OlderRedrawRow& row) {
    // The row's id names an entry of the list, not a guardian; the guardian is the entry's
    // iItemIndex. The two numbers must not be mixed up: requests take the first, icons and Spirits
    // the second.
    STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(row.m_ID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    if (!spirit) return;
    m_SelectedSinSuID = row.m_ID;
    // entry points into the stored list, so this clears the mark in the list itself. SetData has
    // to follow, or the cells would not learn of it.
    entry->iNew = 0;
    m_SinsuInfinityScroll->SetData();
    m_Text_SinSuName->SetText(SinSuUIContainer::NameOf(*spirit));
    m_Text_SinSuEffText->SetText(SinSuUIContainer::EffectsOf(*spirit));
    ShowPart(m_SinSuIcon, true);
    m_SinSuIcon->SetIcon(entry->iItemIndex);
    ShowPart(m_CostCon, true);
    ShowPart(m_Text_Choose, false);

    // Without a price the text says that a change is impossible, and ClickChange returns early for
    // the same reason.
    const std::optional<int> price = OlderRedraws::PriceOf(Kind, *entry);
    m_Text_SinSuChangeCost->SetText(price ? PriceLook::CostText(*price, enum_CostType::Gold)
                                          : Words("SYSTEM.IMPOSSIBILITY"));
    // Only a negative number means that the time is over; exactly 0 seconds is still shown as time
    // left.
    const int64_t left = OlderRedraws::SecondsLeft(*entry);
    m_Text_SinSuRemainTime->SetText(left < 0 ? Words("UI.SINSU.REMAIN_TIME_OVER")
                                             : Words("UI.SINSU.REMAIN_TIME") + TimeLeftText(left, TimeForm::InWords));
    m_Text_SinSuRemainCount->SetText(
        ReplaceAll(Words("UI.SINSU.REMAIN_COUNT"), "<COUNT>", TimesLeftText(OlderRedraws::ChangesLeft(*entry))));
    SetUsableUnlessText(m_Button_Change, OlderRedraws::WhyNoChange(Kind, *entry));
    SetUsable(m_Button_Confirm, true);
}

// --- Keeping or changing a guardian

void SinSuConfirmation::ClickConfirm() {
    const STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(m_SelectedSinSuID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    if (!spirit) return;
    OlderQuestion(SinSuUIContainer::NameOf(*spirit) + Words("UI.Sinsu.Redraw.MSG.1") + "\n\n" +
                      Words("UI.Sinsu.Redraw.MSG.2"),
                  [chosen = m_SelectedSinSuID](bool confirm) {
                      // The id was copied when the question was asked, so the answer concerns that
                      // entry even if another one has been chosen since.
                      if (confirm) Game().networkMain->SendRedraw(RedrawAnswer::Keep, ToInt(Kind), chosen);
                  });
}

void SinSuConfirmation::ClickChange() {
    const STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(m_SelectedSinSuID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    // The price is worked out afresh from the entry rather than taken from the text on show. A
    // missing entry gives no price either, so the test below covers both.
    const std::optional<int> price = entry ? OlderRedraws::PriceOf(Kind, *entry) : std::nullopt;
    if (!spirit || !price) return;
    // This only fills and shows the question; nothing is sent to the server here.
    ShowPart(m_ConfirmContainer, true);
    m_Text_ConfirmSinSuCost->SetText(PriceLook::CostText(*price, enum_CostType::Gold));
    m_Text_ConfirmSinSuInfo->SetText(SinSuUIContainer::NameOf(*spirit) + Words("UI.Sinsu.Redraw.MSG.3") + "\n\n" +
                                     spirit->Name + Words("UI.Sinsu.Redraw.MSG.4"));
}
