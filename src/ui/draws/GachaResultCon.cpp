#include "ui/draws/GachaResultCon.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/draws/ListItem_GachaResult.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/ButtonLook.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(GachaResultCon, Component,
          FIELDS(_OneContainer, _MultiHalfContainer, _MultiContainer, _LineRectTr, _OneResult, _ResultArrayHalf,
                 _ResultArray, OpenOne, OpenAll, _AniObject, _LockObject, _AllOpenButton, _CloseButton,
                 _PerformanceSkip, _PerformanceSkipGroup, _ReGachaButton, _ReGacha_Shop_Button, _AutoGachaCancle_Button,
                 _Auto_Gacha_Button, _ReGacha_Shop_Text, _AutoGachaCancleTimer_Text, _RamainCount_Text, Text_Kept),
          ACTIONS(ClickAllOpen, ClickPerformanceSkipButton))

static constexpr int Many = 5; // so many cards stand in the large frame

void GachaResultCon::Created() {
    _Animation = Object().AddComponent<Animation>();
}

// --- The cards

List<Ref<ListItem_GachaResult>> GachaResultCon::Cards() const {
    const int count = _ResultList.Count();
    if (count <= 1) return {_OneResult};
    const auto& places = count < Many ? _ResultArrayHalf : _ResultArray;
    return {places.begin(), places.begin() + std::min(count, places.Count())};
}
void GachaResultCon::SetResultList(GachaType Type, SummonType summonType, int Goobs, const List<int>& iReusltList) {
    _GachaType = Type;
    _SummonType = summonType;
    iSaveGoobs = Goobs;
    _ResultList.Clear();
    for (int index : iReusltList)
        if (index != 0) _ResultList.Add(index);
    SetListItem();
    ShowSkip();
    Game().SoundEffect("Sound_Gacha_Final");
    ShowPart(_AniObject, true);
    _Animation->Play("GachaResultOpen");
    Start(OpenCroutine());
    Start(watching, WatchCards());
}
void GachaResultCon::SetListItem() {
    const int count = _ResultList.Count();
    ShowPart(_OneContainer, count <= 1);
    ShowPart(_MultiHalfContainer, count >= 2 && count < Many);
    ShowPart(_MultiContainer, count >= Many);
    ShowPart(OpenOne, count <= 1);
    ShowPart(OpenAll, count > 1);
    if (count >= Many) {
        constexpr int InOneRow = 6;
        constexpr float WidthOfMany = 1420, Widest = 1720, OneRow = 450, TwoRows = 860;
        _LineRectTr->SetMeasuredSize({count > Many ? Widest : WidthOfMany, count > InOneRow ? TwoRows : OneRow});
    }
    for (const auto& places : {_ResultArrayHalf, _ResultArray})
        for (int i = 0; i < places.Count(); ++i) ShowPart(places[i], i < count);
    const auto cards = Cards();
    for (int i = 0; i < cards.Count(); ++i) cards[i]->SetInfo(this, _GachaType, count == 0 ? 0 : _ResultList[i]);
    ButtonCheck();
}
Routine GachaResultCon::OpenCroutine() {
    while (_Animation->IsPlaying()) co_await NextFrame();
    ShowPart(_AniObject, false);
    if (!opening) ShowPart(_LockObject, false);
}
// Some cards open by themselves, some by a press; the buttons follow the last one.
Routine GachaResultCon::WatchCards() {
    const auto allOpen = [this] {
        const auto cards = Cards();
        return std::all_of(cards.begin(), cards.end(), [](const auto& card) { return card->IsOpen(); });
    };
    while (!allOpen()) co_await NextFrame();
    if (!opening) ButtonCheck();
}
void GachaResultCon::Open(ListItem_GachaResult& card) {
    card.Open(false);
}
void GachaResultCon::ClickAllOpen() {
    ShowPart(_LockObject, true);
    ShowPart(_AllOpenButton, false);
    Start(opening, AllOpenCroutine());
}
Routine GachaResultCon::AllOpenCroutine() {
    // The player opens cards himself from this grade on, by his choice in the settings.
    constexpr int NoGrade = std::numeric_limits<int>::max();
    constexpr int FirstByHand[]{4, 5, 6, NoGrade};
    const uint32_t choice = Settings::ETC_GachaManualOpenGradeLimit.Read();
    const int byHand = choice < std::size(FirstByHand) ? FirstByHand[choice] : NoGrade;
    List<Ref<ListItem_GachaResult>> plain, good;
    for (const Ref<ListItem_GachaResult>& card : Cards())
        if (card->IsClose()) (card->GetGrade() < byHand ? plain : good).Add(card);
    int opened = 0;
    for (const Ref<ListItem_GachaResult>& card : plain.Empty() ? good : plain) {
        if (!card->IsClose()) continue; // opened meanwhile
        card->Open(true);
        ++opened;
        co_await Seconds(0.066f);
    }
    co_await Seconds(0.133f * static_cast<float>(opened));
    for (const Ref<ListItem_GachaResult>& card : Cards())
        while (!card->IsClose() && !card->IsOpen()) co_await NextFrame();
    opening = {};
    ShowPart(_LockObject, false);
    ButtonCheck();
}

// --- The show before

static constexpr const char* SkipKey = "ClickPerformanceSkipButton";

bool GachaResultCon::SkipsShows() {
    return UIManager::instance->GetConfirmCheck(SkipKey);
}
void GachaResultCon::ShowSkip() {
    ShowPart(_PerformanceSkip, SkipsShows());
}
void GachaResultCon::ClickPerformanceSkipButton() {
    UIManager::instance->SetConfirmCheck(SkipKey, !SkipsShows());
    ShowSkip();
}

// --- The buttons

void GachaResultCon::Usable(const Ref<Button>& button, bool on) {
    button->SetInteractable(on);
    if (const Ref<Image> image = button->Object().GetComponent<Image>()) SetLit(image, on);
}
void GachaResultCon::TellRest(int left, int all, const std::string& outcome) {
    ShowPart(_RamainCount_Text, true);
    _RamainCount_Text->SetText(fmt::format("{}{}{} / {}", outcome.empty() ? "" : outcome + " · ",
                                           GameMain::GetAutoTranslate("GachaResultCon.ButtonCheck.371.58"), left, all));
}
void GachaResultCon::ButtonCheck() {
    const auto cards = Cards();
    const auto isOpen = [](const auto& card) { return card->IsOpen(); };
    if (std::ranges::none_of(cards, isOpen)) return ButtonsBefore();
    if (!std::ranges::all_of(cards, isOpen)) return ShowPart(_AllOpenButton, !opening);
    ButtonsAfter();
    switch (_SummonType) {
    case SummonType::Summon: return ButtonCheck_Summon();
    case SummonType::Redraw:
        return OfferSameItem("GachaResultCon.ButtonCheck.734.59", "GachaResultCon.ButtonCheck.741.59");
    case SummonType::Synthesis: return ButtonCheck_Synthesis();
    }
}
// No card is open yet.
void GachaResultCon::ButtonsBefore() {
    ShowPart(_AllOpenButton, true);
    ShowPart(_CloseButton, false);
    ShowPart(_RamainCount_Text, false);
    ShowPart(Text_Kept, false);
    for (const Ref<Button>& button :
         {_ReGachaButton, _ReGacha_Shop_Button, _Auto_Gacha_Button, _AutoGachaCancle_Button})
        ShowPart(button, false);
    ShowPart(_PerformanceSkipGroup, !UIManager::instance->needGachaSkip);
}
// All are; what follows is up to the kind of draw.
void GachaResultCon::ButtonsAfter() {
    ShowPart(_AllOpenButton, false);
    ShowPart(_Auto_Gacha_Button, false);
    ShowPart(_ReGacha_Shop_Button, false);
    ShowPart(_ReGachaButton, false);
    ShowPart(_CloseButton, true);
    ShowPart(_PerformanceSkipGroup, true); // for the next draw; a run has hidden it
    ShowPart(Text_Kept, false);
    ShowPart(_RamainCount_Text, false); // else its room would push the others aside
}
void GachaResultCon::OfferSameItem(const std::string& none, const std::string& some) {
    const UICon_Gacha::Again again = _UICon_Gacha->AnotherDraw();
    if (!again.IsOffered) return;
    ShowPart(_ReGacha_Shop_Button, true);
    Usable(_ReGacha_Shop_Button, again.IsPossible);
    _ReGacha_Shop_Text->SetText(again.IsPossible ? fmt::format("{}{}/1)", GameMain::GetAutoTranslate(some), again.Items)
                                                 : GameMain::GetAutoTranslate(none));
    const auto* paid = TextDataHolder::GetTextData_ItemInfo().Find(Game().isaveSummonindex);
    ShowPart(_RamainCount_Text, paid != nullptr);
    if (paid)
        _RamainCount_Text->SetText(paid->GetName(false) + ReplaceAll(Words("GachaResultCon.OfferSameItem.Counts"), "#",
                                                                     std::to_string(again.Items)));
}

// --- After bought or used draws

void GachaResultCon::ButtonCheck_Summon() {
    ShowPart(_AutoGachaCancle_Button, false);
    const int left = _UICon_Gacha->DrawsOfRun();
    if (left > 1) {
        GoOnWithRun(left - 1);
    } else {
        if (iSaveGoobs != PaidWithItem)
            OfferSamePrice();
        else if (left == 1)
            OfferSameItem("GachaResultCon.ButtonCheck.338.67", "GachaResultCon.ButtonCheck.345.67");
        UIManager::instance->needGachaSkip = false;
    }
    TextDataHolder::GetTextData_CashShop().bRetryCheck = true; // each purchase of goods with a limit clears it
    ShowPart(Text_Kept, IsShown(_ReGachaButton) || IsShown(_ReGacha_Shop_Button));
}
void GachaResultCon::GoOnWithRun(int left) {
    ShowPart(_AutoGachaCancle_Button, true);
    ShowPart(_CloseButton, false);
    ShowPart(_PerformanceSkipGroup, false);
    TellRest(left, iSaveGoobs == PaidWithItem ? MainScreen()->useItemCnt : TextDataHolder::GetTextData_CashShop().iCnt);
    CountDown([this] { AutoGachaActive(); });
}
void GachaResultCon::OfferSamePrice() {
    const UICon_Gacha::Again again = _UICon_Gacha->AnotherDraw();
    const bool canBuyAgain = TextDataHolder::GetTextData_CashShop().bRetryCheck;
    ShowPart(_ReGachaButton, again.IsOffered && canBuyAgain && !UIManager::instance->needGachaSkip);
    Usable(_ReGachaButton, again.IsPossible);
    _ReGachaButton->SetWhyDead(ShortageText(_UICon_Gacha->PriceKind(), iSaveGoobs));
}

// --- After syntheses, which go on with what is left of their materials

void GachaResultCon::ButtonCheck_Synthesis() {
    UIManager::instance->needGachaSkip = false;
    SynthesisCon_Interface* panel = SynthesisCon_Interface::Of(UICon_Gacha::SynthesisWindowOf(_GachaType));
    if (!panel) return;
    const int left = panel->LeftSynthesisPage(), all = panel->GetInitSynthesisPage();
    const std::string outcome = panel->Outcome();
    if (!panel->CheckListCnt()) return EndSyntheses(*panel, outcome);
    TellRest(left, all, outcome);
    constexpr int MostByHand = 2;
    const bool canRun = all > MostByHand, runs = canRun && autoSynthesisCheck;
    ShowPart(_ReGachaButton, !runs);
    Usable(_ReGachaButton, true);
    if (!canRun) return;
    ShowPart(_PerformanceSkipGroup, false);
    ShowPart(_Auto_Gacha_Button, !runs);
    if (runs) GoOnWithSyntheses(left < all);
}
void GachaResultCon::EndSyntheses(SynthesisCon_Interface& panel, const std::string& outcome) {
    ShowPart(_RamainCount_Text, !outcome.empty());
    _RamainCount_Text->SetText(outcome);
    panel.ResetSynthesisList();
    autoSynthesisCheck = false;
    ShowPart(_AutoGachaCancle_Button, false);
}
void GachaResultCon::GoOnWithSyntheses(bool hasBegun) {
    if (!hasBegun) return Stop(counting);
    ShowPart(_AutoGachaCancle_Button, true);
    ShowPart(_CloseButton, false);
    CountDown([this] { _UICon_Gacha->ClickAutoReGacha(); });
}

// --- Runs of draws

void GachaResultCon::CountDown(std::function<void()> next) {
    Start(counting, CountdownCoroutine(std::move(next)));
}
Routine GachaResultCon::CountdownCoroutine(std::function<void()> next) {
    for (float left = 1; left > 0; left -= Clock::FrameTime()) {
        _AutoGachaCancleTimer_Text->SetText(fmt::format("({:.1f})", left));
        co_await NextFrame();
    }
    next();
}
void GachaResultCon::Disabled() {
    Stop(counting);
    Stop(opening);
}
void GachaResultCon::AutoGachaActive() {
    if (iSaveGoobs != PaidWithItem) return _UICon_Gacha->BuyOnceMore();
    if (!MainScreen()) return;
    const auto item = Game().inventoryItems_New.Get(MainScreen()->GachaUnique);
    if (!item) return;
    Game().networkMain->SendItemUse_New(item->index, item->unique, item->boundType);
    MainScreen()->remainGachaCnt = std::max(MainScreen()->remainGachaCnt - 1, 1);
}
