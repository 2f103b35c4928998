/*
 * Opens and closes the market window and keeps its tax line and red dot up to date. Open first
 * checks whether the player may enter, then resets what the last visit left and shows the local
 * market; Close stops the routines, closes the parts and may lead back to the item book. ZoneTab,
 * the market that is shown, decides both the tax rate and the dot, so ShowTax and Update_Badge
 * give results for that market only. Refreshes of items and taxes reach the window through two
 * registrations made at program start.
 */
#include "ui/market/UICon_Exchange.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/state/Waiting.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/MarketActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/StoryLocks.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/ExchangeCon_FavoriteList.h"
#include "ui/market/ExchangeCon_History.h"
#include "ui/market/ExchangeCon_ItemList.h"
#include "ui/market/ExchangeCon_MultiBuy.h"
#include "ui/market/ExchangeCon_Recommand.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeCon_Search.h"
#include "ui/market/MarketRules.h"

COMPONENT(ListItem_ExchangeInnerTab, Component, FIELDS(_Name, Img_Selected, TimerImg), ACTIONS(ClickTab))
COMPONENT(UICon_Exchange, UICon,
          FIELDS(_exchangeCon_ItemList, _exchangeCon_ItemList_Favorite, _exchangeCon_Recommand,
                 _exchangeCon_Recent_Regist, _exchangeCon_Register, _exchangeCon_Sale, _exchangeCon_SarchSetting,
                 _exchangeCon_MultiBuy, _exchangeCon_History, _exchangeCon_Search, SearchUIContainer,
                 MyExchangeUIContainer, _SerchInputField, Text_SearchHint, SearchInputBg, _Text_ExchangeTitle,
                 _Text_Tax, _Text_MainTap, _Text_MainSearchTap, _Img_MainTabSelected, _Img_MainSearchTabSelected,
                 Button_SearchMainTab, _Obj_MainSearchTapArrow, Button_Type1_InnerTab, Rect_SerchMainTab,
                 _obj_Badge_Parent_MainTap, _TradeType_Toggle, Image_Refresh, _ChangeButtonCool, _Image_SortBtn,
                 BottomLine),
          ACTIONS(ClickMainTab, ClickZoneTab, ClickSearchMainTab, ClickSerchSetting, ClickSearchName, ClickRemainTime,
                  ClickEachPrice, ClickSumPrice, ClickSpecialTradeList, ClickSpecialHelp, ClickBeforeMode, ClickRefresh,
                  ClickRecommended))

using Kind = enum_UICon;

Ref<UICon_Exchange> MarketWindow() {
    return UIManager::instance->Find<UICon_Exchange>(Kind::UICon_Exchange);
}

// The constant exists for its initializer, which registers the function before the program's main
// part runs. The same goes for the next one.
static const bool exchangeFollowsItems = WindowKinds::RefreshesWith<UICon_Exchange>(
    Refresh::Items, Kind::UICon_Exchange, [](UICon_Exchange& window) { window.UpdateItem(); });
static const bool exchangeFollowsTax = WindowKinds::RefreshesWith<UICon_Exchange>(
    Refresh::Tax, Kind::UICon_Exchange, [](UICon_Exchange& window) { window.SetTax(); });

// True if the player may use the market. If not, a message says why.
bool UICon_Exchange::MayOpen() {
    // This function shows no toast in this case, unlike the ones below.
    if (IsHiddenByServer(Kind::UICon_Exchange)) return false;
    if (const std::string why = MarketRules::WhyNotOpen(); !why.empty()) {
        GameScreen::Toast(why);
        return false;
    }
    if (StoryLocks::bExchangeCheck()) return true;
    // If the table has no such quest, there is no toast, but the market stays shut all the same.
    if (const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(StoryLocks::iExchangeIndex()))
        GameScreen::Toast(
            GameMain::GetTranslationFile("SYSTEM.CAN.START.QUEST", List<std::string>{"<QUEST_TYPE>", "<QUSET_NAME>"},
                                         {TextData_QuestInfo::GetQuestTypeName(quest->iQuest_Type), quest->GetName()}));
    return false;
}

static Ref<UICon_ItemBook> ItemBook() {
    return UIManager::instance->Find<UICon_ItemBook>(Kind::UICon_New_ItemBook);
}

// The window always opens with the favourites, in the market of the player's own server.
void UICon_Exchange::Open() {
    if (!MayOpen()) {
        // Close leads back to the book. As the window doesn't open now, that way back is dropped,
        // or it would still be waiting at the end of a later visit.
        if (const auto book = ItemBook()) book->ForgetWayBack();
        return;
    }
    HideInnerTabs();
    _exchangeCon_Sale->Initialized(this);
    WriteText(Text_SearchHint, Words("UI.Exchange.Input.Field"));
    UICon::Open();
    // The order outlives Close, so a choice from an earlier visit is kept. The loop starts at 1
    // and leaves the first button's colour alone.
    if (iSortType == MarketSort::EndsFirst) // only if the player hasn't chosen another order yet
        for (int i = 1; i < _Image_SortBtn.Count(); ++i) _Image_SortBtn[i]->SetColor(Color::Gray);
    _TradeType_Toggle->SetSilently(false);
    // 0 lies in the past, so the two short lists may be asked for at once.
    _fReQuestTime = 0;
    // The leading :: is needed because ZoneTab alone means the member inside this class.
    ShowMarket(::ZoneTab::Local);
    Start(_IE_Refresh, RefreshCoolTime()); // it may still rest since the last visit
    Update_Badge(true);
}

void UICon_Exchange::Close() {
    // The search is forgotten, but iSortType isn't touched here.
    _iSerchIndex = 0;
    StopAllRoutines();
    CloseSearch();
    CloseMyExchange();
    CloseDetail();
    UICon::Close();
    // The dialog is a window of its own, so it has to be closed separately.
    if (const auto dialog = Opened<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment)) dialog->Close();
    UIManager::instance->Select_Tab(nullptr);
    // Comes last, so that the book opens after this window has gone.
    if (const auto book = ItemBook()) book->OpenWhereLeft(); // if the player came from there
}

void UICon_Exchange::ShowTax() {
    // The fee is looked up by market, so TaxRate is only right for the ZoneTab of this moment.
    TaxRate = MarketRules::FeeOf(ZoneTab);
    _Text_Tax->SetText(ReplaceAll(Words("UI.EXCHANGE.TAX_DATA"), "<TAX>", TaxInText(TaxRate)));
}
void UICon_Exchange::SetTax() {
    ShowTax();
    // The line above is always renewed, but the dialog only matters while the page of own sales is
    // visible.
    if (!_exchangeCon_Register->Object().ActiveInHierarchy()) return;
    if (const auto dialog = Opened<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment)) dialog->SetTax();
}

void UICon_Exchange::Update_Badge(bool needUpdate) {
    // Each market has its own mark: a sale in the world market doesn't light this dot while the
    // local one is shown.
    const bool isSold = Waiting::Has(Kind::UICon_Exchange, ZoneTab);
    ShowPart(_obj_Badge_Parent_MainTap, isSold);
    // Refreshing is left out if nothing was sold, if the caller doesn't want it, or if the page is
    // hidden.
    if (isSold && needUpdate && _exchangeCon_Register->Object().ActiveInHierarchy())
        _exchangeCon_Register->CheckBadge();
}
void UICon_Exchange::UpdateItem() {
    _exchangeCon_Register->UpdateItem();
}
