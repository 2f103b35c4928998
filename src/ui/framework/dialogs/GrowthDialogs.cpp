// Functions that open the windows about growing: tries and their results, options, sets, awakenings and chances.
#include "ui/framework/dialogs/GrowthDialogs.h"

#include "engine/ui/ShowPart.h"
#include "ui/books/UICon_ConfirmWin_CollectionList.h"
#include "ui/books/UICon_ConfirmWin_RecordOptionProb.h"
#include "ui/books/UICon_Confirm_StatFilter.h"
#include "ui/character/UICon_ConfirmWin_Allability.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_ConfirmWin_AlchemyProb.h"
#include "ui/draws/UICon_ConfirmWin_FortuneAllSet.h"
#include "ui/draws/UICon_ConfirmWin_FortuneProb.h"
#include "ui/draws/UICon_ConfirmWin_MapaeProb.h"
#include "ui/draws/UICon_ConfirmWin_OptionTradeProb.h"
#include "ui/draws/UICon_ConfirmWin_SinsungProb.h"
#include "ui/draws/UICon_ConfirmWin_SynthesisProb.h"
#include "ui/draws/UICon_Confirm_GachaProb.h"
#include "ui/draws/UICon_Confirm_SelectionRedraw.h"
#include "ui/draws/UICon_Confirm_UpgradeProb.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/enhancement/OptionTrade_ArrayCon.h"
#include "ui/enhancement/UICon_ConfirmWin_TranscendenceResult.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UpgradeCon_Base.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/UICon_Confirm_Awaken.h"
#include "ui/growth/guardians/UICon_Confirm_AwakenOption_List.h"
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"
#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/make/UICon_Confirm_MakeGauge.h"
#include "ui/make/UICon_Confirm_MakeResult.h"
#include "ui/stones/Control_Gem_Synthesis.h"
#include "ui/stones/UICon_ConfirmWin_GemAllSet.h"
#include "ui/stones/UICon_ConfirmWin_GemOptionProb.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "ui/stones/UICon_Gem.h"

using Kind = enum_UICon;

// --- Tries, and their results

void GrowthDialogs::ConfirmWin_UpgradeTry(const Ref<UpgradeCon_Base>& CurUpgradeCon,
                                          const Ref<ItemIcon_New>& EquipIcon) {
    // Opens the window for a try that is still to be made: it is given the upgrade screen and the
    // item's icon. ConfirmWin_UpgradeResult uses the same window, and the arguments pick the
    // overload of SetConfirm_UpgradeResult.
    Launch<::UICon_Confirm_UpgradeResult>(
        Kind::UICon_Confirm_UpgradeResult,
        [=](::UICon_Confirm_UpgradeResult& window) { window.SetConfirm_UpgradeResult(CurUpgradeCon, EquipIcon); });
}
// For an upgrade whose outcome is already known. The window gets one KnownUpgrade in place of the
// screen and the icon, and the lambda keeps a copy of it.
void GrowthDialogs::ConfirmWin_UpgradeResult(const KnownUpgrade& upgrade) {
    Launch<::UICon_Confirm_UpgradeResult>(
        Kind::UICon_Confirm_UpgradeResult,
        [=](::UICon_Confirm_UpgradeResult& window) { window.SetConfirm_UpgradeResult(upgrade); });
}
// Gives the window three callbacks. Dele_Processing returns the words for the outcome, so the
// result needn't be known when the window opens.
void GrowthDialogs::ConfirmWin_SuhoUpgradeTry(int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                              Callback<OutcomeWords()> Dele_Processing,
                                              Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm) {
    Launch<::UICon_Confirm_SuhoUpGradeResult>(
        Kind::UICon_Confirm_SuhoUpGradeResult, [=](::UICon_Confirm_SuhoUpGradeResult& window) {
            // Dele_ClickCheck and Dele_ClickConfirm have the same type, so swapping them would
            // compile and bind each to the wrong click. Keep the order check, processing, confirm.
            window.SetConfirm_UpgradeResult(i32SuhoId, Dele_ClickCheck, Dele_Processing, Dele_ClickConfirm);
        });
}
// Shows the result of a transcendence; iResult and losses are passed on without being interpreted
// here.
void GrowthDialogs::ConfirmWin_TranscendenceResult(const std::shared_ptr<ItemLiveData_New>& ItemData,
                                                   const _TextData_TranscendenceItemInfo* TranscendenceItemInfo,
                                                   int iResult, const std::string& losses) {
    Launch<::UICon_ConfirmWin_TranscendenceResult>(
        Kind::UICon_ConfirmWin_TranscendenceResult, [=](::UICon_ConfirmWin_TranscendenceResult& window) {
            // The two pointers differ in ownership. The lambda's shared_ptr keeps ItemData alive,
            // but TranscendenceItemInfo is a bare pointer, so the row it points to must still
            // exist when the window is filled.
            window.SetTranscendenceResult(ItemData, TranscendenceItemInfo, iResult, losses);
        });
}
// Drawn gems are joined automatically if the player has chosen that, except while he joins gems by hand.
static bool JoinsGems(GachaType type, SummonType summon) {
    // Gems that come from joining are left out, so the result of one joining doesn't set off the
    // next.
    if (type != GachaType::GEM || summon == SummonType::Synthesis) return false;
    if (!UICon_Confirm_AutoGemSynthesis::GetOptionActive()) return false;
    // The player counts as joining by hand when the gem window exists, is shown and has its
    // synthesis part shown.
    auto gems = UIManager::instance->Find<UICon_Gem>(Kind::UICon_Gem);
    // The order matters: !gems comes first, so a null window isn't dereferenced. If the gem window
    // is open on another part, the last test is true and the drawn gems are joined.
    return !gems || !IsShown(gems) || !IsShown(gems->GetSynthesisCon());
}
// Prepares a draw in a fixed order: make sure the window exists, hold back rewards, arrange the
// joining of gems, then show the draw.
void GrowthDialogs::Confirm_Gacha(const ShownDraw& draw) {
    // LoadWindowNow runs just when no draw window is found. If loading fails, the method returns
    // before the flag below is set; otherwise rewards would wait for the closing of a draw that
    // didn't open.
    if (!UIManager::instance->Find<UICon>(Kind::UICon_Gacha) && !LoadWindowNow(Kind::UICon_Gacha)) return;
    UIManager::instance->_bGachaUIOpen = true; // from now on rewards wait until the draw is closed
    // Decided before the draw is launched, by what is on the screen at that moment. BeginAfterDraw
    // is called ahead of Open, so the joining is already arranged when the draw is shown.
    if (JoinsGems(draw.enGacha_Type, draw._SummonType)) UICon_Confirm_AutoGemSynthesis::BeginAfterDraw();
    // Copies the whole ShownDraw into the lambda, so the caller's object may go once this method
    // returns.
    Launch<UICon_Gacha>(Kind::UICon_Gacha, [=](::UICon_Gacha& window) { window.Open(draw); });
}
// index and unique are both ints and are passed on in this order; the compiler can't tell if a
// caller swaps them.
void GrowthDialogs::Confirm_SelectionRedraw(ConfirmType type, int index, int unique) {
    Inform<::UICon_Confirm_SelectionRedraw>(
        Kind::UICon_Confirm_SelectionRedraw,
        [=](::UICon_Confirm_SelectionRedraw& window) { window.Open(type, index, unique); });
}
// Opens the gauge for making; the outcome has a window of its own, which Confirm_MakeResult opens.
// This method doesn't lead on to it by itself.
void GrowthDialogs::Confirm_MakeGage(int index, int cnt, const List<int>& materials, MakeType _Type) {
    Launch<::UICon_Confirm_MakeGauge>(Kind::UICon_Confirm_MakeGauge, [=](::UICon_Confirm_MakeGauge& window) {
        window.Open(index, cnt, materials, _Type);
    });
}
// The three counts are passed on separately. Nothing is added up here, so the caller settles
// whether a perfect piece is also counted in successcnt.
void GrowthDialogs::Confirm_MakeResult(int makeindex, int successcnt, int failcnt, int perpectCount) {
    Launch<::UICon_Confirm_MakeResult>(Kind::UICon_Confirm_MakeResult, [=](::UICon_Confirm_MakeResult& window) {
        window.Result(makeindex, successcnt, failcnt, perpectCount);
    });
}
// stone is a 64-bit number, unlike iIndex, so it mustn't be narrowed to int on its way here.
void GrowthDialogs::ConfirmWin_Sinsung(enum_SinsungType SinsungType, int iIndex, uint64_t stone) {
    Launch<::UICon_Confirm_Sinsung>(Kind::UICon_Confirm_Sinsung,
                                    [=](::UICon_Confirm_Sinsung& window) { window.Open(SinsungType, iIndex, stone); });
}
// The meaning of iIndex depends on iType, so the two belong together; neither is checked here.
void GrowthDialogs::Confirm_AwakenUICon(int iType, int iIndex) {
    Inform<::UICon_Confirm_Awaken>(Kind::UICon_Confirm_Awaken,
                                   [=](::UICon_Confirm_Awaken& window) { window.Open(iType, iIndex); });
}
// Takes the same two parameters as Confirm_AwakenUICon but opens the list of options, a separate
// window with its own Kind.
void GrowthDialogs::Confirm_AwakenOptinListUICon(int iType, int iIndex) {
    Inform<::UICon_Confirm_AwakenOption_List>(
        Kind::UICon_Confirm_AwakenOption_List,
        [=](::UICon_Confirm_AwakenOption_List& window) { window.Open(iType, iIndex); });
}

// --- The exchange of an item's options

void GrowthDialogs::ConfirmWin_OptionTrade() {
    // Captures nothing and passes nothing, so the window has to find what it shows by itself.
    // Confirm_OptionTrade below opens a different window, despite the similar name.
    Launch<::UICon_Confirm_OptionTrade>(Kind::UICon_Confirm_OptionTrade,
                                        [](::UICon_Confirm_OptionTrade& window) { window.Open(); });
}
void GrowthDialogs::Confirm_OptionTrade(const Ref<UpgradeCon_OptionTrade>& optionTrade) {
    // The Kind is named MultiOption while the class is OptionTrade_ArrayCon.
    // Confirm_OptionTrade_Off must use the same pair to reach the window opened here.
    Launch<OptionTrade_ArrayCon>(Kind::UICon_Confirm_MultiOption,
                                 [=](OptionTrade_ArrayCon& window) { window.Open(optionTrade); });
}
// The window is open already; Launch brings it to the front, so that the player sees how it ends.
void GrowthDialogs::Confirm_OptionTrade_Off() {
    // Calls Temp_UIOff instead of Open and passes no optionTrade, so it relies on
    // Confirm_OptionTrade having opened the window before.
    Launch<OptionTrade_ArrayCon>(Kind::UICon_Confirm_MultiOption,
                                 [](OptionTrade_ArrayCon& window) { window.Temp_UIOff(); });
}

// --- How likely it is

void GrowthDialogs::ConfirmWin_GaChaProb(int index) {
    // Like the other methods of this section, it just hands over the key by which the window finds
    // its chances; no chance is worked out here.
    Launch<::UICon_Confirm_GachaProb>(Kind::UICon_Confirm_GachaProb,
                                      [=](::UICon_Confirm_GachaProb& window) { window.Open(index); });
}
// Uses the same enum as ConfirmWin_Sinsung, so a caller can pass the type it opened that window
// with.
void GrowthDialogs::ConfirmWin_SinsungProb(enum_SinsungType type) {
    Launch<::UICon_ConfirmWin_SinsungProb>(Kind::UICon_ConfirmWin_SinsungProb,
                                           [=](::UICon_ConfirmWin_SinsungProb& window) { window.Open(type); });
}
void GrowthDialogs::ConfirmWin_OptionTradeProb(int itemIndex) {
    Launch<::UICon_ConfirmWin_OptionTradeProb>(
        Kind::UICon_ConfirmWin_OptionTradeProb,
        [=](::UICon_ConfirmWin_OptionTradeProb& window) { window.Open(itemIndex); });
}
// Takes the index of a group, not of a single record.
void GrowthDialogs::ConfirmWin_RecordOptionProb(int groupIndex) {
    Launch<::UICon_ConfirmWin_RecordOptionProb>(
        Kind::UICon_ConfirmWin_RecordOptionProb,
        [=](::UICon_ConfirmWin_RecordOptionProb& window) { window.Open(groupIndex); });
}
// bBound goes with the index because the window needs both to choose what it shows; the index
// alone isn't enough for Open.
void GrowthDialogs::ConfirmWin_AlchemyProb(int iAlchemyDrawIndex, bool bBound) {
    Launch<::UICon_ConfirmWin_AlchemyProb>(
        Kind::UICon_ConfirmWin_AlchemyProb,
        [=](::UICon_ConfirmWin_AlchemyProb& window) { window.Open(iAlchemyDrawIndex, bBound); });
}
void GrowthDialogs::ConfirmWin_FortuneProb(int iFortuneIndex) {
    Launch<::UICon_ConfirmWin_FortuneProb>(Kind::UICon_ConfirmWin_FortuneProb,
                                           [=](::UICon_ConfirmWin_FortuneProb& window) { window.Open(iFortuneIndex); });
}
// Level comes before grade. Both are ints, so a swapped call compiles and asks for the chances of
// another pair: level 5 with grade 2 would be read as level 2 with grade 5.
void GrowthDialogs::ConfirmWin_MapaeProb(int curLevel, int curGrade) {
    Launch<::UICon_ConfirmWin_MapaeProb>(Kind::UICon_ConfirmWin_MapaeProb, [=](::UICon_ConfirmWin_MapaeProb& window) {
        window.Open(curLevel, curGrade);
    });
}
// openUI is an argument for the window and not the window to open. The Kind given to Launch is
// fixed, whatever openUI holds.
void GrowthDialogs::ConfirmWin_SynthesisProb(enum_UICon openUI) {
    Launch<::UICon_ConfirmWin_SynthesisProb>(Kind::UICon_ConfirmWin_SynthesisProb,
                                             [=](::UICon_ConfirmWin_SynthesisProb& window) { window.Open(openUI); });
}
// The lambda copies the pointer and not the row behind it, so gemInfo must stay valid until the
// window has been filled. No test for null is made here.
void GrowthDialogs::ConfirmWin_GemOptionProb(const _TextData_Gem* gemInfo, bool isMainOption) {
    Launch<::UICon_ConfirmWin_GemOptionProb>(
        Kind::UICon_ConfirmWin_GemOptionProb,
        [=](::UICon_ConfirmWin_GemOptionProb& window) { window.Open(gemInfo, isMainOption); });
}
// The lambda holds its own shared_ptr to the item, which keeps it alive until the window is
// filled. Neither it nor the two Refs are tested for null before Open gets them.
void GrowthDialogs::Confirm_UpgradeProb(const std::shared_ptr<ItemLiveData_New>& itemData,
                                        const Ref<ListItem_EnchantMaterial>& enchantMaterial,
                                        const Ref<SceneObject>& cell) {
    Launch<::UICon_Confirm_UpgradeProb>(Kind::UICon_Confirm_UpgradeProb, [=](::UICon_Confirm_UpgradeProb& window) {
        window.Open(itemData, enchantMaterial, cell);
    });
}

// --- Sets and collections

void GrowthDialogs::ConfirmWin_FortuneAllSet(int iFortuneIndex) {
    // Takes an iFortuneIndex as ConfirmWin_FortuneProb does, but shows the set in place of the
    // chances, in a window with its own Kind.
    Launch<::UICon_ConfirmWin_FortuneAllSet>(
        Kind::UICon_ConfirmWin_FortuneAllSet,
        [=](::UICon_ConfirmWin_FortuneAllSet& window) { window.Open(iFortuneIndex); });
}
// Takes the index of a page and not of a gem. It is passed on as it is, so the caller must count
// pages in the way the window does.
void GrowthDialogs::ConfirmWin_GemAllSet(int curPageIdx) {
    Launch<::UICon_ConfirmWin_GemAllSet>(Kind::UICon_ConfirmWin_GemAllSet,
                                         [=](::UICon_ConfirmWin_GemAllSet& window) { window.Open(curPageIdx); });
}
// Hands over the item itself rather than its table index. The shared_ptr in the lambda keeps it
// alive even if the caller lets go of it.
void GrowthDialogs::ConfirmWin_CollectionList(const std::shared_ptr<ItemLiveData_New>& itemData) {
    Launch<::UICon_ConfirmWin_CollectionList>(
        Kind::UICon_ConfirmWin_CollectionList,
        [=](::UICon_ConfirmWin_CollectionList& window) { window.Open(itemData); });
}
void GrowthDialogs::ConfirmWin_Allability(const std::string& strTitle, const std::string& strAbility, int achieve,
                                          int total) {
    Launch<::UICon_ConfirmWin_Allability>(Kind::UICon_ConfirmWin_Allability,
                                          [=](::UICon_ConfirmWin_Allability& window) {
                                              // What is achieved comes before the total, so 3 out
                                              // of 10 is passed as 3, 10. Neither number is
                                              // checked against the other.
                                              window.SetConfirm_Allability(strTitle, strAbility, achieve, total);
                                          });
}
void GrowthDialogs::Confirm_StatFilter(const StatFilterSettingInfo& settingInfo) {
    Inform<::UICon_Confirm_StatFilter>(Kind::UICon_Confirm_StatFilter, [=](::UICon_Confirm_StatFilter& window) {
        // Open comes before Init, so the settings of the caller are applied last and Open can't
        // overwrite them. With the order reversed, whatever Open resets would be lost from
        // settingInfo.
        window.Open();
        window.Init(settingInfo);
    });
}
