/*
 * Shows the new stones that wait for a decision, with the details of the chosen one, and asks
 * before one is kept or changed. Entries are found in m_RedrawIndexInfos by a number of their own,
 * not by the stone, and m_SelectedESID holds the number of the chosen one. ConfirmationTab clears
 * the details and asks for the list, RedrawListUpdate takes it in, and ListRedrawItemClick fills
 * the details from one entry. The buttons look the stone up again through ChosenRow, so they do
 * nothing once that entry is gone.
 */
#include "ui/older/stones/EightStoneConfirmation.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(ListItem_ESRedraw, OlderRedrawRow, FIELDS(m_EightStoneIcon), ACTIONS())
COMPONENT(EightStoneInfinityScroll, OlderRedrawList, FIELDS(), ACTIONS())
COMPONENT(EightStoneConfirmation, OlderRedrawPage,
          FIELDS(m_EightStoneInfinityScroll, m_Text_None, m_Choose, m_Chosen, m_Text_Detail_Name, m_Text_Detail_Effect,
                 m_Text_ESChangeCost, m_Text_ESRemainTime, m_Text_ESRemainCount, m_Text_ConfirmESInfo,
                 m_Text_ConfirmESChangeCost, m_Detail_EightStoneIcon, m_Right_EightStoneIcon, m_Button_Confirm,
                 m_Button_Change),
          ACTIONS(CloseConfirmInfo, ClickConfirm, ClickChange))

// Stones still use the number that now belongs to tablets.
static constexpr ConfirmType EightStones = ConfirmType::Mapae;

// --- A cell

void ListItem_ESRedraw::ShowIcon(int stone) {
    ShowPart(m_EightStoneIcon, stone != 0); // hidden, so that an empty place shows one frame, not two
    if (stone != 0)
        m_EightStoneIcon->SetRedrawIcon(stone);
    else
        m_EightStoneIcon->InitIcon();
}
// Only the key matters here; how many of the stone there are isn't looked at.
bool ListItem_ESRedraw::IsHeld(int stone) const {
    return Game().dicEightStone_HoldData.Contains(stone);
}

// --- The page

EightStoneConfirmation::EightStoneConfirmation() : OlderRedrawPage(EightStones) {}

// Looked up anew at each call and used without a test, so the page has to lie below the window in
// the scene.
EightStoneUIContainer& EightStoneConfirmation::Window() const {
    return *Object().GetComponentInParent<EightStoneUIContainer>();
}
// Null has two causes: the list has no entry with the chosen number, or the item of that entry has
// no row in the table of eight stones.
const _TextData_EightStoneInfo* EightStoneConfirmation::ChosenRow() const {
    const STRUCT_REDRAWINFO* chosen = m_RedrawIndexInfos.Find(m_SelectedESID);
    return chosen ? EightStoneRow(chosen->iItemIndex) : nullptr;
}
// The frame is the one that the list of owned stones uses too. It comes without its caption, since
// a second press on a cell only shows the same details again.
void EightStoneConfirmation::Mark(const Ref<SceneObject>& cell) {
    Window().Mark(cell, false);
}

void EightStoneConfirmation::EmptyConfirmInfo() {
    m_SelectedESID = 0;
    ShowPart(m_Chosen, false);
    ShowPart(m_Choose, true);
    m_Text_Detail_Effect->SetText("");
    ShowPart(m_Detail_EightStoneIcon, false);
    ShowPart(m_Right_EightStoneIcon, false);
    m_Text_ESChangeCost->SetText("0");
    m_Text_ESRemainCount->SetText(Words("EightStoneUIContainer.ConfirmationTab.1219.37"));
    m_Text_ESRemainTime->SetText(Words("EightStoneUIContainer.ConfirmationTab.1220.36"));
    // Without an entry both buttons would find no stone, so they stay dead until
    // ListRedrawItemClick.
    m_Button_Confirm->SetInteractable(false);
    m_Button_Change->SetInteractable(false);
}
void EightStoneConfirmation::CloseConfirmInfo() {
    Mark(nullptr);
    EmptyConfirmInfo();
}
void EightStoneConfirmation::ConfirmationTab() {
    if (const auto badges = OlderBadges()) badges->ChoicesSeen(OlderDot::Stones);
    // ClickTab may have lit this dot just before it called this method, so it is put out here,
    // after that.
    ShowPart(Window().m_ConfirmBadge, false);
    CloseConfirmInfo();
    m_Text_Detail_Name->SetText("");
    // Stands there while the answer is awaited; RedrawListUpdate then hides it if there are
    // entries.
    ShowPart(m_Text_None, true);
    AskAnew();
}

bool EightStoneConfirmation::IsOfItsKind(int thing) const {
    return EightStoneRow(thing) != nullptr;
}
void EightStoneConfirmation::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) {
    // The base goes first, because the next line judges by m_RedrawIndexInfos whether the list is
    // empty.
    OlderRedrawPage::RedrawListUpdate(_reDrawList, _count);
    ShowPart(m_Text_None, m_RedrawIndexInfos.Empty());
}

static std::string TimeLeft(int64_t seconds) {
    // A negative number means that no time is shown but a text of its own; 0 still counts as a
    // time.
    if (seconds < 0) return Words("EightStoneUIContainer.ListRedrawItemClick.1321.40");
    return Words("EightStoneUIContainer.ListRedrawItemClick.1305.36") + TimeLeftText(seconds, TimeForm::InWords);
}

void EightStoneConfirmation::ListRedrawItemClick(const OlderRedrawRow& row) {
    STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(row.m_ID);
    const _TextData_EightStoneInfo* stone = entry ? EightStoneRow(entry->iItemIndex) : nullptr;
    // A missing entry or an item without a row leaves the page as it was, with the earlier choice.
    if (!stone) return;
    entry->iNew = 0;
    m_SelectedESID = row.m_ID;
    // The cells are set again only after iNew and m_SelectedESID have changed, so that they are
    // drawn with both new values.
    m_EightStoneInfinityScroll->SetData();
    ShowPart(m_Chosen, true);
    ShowPart(m_Choose, false);
    m_Text_Detail_Name->SetText(stone->strES_Name);
    PaintInGrade(m_Text_Detail_Name, stone->iES_Grade);
    for (const auto& icon : {m_Detail_EightStoneIcon, m_Right_EightStoneIcon}) {
        ShowPart(icon, true);
        icon->SetIcon(stone->iES_Index);
    }
    m_Text_Detail_Effect->SetText(EightStoneUIContainer::StatsOf(*stone));
    m_Button_Confirm->SetInteractable(true);
    // Keeping was allowed above without a condition; whether a change is possible depends on the
    // entry and is settled here.
    ShowChange(*entry);
}
// The price for another stone, and how long it can be had.
void EightStoneConfirmation::ShowChange(const STRUCT_REDRAWINFO& entry) {
    const std::optional<int> price = OlderRedraws::PriceOf(EightStones, entry);
    // An entry without a price gets a text in place of the number.
    m_Text_ESChangeCost->SetText(price ? PriceLook::CostText(*price, enum_CostType::Gold)
                                       : Words("EightStoneUIContainer.ListRedrawItemClick.1298.40"));
    m_Text_ESRemainTime->SetText(TimeLeft(OlderRedraws::SecondsLeft(entry)));
    m_Text_ESRemainCount->SetText(Words("EightStoneUIContainer.ListRedrawItemClick.1324.37") +
                                  TimesLeftText(OlderRedraws::ChangesLeft(entry)) +
                                  Words("EightStoneUIContainer.ListRedrawItemClick.1324.115"));
    // An empty reason means that the stone can be changed. Otherwise the button goes dead and is
    // given the reason.
    const std::string whyNot = OlderRedraws::WhyNoChange(EightStones, entry);
    m_Button_Change->SetInteractable(whyNot.empty());
    if (!whyNot.empty()) m_Button_Change->SetWhyDead(whyNot);
}

static std::string Named(const _TextData_EightStoneInfo& stone) {
    return "<size=34>" + InGradeColor(stone.iES_Grade, stone.strES_Name) + "</size>";
}
void EightStoneConfirmation::ClickConfirm() {
    const auto* stone = ChosenRow();
    if (!stone) return;
    // Nothing is sent yet: ConfirmCheck gets the player's answer and sends only on a yes.
    OlderQuestion(Named(*stone) + Words("EightStoneUIContainer.ClickConfirm.1350.15") +
                      Words("EightStoneUIContainer.ClickConfirm.1351.20"),
                  {this, &EightStoneConfirmation::ConfirmCheck});
}
void EightStoneConfirmation::ConfirmCheck(bool result) {
    // The number of the entry goes out, not that of the stone, as the same stone can wait in more
    // than one entry.
    if (result) Game().networkMain->SendRedraw(RedrawAnswer::Keep, ToInt(EightStones), m_SelectedESID);
}

void EightStoneConfirmation::ClickChange() {
    const auto* stone = ChosenRow();
    // The entry is read by its number only if ChosenRow found a stone, which proves that it is in
    // the list.
    const std::optional<int> price =
        stone ? OlderRedraws::PriceOf(EightStones, m_RedrawIndexInfos[m_SelectedESID]) : std::nullopt;
    // There can be a price only where there is a stone, so this one test also covers the use of
    // stone below.
    if (!price) return;
    ShowPart(m_ConfirmContainer, true);
    m_Text_ConfirmESChangeCost->SetText(PriceLook::CostText(*price, enum_CostType::Gold));
    m_Text_ConfirmESInfo->SetText(
        Named(*stone) + "<size=28>  " + Words("EightStoneUIContainer.ClickChange.1377.13") + "</size><size=26>" +
        TextColours::WarningText(Words("EightStoneUIContainer.ClickChange.1380.13")) + "</size>");
}
