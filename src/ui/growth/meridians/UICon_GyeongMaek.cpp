/*
 * Runs the meridian window: it picks a meridian by main and sub tab, draws its points and says
 * what they give, what a try or a reset costs and what the next chances are. ClickMainTab leads to
 * ClickSubTab, which copies the tries used and allowed into iChallengeCount and iMaxCount and then
 * calls FindGyeongMaekPrefab and UpdateUI. The lookups of records, rows and prices go by iMainTap
 * and iSubTab, so these have to be set first. iMainTap is -1 while no tab is open, and Close puts
 * it back to that.
 */
#include "ui/growth/meridians/UICon_GyeongMaek.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/meridians/GyeongMaekIcon.h"
#include "ui/growth/meridians/GyeongMaekIconCtrl.h"
#include "ui/growth/meridians/ListItem_GyeongMaekOption.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(UICon_GyeongMaek, UICon,
          FIELDS(_MainTab, _MainTabSelected, _SubTab, _SubTabSelected, _Text_MainTab, _Text_SubTab, MainGyeongmaek,
                 Gyeongmaek_Pos_, OptionTextList, Image_Goods, Text_Held, Text_OnePrice, Text_FivePrice,
                 Text_ResetPrice, Text_OneTry, Text_FiveTry, Text_TryCount, Text_Name, Text_Grade, Text_Condition,
                 Text_Percentage, Button_OneTry, Button_FiveTry, Button_Reset, Image_ResetGoods, Obj_Percentage,
                 Obj_Condition, Obj_SynthesisBonus, Obj_ResetLock, Obj_Result, Text_Result),
          ACTIONS(ClickMainTab, ClickSubTab, GyeongMaekPercentage, ClickOneTry, ClickFiveTry, GyeongMaekReset,
                  GyeongMaekResult))

static const bool meridiansFollow = WindowKinds::RefreshesWith<UICon_GyeongMaek>(
    {Refresh::Items, Refresh::Level, Refresh::SkillList}, enum_UICon::UICon_GyeongMaek,
    [](UICon_GyeongMaek& window) { window.ShowMeans(); });

namespace {
// The texts "UI.GyeongMaek.Tap.1" to "7" are the names of the main tabs. From "8" on come the names of their sub tabs,
// four for each main tab, though a tab has only three meridians (Limits::MeridiansOfTab).
constexpr int MainTabs = Limits::MeridianTabs, SubTabs = 4, FirstSubTab = 8;
static_assert(MainTabs < FirstSubTab, "An eighth main tab needs a text of its own: the eighth names a sub tab");
std::string TabName(int number) {
    return Words(fmt::format("UI.GyeongMaek.Tap.{}", number));
}
constexpr int OnlyWithBonus = 5; // this tab is shown only while there is a synthesis bonus

const TextData_GyeongMaekEnchantInfo& Tries() {
    return TextDataHolder::GetTextData_GyeongMaekEnchantInfo();
}
} // namespace

std::string UICon_GyeongMaek::SetMainTab(int type) {
    return type >= 0 && type < MainTabs ? TabName(type + 1) : "";
}
std::string UICon_GyeongMaek::SetSubTab(int type, int subtype) {
    const bool isTab = type >= 0 && type < MainTabs && subtype >= 0 && subtype < SubTabs;
    // With four names for each tab, sub tab 1 of tab 2 has the text 8 + 4 * 2 + 1 = 17.
    return isTab ? TabName(FirstSubTab + SubTabs * type + subtype) : "";
}
int UICon_GyeongMaek::FindIndex(int iMaintab, int iSubTab) {
    // The record has no gap for the spare fourth name: with three meridians to a tab, sub tab 1 of
    // tab 2 is 2 * 3 + 1 = 7.
    return iSubTab >= 0 && iSubTab < SubTabs ? iMaintab * Limits::MeridiansOfTab + iSubTab : 0;
}

// Callers have to expect null, which they take as a meridian with no record yet: no tries and no
// open points.
std::shared_ptr<GyeongMaekData> UICon_GyeongMaek::Shown() const {
    return Game().dic_GyeongMaek.Get(FindIndex(iMainTap, iSubTab));
}
const _TextData_GyeongMaekEnchantInfo* UICon_GyeongMaek::BaseRow() const {
    return Tries().GetBaseTextData_ByMainSubTab(iMainTap, iSubTab);
}
// The rows keep the order of the table. iReinGoods and PriceOf take the place in this list as the
// number of the try, so the table has to list the tries of a meridian from the first to the last.
auto UICon_GyeongMaek::ShownTries() const -> List<const _TextData_GyeongMaekEnchantInfo*> {
    List<const _TextData_GyeongMaekEnchantInfo*> rows;
    for (const auto& [index, row] : Tries().m_dicTextData_GyeongMaekEnchantInfo)
        if (IsShownTab(row->GyMkEnchant_HighGroup, row->GyMkEnchant_LowGroup)) rows.Add(row);
    return rows;
}
enum_CostType UICon_GyeongMaek::TryCurrency() const {
    const auto* base = BaseRow();
    return base ? base->_CostType_GyMkEnchant_GoodsType() : enum_CostType::Null;
}
List<int> UICon_GyeongMaek::iReinGoods() const {
    List<int> prices;
    for (const auto* row : ShownTries()) prices.Add(row->GyMkEnchant_Goods);
    return prices;
}
int UICon_GyeongMaek::iRemainCount() const {
    constexpr int AtOnce = 5;
    // With 10 tries allowed and 7 used this is 3; with all of them used it is 0.
    return std::min(iMaxCount - iChallengeCount, AtOnce);
}
int64_t UICon_GyeongMaek::PriceOf(int tries) const {
    const List<int> prices = iReinGoods();
    int64_t sum = 0;
    // iChallengeCount is also the place of the next try, as places count from 0. After 7 tries,
    // three more cost prices[7] + prices[8] + prices[9]. The sum ends early where the table has no
    // more rows.
    for (int i = iChallengeCount; i < iChallengeCount + tries && prices.Has(i); ++i) sum += prices[i];
    return sum;
}
int64_t UICon_GyeongMaek::i64Goods() const {
    return UIManager::instance->GetValueOfPriceType(TryCurrency());
}
void UICon_GyeongMaek::SetShowCoins(enum_CostType right) {
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_)
        screen->SetShowCoin(right, enum_CostType::TotalDia);
}

// --- Opening and closing

void UICon_GyeongMaek::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_GyeongMaek)) return;
    UICon::Open();
    SetShowCoins(enum_CostType::Heughyeolgong);
    const List<int>& groups = TextDataHolder::GetTextData_GyeongMaekInfo().GyMk_GroupCount;
    const bool hasBonus = Game().SynthesisDefine_Check(RewardType::Gyeongmaek);
    for (int i = 0; i < _MainTab.Count(); ++i) {
        _Text_MainTab[i]->SetText(NameOfTab(i));
        _MainTab[i]->SetActive(i < groups.Count() && (i != OnlyWithBonus || hasBonus));
    }
    MainGyeongmaek->Window = this;
    // Once the window stands there, so that the player sees new points light up.
    After("first tab", 0.2f, [this] { ClickMainTab(0); });
    Game().networkMain->AskForFailures(RewardType::Gyeongmaek);
}

void UICon_GyeongMaek::Close() {
    // A window closed within the 0.2 seconds would otherwise still open its first tab afterwards.
    CancelDelayed("first tab");
    // Points whose result hasn't been tapped yet are told in a toast instead. This needs
    // iWaitCount, so it comes before the count is cleared.
    if (iWaitCount > 0) GameScreen::Toast(Text_Result->GetText(), true);
    ShowPart(Obj_Result, false);
    iWaitCount = 0;
    MainGyeongmaek->Clear();
    // Lets ClickMainTab(0) pass its test for the same tab at the next opening, and keeps SetPrefab
    // and ShowMeans from drawing until then.
    iMainTap = -1;
    SetShowCoins(enum_CostType::Coin);
    UICon::Close();
    Game().AllBuffCheck();
    ActiveBtn(true);
}

// --- Tabs

void UICon_GyeongMaek::ClickMainTab(int tab) {
    if (!_MainTab.Has(tab) || tab == iMainTap || bAnimCheck()) return;
    ShowChances(false);
    iMainTap = tab;
    // Forgets the old sub tab. Otherwise ClickSubTab(0) would take a change from sub tab 0 of one
    // tab to sub tab 0 of another for a second tap, and draw nothing.
    iSubTab = -1;
    PaintTabs(_Text_MainTab, _MainTabSelected, tab);
    // Finds the meridians of the tab by the changes of GyMk_LowGroup: 0, 0, 1, 1, 2 gives three.
    // Rows of one meridian therefore have to stand together in the table.
    List<int> subTabs;
    for (const auto& [index, point] : TextDataHolder::GetTextData_GyeongMaekInfo().m_dicTextData_GyeongMaekInfo)
        if (point->GyMk_HighGroup == tab && (subTabs.Empty() || subTabs.Last() != point->GyMk_LowGroup))
            subTabs.Add(point->GyMk_LowGroup);
    for (int i = 0; i < _SubTab.Count(); ++i) {
        _SubTab[i]->SetActive(i < subTabs.Count());
        _Text_SubTab[i]->SetText(NameOfMeridian(tab, i));
    }
    ClickSubTab(0);
}

void UICon_GyeongMaek::ClickSubTab(int subtab) {
    if (bAnimCheck() || iMainTap < 0) return; // no tab is open yet, as the first one opens a moment after the window
    ShowChances(false);
    if (subtab == iSubTab) return;
    iSubTab = subtab;
    Text_Name->SetText(NameOfMeridian(iMainTap, subtab));
    PaintTabs(_Text_SubTab, _SubTabSelected, subtab);
    ShowPart(Obj_SynthesisBonus,
             Game().SynthesisDefine_Check(RewardType::Gyeongmaek) && Tries().GetPage_FullStsackCheck(iMainTap, subtab));
    const auto meridian = Shown();
    // Both counts have to be set before UpdateUI, which derives the prices, the texts and the
    // state of the buttons from them.
    iChallengeCount = meridian ? meridian->iGyeongMaek_ReinCount : 0;
    iMaxCount = Tries().GetPage_MaxCount(iMainTap, subtab);
    FindGyeongMaekPrefab();
    UpdateUI();
}

void UICon_GyeongMaek::FindGyeongMaekPrefab() {
    const int key = FindIndex(iMainTap, iSubTab);
    GyeongMaekIconCtrl& picture = *MainGyeongmaek;
    if (!Gyeongmaek_Pos_.Empty()) {
        // With fewer places than meridians, the places are used again from the start: key 10 with
        // 7 places takes place 3.
        const Gyeongmaek_Pos& places = *Gyeongmaek_Pos_[key % Gyeongmaek_Pos_.Count()];
        picture.ImageSetting(
            UIManager::instance->GetSprite("Image_GyeongMaek0" + std::to_string(key + 1), AtlasType::PictureUIAtlas),
            places.Return_ImagePos(), places.Return_SizeDelta());
        picture.PosSetting(places.Return_MainVector(), places.Return_SubVector());
    }
    picture.Setting(key, TextData_GyeongMaekInfo::FindGyeongMaekAttain(key));
    SetGyeongMaekText();
}

// --- Counts and prices

void UICon_GyeongMaek::UpdateUI() {
    GoodsUpdate();
    GyeongMaekInfoUpdate();
    CurGrade();
}

void UICon_GyeongMaek::GyeongMaekInfoUpdate() {
    Text_TryCount->SetText(Words("UI.GyeongMaek.Penetration.Count") + " " + PlacesText(iChallengeCount, iMaxCount));
    ButtonUpdate();
}

void UICon_GyeongMaek::NameTries() {
    const bool isUsedUp = iChallengeCount >= iMaxCount;
    Text_OneTry->SetText(Words(isUsedUp ? "UI.GYEONGMAEK.TRYERROR" : "UI.GyeongMaek.Penetration"));
    Text_FiveTry->SetText(isUsedUp ? Words("UI.GYEONGMAEK.TRYERROR")
                                   : GameMain::GetTranslationFile("UI.GyeongMaek.Penetration.Times", "<TRYCNT>",
                                                                  std::to_string(iRemainCount())));
    // There is no try left to pay for, so a dash stands in for the price. The names above still
    // offer tries if all points are open before the tries are used up.
    if (isUsedUp || AllOpen()) {
        for (const Ref<Text>& price : {Text_OnePrice, Text_FivePrice}) PriceLook::ShowPrice(price, "-", true);
        return;
    }
    PriceLook::ShowPrice(Text_OnePrice, PriceOf(1), TryCurrency());
    PriceLook::ShowPrice(Text_FivePrice, iFiveReinGood(), TryCurrency());
}
void UICon_GyeongMaek::ButtonUpdate() {
    NameTries();
    const auto meridian = Shown();
    const bool hasBegun = meridian && meridian->iGyeongMaek_OpenCount + meridian->iGyeongMaek_ReinCount > 0;
    const bool isClosed = FindClosed() != nullptr;
    SetLit(Button_OneTry, !isClosed && WhyNotTry(1).empty());
    SetLit(Button_FiveTry, !isClosed && WhyNotTry(iRemainCount()).empty());
    SetLit(Button_Reset, !AllOpen() && hasBegun);
    // Dimmed buttons still take touches, so that a tap can tell the player what is missing. Only a
    // meridian with all points open turns them off.
    for (const Ref<Image>& button : {Button_OneTry, Button_FiveTry, Button_Reset}) button->TakesTouches = !AllOpen();
}

void UICon_GyeongMaek::ShowMeans() {
    if (iMainTap < 0) return; // no tab is open yet
    // The cover was drawn for a condition that is now met, so the points and the cover are drawn
    // anew. Otherwise only the buttons are brought up to date.
    if (IsShown(Obj_Condition) && !FindClosed()) FindGyeongMaekPrefab();
    ButtonUpdate();
}

void UICon_GyeongMaek::GoodsUpdate() {
    const enum_CostType currency = TryCurrency();
    PriceLook::ShowHeld(Text_Held, currency);
    SetShowCoins(currency);
    for (const Ref<Image>& icon : Image_Goods) icon->SetSprite(UIManager::instance->GetSprite_Goods(currency));
    const Price reset = ResetPrice();
    Image_ResetGoods->SetSprite(UIManager::instance->GetSprite_Goods(reset.Currency));
    // Not by ShowPrice, since red couldn't be read on this button.
    Text_ResetPrice->SetText(PriceLook::CostText(reset.Amount, reset.Currency));
}

void UICon_GyeongMaek::CurGrade() {
    const auto meridian = Shown();
    const int open = meridian ? meridian->iGyeongMaek_OpenCount : 0;
    const auto& points = MainGyeongmaek->list_GyeongMaekIcons;
    // The third open point stands at place 2. With none open the place is -1, which the list
    // doesn't have, and the text says none.
    Text_Grade->SetText(Words("UI.Gyeongmaek.CurLevel") +
                        (points.Has(open - 1) ? points[open - 1]->strName : Words("SYSTEM.NONE")));
}

void UICon_GyeongMaek::GyeongMaekPercentage() {
    ShowChances(!showsChances);
}
void UICon_GyeongMaek::ShowChances(bool on) {
    constexpr double Certain = _TextData_GyeongMaekEnchantInfo::Certain;
    showsChances = on;
    Obj_Percentage->SetActive(on);
    if (!on) return;
    // The table counts tries from 1. After 4 of 10 tries this is 5; after all 10 it stays 10, so
    // the chances of the last try are shown instead of none.
    const int next = std::min(iChallengeCount, iMaxCount - 1) + 1;
    for (const auto* row : ShownTries())
        if (row->GyMkEnchant_ReinCount == next)
            for (int i = 0; i < Text_Percentage.Count(); ++i)
                Text_Percentage[i]->SetText(ChanceText(row->dic_Percentage.Get(i + 1) / Certain, {.Most = 7}));
}

void UICon_GyeongMaek::ActiveBtn(bool bActive) {
    ShowPart(Obj_ResetLock, !bActive);
}
bool UICon_GyeongMaek::AllOpen() const {
    return MainGyeongmaek->IsWhole();
}
bool UICon_GyeongMaek::bAnimCheck() const {
    return MainGyeongmaek->IsLighting();
}

// --- What the points give

void UICon_GyeongMaek::MarkOption(int point) {
    if (OptionTextList.Has(point)) OptionTextList[point]->SetActive(true);
}

void UICon_GyeongMaek::SetGyeongMaekText() {
    const auto& points = MainGyeongmaek->list_GyeongMaekIcons;
    for (int i = 0; i < OptionTextList.Count(); ++i) {
        // Object() shows or hides the row, while the row's own SetActive marks it as open.
        OptionTextList[i]->Object().SetActive(points.Has(i));
        OptionTextList[i]->SetActive(points.Has(i) && points[i]->bComplete());
    }
    int place = 0;
    for (const auto& [index, point] : TextDataHolder::GetTextData_GyeongMaekInfo().m_dicTextData_GyeongMaekInfo) {
        if (!IsShownTab(point->GyMk_HighGroup, point->GyMk_LowGroup)) continue;
        // Steps count from 1 and places from 0, and a row is taken only if it is the next step.
        // With steps 1, 2, 4 the first two are filled and 4 is passed over.
        if (!points.Has(place) || !OptionTextList.Has(place) || point->GyMk_Step != place + 1) continue;
        OptionTextList[place]->Setting(*point);
        points[place++]->SetName(point->GyMk_StepName);
    }
    const _TextData_GyeongMaekInfo* closed = FindClosed();
    BGSetting(closed, closed
                          ? TextData_GyeongMaekInfo::Condition_Receive(closed->iConditionType, closed->iConditionValue)
                          : "");
}

// One point whose condition isn't met closes the whole meridian. The first such point in the
// table's order gives the text on the cover.
const _TextData_GyeongMaekInfo* UICon_GyeongMaek::FindClosed() const {
    for (const auto& [index, point] : TextDataHolder::GetTextData_GyeongMaekInfo().m_dicTextData_GyeongMaekInfo)
        if (IsShownTab(point->GyMk_HighGroup, point->GyMk_LowGroup) &&
            !TextData_GyeongMaekInfo::ConditionCheck_Receive(point->iConditionType, point->iConditionValue))
            return point;
    return nullptr;
}

void UICon_GyeongMaek::BGSetting(bool bActive, const std::string& text) {
    // Skips a repeated state, so DelayEffOff runs only when the cover appears or its text changes.
    if (IsShown(Obj_Condition) == bActive && Text_Condition->GetText() == text) return;
    Obj_Condition->SetActive(bActive);
    Text_Condition->SetText(text);
    if (bActive) MainGyeongmaek->DelayEffOff();
}
