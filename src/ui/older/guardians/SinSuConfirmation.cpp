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
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/guardians/SinSuUIContainer.h"

COMPONENT(ListItem_SinSuRedraw, OlderRedrawRow,
          FIELDS(m_SinSuIcon, m_Text_Having, m_Text_RemainTime, m_Image_BotBG, m_Image_Badge), ACTIONS(ClickListItem))
COMPONENT(SinsuInfinityScroll, OlderRedrawList, FIELDS(), ACTIONS())
COMPONENT(SinSuConfirmation, Component,
          FIELDS(m_SinsuInfinityScroll, m_Text_SinSuName, m_Text_SinSuEffText, m_Text_SinSuChangeCost,
                 m_Text_SinSuRemainTime, m_Text_SinSuRemainCount, m_SinSuIcon, m_Button_Confirm, m_Button_Change,
                 m_ConfirmContainer, m_Text_ConfirmSinSuInfo, m_Text_ConfirmSinSuCost, m_Image_Selected, m_CostCon,
                 m_Text_Choose),
          ACTIONS(ClickConfirm, ClickChange, ClickRedrawConfirmation))

static constexpr ConfirmType Kind = ConfirmType::Sinsu;

// --- A row

void ListItem_SinSuRedraw::ItemInit() {
    m_ID = 0;
    for (const Ref<SceneObject>& part : {m_Image_Badge, m_Image_BotBG}) ShowPart(part, false);
    ShowWithBox(m_Text_Having, false);
    ShowPart(m_Text_RemainTime, false);
    ShowPart(m_SinSuIcon, false);
}

void ListItem_SinSuRedraw::ItemSetting(const STRUCT_REDRAWINFO& entry) {
    m_ID = entry.iIndex;
    ShowPart(m_SinSuIcon, true);
    m_SinSuIcon->SetIcon(entry.iItemIndex);
    ShowPart(m_Image_BotBG, true);
    ShowPart(m_Image_Badge, entry.iNew == 1);
    ShowWithBox(m_Text_Having, Game().dicSinSu_HoldData.Contains(entry.iItemIndex));
    ShowPart(m_Text_RemainTime, true);
    m_Text_RemainTime->SetText(OlderRedraws::DaysText(entry));
}

void ListItem_SinSuRedraw::ClickListItem() {
    if (const auto window = Object().GetComponentInParent<SinSuConfirmation>()) window->ListRedrawItemClick(*this);
}

// --- The list

SinSuConfirmation& SinsuInfinityScroll::Owner() const {
    return *Object().GetComponentInParent<SinSuConfirmation>();
}
const OlderRedraws::Entries& SinsuInfinityScroll::Entries() const {
    return Owner().m_RedrawIndexInfos;
}
int SinsuInfinityScroll::Chosen() const {
    return Owner().m_SelectedSinSuID;
}
void SinsuInfinityScroll::Mark(const Ref<SceneObject>& cell) {
    Owner().Mark(cell);
}

// --- The tab

void SinSuConfirmation::Open() {
    Object().SetActive(true);
    Forget();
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
    m_SinsuInfinityScroll->ScrollInit();
    Game().networkMain->SendRedrawList(ToInt(Kind));
}
void SinSuConfirmation::Close() {
    m_SelectedSinSuID = 0;
    Object().SetActive(false);
}

void SinSuConfirmation::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) {
    const int before = m_RedrawIndexInfos.Count();
    for (const STRUCT_REDRAWINFO& entry : _reDrawList) OlderRedraws::Take(m_RedrawIndexInfos, entry);
    const int m_ViewCount = m_RedrawIndexInfos.Count();
    if (m_ViewCount > before && m_ViewCount < _count) // there is another page
        Game().networkMain->SendRedrawList(ToInt(Kind), m_ViewCount);
    m_SinsuInfinityScroll->DataUpdate(m_ViewCount);
}

void SinSuConfirmation::Mark(const Ref<SceneObject>& cell) {
    MoveMark(m_Image_Selected, cell, &Object());
}

void SinSuConfirmation::ListRedrawItemClick(const OlderRedrawRow& row) {
    STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(row.m_ID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    if (!spirit) return;
    m_SelectedSinSuID = row.m_ID;
    entry->iNew = 0;
    m_SinsuInfinityScroll->SetData();
    m_Text_SinSuName->SetText(SinSuUIContainer::NameOf(*spirit));
    m_Text_SinSuEffText->SetText(SinSuUIContainer::EffectsOf(*spirit));
    ShowPart(m_SinSuIcon, true);
    m_SinSuIcon->SetIcon(entry->iItemIndex);
    ShowPart(m_CostCon, true);
    ShowPart(m_Text_Choose, false);

    const std::optional<int> price = OlderRedraws::PriceOf(Kind, *entry);
    m_Text_SinSuChangeCost->SetText(price ? PriceLook::CostText(*price) : Words("SYSTEM.IMPOSSIBILITY"));
    const int64_t left = OlderRedraws::SecondsLeft(*entry);
    m_Text_SinSuRemainTime->SetText(left < 0 ? Words("UI.SINSU.REMAIN_TIME_OVER")
                                             : Words("UI.SINSU.REMAIN_TIME") + DurationText(left));
    m_Text_SinSuRemainCount->SetText(
        ReplaceAll(Words("UI.SINSU.REMAIN_COUNT"), "<COUNT>", TimesLeftText(OlderRedraws::ChangesLeft(*entry))));
    SetUsableUnlessText(m_Button_Change, OlderRedraws::WhyNoChange(Kind, *entry));
    SetUsable(m_Button_Confirm, true);
}

void SinSuConfirmation::RedrawItemView(int _iRedrawIndex, int _iItemIndex) {
    const std::optional<int> place = OlderRedraws::Change(m_RedrawIndexInfos, _iRedrawIndex, _iItemIndex);
    if (!place) return;
    m_SinsuInfinityScroll->SetLine(*place / m_SinsuInfinityScroll->ColCount + 1);
    if (const auto row = m_SinsuInfinityScroll->GetItem(_iRedrawIndex)) ListRedrawItemClick(*row);
}

// --- Keeping or changing a guardian

void SinSuConfirmation::ClickConfirm() {
    const STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(m_SelectedSinSuID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    if (!spirit) return;
    OlderQuestion(SinSuUIContainer::NameOf(*spirit) + Words("UI.Sinsu.Redraw.MSG.1") + "\n\n" +
                      Words("UI.Sinsu.Redraw.MSG.2"),
                  [chosen = m_SelectedSinSuID](bool confirm) {
                      if (confirm) Game().networkMain->SendRedraw(RedrawAnswer::Keep, ToInt(Kind), chosen);
                  });
}

void SinSuConfirmation::ClickChange() {
    const STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(m_SelectedSinSuID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    const std::optional<int> price = entry ? OlderRedraws::PriceOf(Kind, *entry) : std::nullopt;
    if (!spirit || !price) return;
    ShowPart(m_ConfirmContainer, true);
    m_Text_ConfirmSinSuCost->SetText(PriceLook::CostText(*price));
    m_Text_ConfirmSinSuInfo->SetText(SinSuUIContainer::NameOf(*spirit) + Words("UI.Sinsu.Redraw.MSG.3") + "\n\n" +
                                     spirit->Name + Words("UI.Sinsu.Redraw.MSG.4"));
}
void SinSuConfirmation::ClickRedrawConfirmation(bool select) {
    if (select) OlderRedraws::Buy(Kind, m_RedrawIndexInfos, m_SelectedSinSuID);
    ShowPart(m_ConfirmContainer, false);
}
