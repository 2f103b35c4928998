// Windows of the older root: the market, making things, eight stones, events and lost equipment.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/records/Events.h"
#include "game/records/Growth.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/OlderWindows.h"
#include "tables/ResultCodes.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/events/RestoreEventUIContainer.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/make/ItemMakeParts.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/market/ExchangeDetailUIContainer.h"
#include "ui/older/market/ExchangeInvenContainer.h"
#include "ui/older/market/ExchangeRows.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"
#include "ui/older/relics/RelicUIContainer.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

namespace {
class OlderWindowsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().PlayUIManager_ = root = Templates::Make<PlayUIManager>("PlayUI", canvas);
        App::RunFrames(2);
        Sent().Clear();
    }
    template <typename Window>
    Window& Show(const Ref<Window>& window) {
        window->Object().SetActive(true);
        return *window;
    }
    // The answer to what was asked last would let the player go on.
    bool Press(const Ref<SceneObject>& object) {
        Requests::EndAll(RequestEnd::Answered);
        App::RunFrame(0);
        return Tap(object);
    }
    void Confirm() { root->ConfirmManager_->ClickConfirm(); }
    static ItemInfo_New Thing(int index, int count, uint32_t step = 0) {
        ItemInfo_New item(index, 0);
        item._ui32Count = count;
        item.dwDetailTwo = step << 13;
        item.i64unique = 900'000u + static_cast<uint64_t>(index);
        return item;
    }
    Ref<PlayUIManager> root;
};

} // namespace

TEST_F(OlderWindowsTest, WhatOthersSellIsFoundAndBought) {
    ExchangeUIContainer& market = Show(root->ExchangeUIContainer_);
    market.Open("검");
    App::RunFrames(3, 0.1);
    const List<std::string> sent = std::exchange(network->Sent, {});
    ASSERT_EQ(sent.Count(), 2) << "the tax and the first page";
    const auto& search = reinterpret_cast<const CP_Trade_Process&>(sent[1][0]);
    EXPECT_EQ(search.m_iType, MarketAction::SalesOfItem);
    EXPECT_EQ(search.strSearch, "검");
    market.ClickSearchMainTab(ToInt(SearchMainTab::All));
    App::RunFrames(3, 0.1);
    EXPECT_TRUE(Sent().Empty()) << "it is shown already";
    market.ClickSearchMainTab(ToInt(SearchMainTab::Weapon));
    Pass(6); // until it may be searched again
    Requests::EndAll(RequestEnd::Answered);
    market.SearchInputBg->SetText("탕약");
    market.ItemSearch();
    App::RunFrame(0.1);
    EXPECT_EQ(Sent<CP_Trade_Process>().strSearch, "탕약");
    EXPECT_TRUE(IsShown(market.Image_Active[0])) << "it looks among things of all kinds";

    SP_Trade_ProductList page;
    page.m_iCurPage = 1;
    page.m_iLastPage = 3;
    const uint32_t now = Game().GetTImestampNowRealTime();
    page.m_ProductList[0] = {11, now + 3600, 2, 0, Thing(Potion, 3)};
    page.m_ProductList[1] = {12, now + 3600, 700, 0, Thing(Sword, 1, 3)};
    Arrives(page);
    App::RunFrames(2);
    for (bool isRefused : {true, false}) {
        market.ClickPage(1);
        Pass(4);
        EXPECT_EQ(Sent<CP_Trade_Process>().m_iRequestPageNum, 2);
        if (isRefused) Arrives(SP_ERROR_MSG());
    }
    Arrives(page);
    App::RunFrames(2);
    const auto& rows = market.ListItem_Exchange_Search;
    EXPECT_EQ(rows[0]->Text_EachDia->GetText(), "(개당 : 0.667)");
    EXPECT_EQ(rows[1]->Text_Name->GetText(), "+3 무쇠 환도");
    ASSERT_TRUE(Press(&rows[1]->Object()));
    EXPECT_EQ(market.ExchangeDetailUIContainer->Text_TotalDia->GetText(), "700");
    Game().rubies = 300; // both kinds count
    for (int free : {300, 400}) {
        SP_Silver silver;
        silver.iSilver = free;
        Arrives(silver);
        EXPECT_EQ(rows[1]->Text_TotalDia->GetColor() != rows[0]->Text_TotalDia->GetColor(), free < 400) << free;
    }
    ASSERT_TRUE(Press(SceneObject::Find("Button_Exchange")));
    Confirm();
    App::RunFrame(0.1);
    const auto bought = Sent<CP_Trade_Process>();
    EXPECT_EQ(bought.m_iType, MarketAction::Buy);
    EXPECT_EQ(bought.m_ProductID, 12u);

    SP_Trade_Process done;
    done.m_iType = MarketAction::Buy;
    Arrives(done);
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_FALSE(IsShown(market.ExchangeDetailUIContainer));
}

TEST_F(OlderWindowsTest, TheBackKeyClosesWhatIsOpenBeforeItAsksToQuit) {
    Show(root->ExchangeUIContainer_).Open("");
    App::RunFrames(3, 0.1);
    Requests::EndAll(RequestEnd::Answered);
    OlderNotice("거래소");
    EXPECT_TRUE(IsShown(root->ConfirmManager_));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->ConfirmManager_));
    EXPECT_TRUE(IsShown(root->ExchangeUIContainer_));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->ExchangeUIContainer_));
    root->MenuClick();
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->TopRightUI_InnerMain) || IsShown(manager->ExitMessage));
    Pass(1);
    manager->EscapeController();
    EXPECT_TRUE(IsShown(manager->ExitMessage));
}

TEST_F(OlderWindowsTest, OwnSalesOfferWhatCanBeDoneAboutThem) {
    ExchangeUIContainer& market = Show(root->ExchangeUIContainer_);
    const auto sword = Own(Sword, 2);
    market.Open();
    market.ClickMainTab(ToInt(ExchangeTab::MyExchange));
    App::RunFrames(3, 0.1);
    Sent().Clear();
    SP_Trade_My_ProductList own;
    const uint32_t now = Game().GetTImestampNowRealTime();
    for (int state : {0, 1, 2})
        own.m_MyItemList[state] = {
            21u + static_cast<uint32_t>(state), state, now + 60, 500, 475, 5, 0, 0, Thing(Potion, 5)};
    Arrives(own);
    App::RunFrames(2);
    EXPECT_EQ(market.Text_MyExchangeCount->GetText(), "판매등록 : 3 / 10");
    const char* offers[] = {"판매취소", "판매대금 회수", "아이템 회수"};
    const int types[] = {1, 3, 1};
    for (int i = 0; i < 3; ++i) {
        const auto& row = *market.ListItem_Exchange_MyRegist[i];
        EXPECT_EQ(row.Text_BtnMyRegist->GetText(), offers[i]);
        ASSERT_TRUE(Press(&row.Button_Type1_MyRegist->Object()));
        if (i < 2) Confirm(); // what is over comes back at once
        App::RunFrame(0.1);
        EXPECT_EQ(Sent<CP_Trade_Process>().m_iType, types[i]) << offers[i];
    }
    // Something from the bag can be put up.
    ASSERT_TRUE(Press(&market.ExchangeInvenContainer->InvenListItem[0]->Object()));
    EXPECT_EQ(market.ExchangeDetailUIContainer->Text_Exchange->GetText(), "판매등록");
    market.ExchangeDetailUIContainer->ExchangeRegist_ConfirmRecive(true, 1, 300);
    App::RunFrame(0.1);
    EXPECT_EQ(Sent<CP_Trade_Process>().u64ItemUnique, sword->unique);
}

TEST_F(OlderWindowsTest, ThingsAreMadeFromOneStackOfEachMaterial) {
    Game().money = 1'000'000;
    Own(1011);
    Own(3001, 0, 6);
    Own(3001, 0, 6);
    Own(3901, 0, 9);
    ItemMakeUIContainer& window = Show(root->ItemMakeUIContainer_);
    window.Open();
    App::RunFrames(2);
    ASSERT_TRUE(Press(&window.ListItem_MakeItem[0]->Object()));
    ASSERT_EQ(window.TargetItemIDX, Sword);
    EXPECT_TRUE(window.Button_Type1_MakeTry->TakesTouches);
    window.ClickMatCntControl(1);
    EXPECT_FALSE(window.Button_Type1_MakeTry->TakesTouches) << "the second stack doesn't count";
    window.ClickMatCntControl(200);
    EXPECT_EQ(window.MakeCnt, 100) << "it can fail";
    window.ClickMatCntControl(0);
    ASSERT_TRUE(Press(&window.Button_Type1_MakeTry->Object()));
    for (int i = 0; i < 35; ++i) App::RunFrame(0.1);
    const auto request = Sent<CP_Make_Item>();
    EXPECT_EQ(request.iCount, 1);

    SP_Make_Item result;
    result.iIndex = request.iIndex;
    result._i32SuccessCount = 1;
    result._i32FailCount = 2;
    Arrives(result);
    ItemMakeResultContainer& results = *window.ItemMakeResultContainer;
    results.ClickConfirm(); // shows the rest at once
    for (int i = 0; i < 20; ++i) App::RunFrame(0.1);
    EXPECT_EQ(results.Text_Suc->GetText() + "/" + results.Text_Fail->GetText(), "1/2");
    results.ClickConfirm();
    EXPECT_FALSE(IsShown(window.ItemMakeResultContainer));
}

TEST_F(OlderWindowsTest, EightStonesAreSetAndJoined) {
    auto& held = Game().dicEightStone_HoldData;
    held.Clear();
    Game().listEightStone_RegistData.Clear(); // nothing was told yet
    for (const auto& [stone, count] : {std::pair(1101, 6), {1102, 1}, {1201, 1}})
        held.Add(stone, std::make_shared<EightStoneData>(EightStoneData{count}));
    Game().money = 1'000'000;
    Own(14002, 0, 3);
    EightStoneUIContainer& window = Show(root->EightStoneUIContainer_);
    window.Open();
    App::RunFrames(2);
    window.ClickAutoRegist();
    const auto request = Sent<CP_EightStone_Regist>();
    EXPECT_EQ(request.id[0], 1201) << "the higher stone of that place";
    EXPECT_EQ(request.id[1], 1102);
    Arrives(SP_EightStone_Regist());
    EXPECT_EQ(Game().listEightStone_RegistData[0], 1201);
    EXPECT_EQ(held[1102]->iESCnt, 1) << "the newer window counts those that are set, too";
    EXPECT_EQ(window.Arr, 1) << "the others are set";
    EXPECT_NE(window.Text_Effect_Explain->GetText().find("+ 8"), std::string::npos) << "its attack";

    window.ClickTab(ToInt(EightStoneUIType::Combine));
    App::RunFrames(2);
    for (int i = 0; i < 5; ++i) ASSERT_TRUE(Press(&window.ListItem_ESHold[0]->Object()));
    EXPECT_FALSE(window.Button_CombineTry->TakesTouches) << "five aren't fours";
    ASSERT_TRUE(Press(&window.ListItem_ESCombine[0]->Object()));
    EXPECT_EQ(window.GetRemainMaterialCnt(), 4);
    EXPECT_TRUE(window.Button_CombineTry->TakesTouches);
    window.ClickJemulItemCheckBox(0);
    window.ClickJemulItemCheckBox(1); // he has none
    ASSERT_TRUE(Press(&window.Button_CombineTry->Object()));
    const auto joined = Sent<CP_EightStone_Combine>();
    EXPECT_EQ(joined.EightStone_Info[0], 1101);
    EXPECT_EQ(joined.EightStone_Info[1], 4);
    EXPECT_EQ(joined.EightStone_Info[2], 0);
    EXPECT_EQ(joined.EightStone_Info[39], 14002) << "the offering that was ticked";
    window.CombineMaterialAutoRegist();
    window.Combine(false);
    EXPECT_TRUE(Sent().Empty()) << "the first four are still on their way";
    Requests::EndAll(RequestEnd::Lost);
    EXPECT_EQ(window.GetRemainMaterialCnt(), 0) << "nobody knows what became of them";
    EXPECT_EQ(window.ListItem_ESHold[0]->Text_Cnt->GetText(), "6");
    window.CombineMaterialAutoRegist();
    window.Combine(false);
    SP_EightStone_Combine result;
    result.iResultStone[0] = 1203;
    Arrives(result);
    EXPECT_EQ(held[1101]->iESCnt, 2);
    EXPECT_TRUE(held.Contains(1203));
    EXPECT_TRUE(IsShown(root->RandomResultUIContainer_));

    held[1101]->iESCnt = 4;
    window.CombineTab();
    window.CombineMaterialAutoRegist();
    window.Combine(false);
    window.Close();
    result.iResultStone[0] = 1304;
    Arrives(result);
    EXPECT_FALSE(held.Contains(1101)) << "spent, though nobody looked";
    EXPECT_FALSE(held.Contains(1304)) << "good ones wait to be kept or changed";
}

TEST_F(OlderWindowsTest, StonesToConfirmAreAskedForPageByPage) {
    EightStoneUIContainer& window = Show(root->EightStoneUIContainer_);
    window.Open();
    App::RunFrames(2);
    Sent().Clear();
    window.ClickTab(ToInt(EightStoneUIType::Confirmation));
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, 0);
    SP_REDRAWLIST page;
    page.iType = 1;
    page.iCount = 100;
    const int now = static_cast<int>(Game().GetTImestampNowRealTime());
    for (int i = 0; i < 48; ++i) page.stRedrawList[i] = {i + 1, 4, 1301, i == 0 ? 5 : 0, now + 100'000, 1};
    Arrives(page);
    App::RunFrames(2);
    EightStoneInfinityScroll& list = *window.m_EightStoneInfinityScroll;
    ASSERT_TRUE(Press(&list.GetItem(1)->Object()));
    EXPECT_EQ(window.m_Text_ESChangeCost->GetText(), "불가") << "it was changed five times";
    EXPECT_TRUE(window.m_Button_Confirm->Interactable());
    EXPECT_FALSE(window.m_Button_Change->Interactable());
    EXPECT_EQ(window.m_RedrawIndexInfos[1].iNew, 0);
    window.DetailInfoClose();
    list.SetLine(9);
    EXPECT_FALSE(window.m_Button_Confirm->Interactable() || IsShown(window.Image_Selected)) << "it was put back";
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, 48);
}

TEST_F(OlderWindowsTest, EventsHaveTheirTabsAndBadges) {
    EventUIContainer& window = Show(root->EventUIContainer_);
    Game().list_Event_DiscountSales.Add(std::make_shared<EventData_1>());
    Game().firstPayment = 1;
    window.Open();
    EXPECT_EQ(Sent().Count(), 2) << "for the events and for the sales";
    window.GetEventListResult();
    EXPECT_EQ(window.EventTab, enum_EventTab::DiscountSales) << "the only one";
    EXPECT_TRUE(IsShown(window.DiscountSalesCon));

    Game().firstPayment = 0;
    window.GetEventListResult();
    EXPECT_EQ(window.EventTab, enum_EventTab::DiscountSales) << "the player reads it";
    window.GoTab(ToInt(enum_EventTab::FirstPayment), true);
    me->level = 60;
    Sent().Clear();
    ASSERT_TRUE(Press(window.FirstPaymentCon->Object().FindBelow("Button_GoShop")));
    Sent<CP_CashShopInfo>();
    EXPECT_EQ(Game().networkMain->iCashShopTab, 4);

    Show(root->EventUIContainer_);
    window.GoTab(ToInt(enum_EventTab::Draw), true);
    EXPECT_FALSE(IsShown(root->EventUIContainer_)) << "the newer window has its page";
}

TEST_F(OlderWindowsTest, AnOfferingForgetsTheChosenTribute) {
    constexpr int Best = 5, Good = 3, Plain = 1;
    Game().money = 1'000'000;
    for (const auto& [tribute, count] : {std::pair{Best, 1}, {Good, 9}, {Plain, 9}})
        Game().dicRelicTribute_HoldData.Set(tribute,
                                            std::make_shared<RelicTributeData>(RelicTributeData{tribute, count}));
    RelicUIContainer& window = Show(root->RelicUIContainer_);
    window.Open();
    RelicOblationCon& panel = *window.OblationCon;
    ShowPart(window.OblationCon, true);
    App::RunFrames(2);
    const auto press = [&](int place, int id) {
        ASSERT_EQ(panel.TributeList[place]->ID, id);
        panel.TributeList[place]->ClickListItem();
    };
    for (int place : {0, 0, 1, 1}) press(place, place == 0 ? Best : Good);
    Arrives(SP_RELIC_HUNNAP());
    EXPECT_FALSE(IsShown(panel.TributeDetailInfoCon));
    press(1, Plain); // where the chosen one stood
    EXPECT_EQ(panel.OblationList[0]->ID, 0) << "the first press only chooses";
}

TEST_F(OlderWindowsTest, ARestoredRelicTellsWhatItGives) {
    constexpr int Stone = 3561, Part = 1;
    Own(Stone, 0, 100);
    Game().relicEnergy = 100000;
    Game().bsystemmsg = true;
    SP_RELICS_LIST relics;
    relics.i32RelicsIndexList[0] = 1;
    Arrives(relics);
    RelicUIContainer& window = Show(root->RelicUIContainer_);
    RelicRestoreEffectCon& panel = *window.RegistCon->EffectCon;
    const auto& result = root->ConfirmManager_StatResult_;
    const auto ask = [&] {
        window.Open();
        panel.SetRelicParts(Part);
        panel.ClickRestoreButton();
        Confirm();
        EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, Part);
    };
    const auto answer = [&](int code, int option) {
        SP_RELICS_OPEN packet;
        packet.i32RelicsIndex = Part;
        packet.i32Result = code;
        packet.i32RelicsOption = option;
        Arrives(packet);
        App::RunFrames(Arrived); // no board is chosen, so nothing has to shine first
    };
    ask();
    answer(ENUM_ALL_ERROR_RELICS_FAIL, 0);
    EXPECT_FALSE(IsShown(result));
    EXPECT_TRUE(HasToast("UI.RELIC.RESTORE.FAIL"));
    for (const auto& [option, title, gain] :
         {std::tuple{1, "유물 효과를 얻었습니다.", "근거리공격력 + 3\n최대 체력 + 9"},
          {3, "유물을 다시 복원했습니다.", "근거리공격력 + 9\n최대 체력 + 27"}}) {
        ask();
        answer(SUCCESS, option);
        ASSERT_TRUE(IsShown(result));
        EXPECT_EQ(result->Text_StatTitle->GetText(), title);
        EXPECT_EQ(result->Text_Stat->GetText(), gain);
        result->ClickConfirm();
    }

    ask();
    window.Close();
    App::RunFrames(2);
    answer(SUCCESS, 2);
    EXPECT_FALSE(IsShown(result)) << "it would lie over the field";
    EXPECT_TRUE(HasToast("UI.RELIC.RESTORE_RETRY.SUCCESS"));

    Show(root->RelicUIContainer_);
    ask();
    window.Close();
    Show(root->RelicUIContainer_).Open();
    const std::string before = panel.RelicStatText->GetText();
    answer(SUCCESS, 3);
    EXPECT_TRUE(IsShown(result));
    EXPECT_NE(panel.RelicStatText->GetText(), before);
}

// Only while the finger rests on them.
TEST_F(OlderWindowsTest, TheChancesOfARelicsPartAreHeld) {
    constexpr int Part = 1;
    RelicUIContainer& window = Show(root->RelicUIContainer_);
    window.Open();
    RelicRestoreEffectCon& panel = *window.RegistCon->EffectCon;
    panel.SetRelicParts(Part);
    App::RunFrames(2);
    RelicRestorePercentage& chances = *panel.RestorePercentage;
    const auto corners = chances.Object().Rectangle()->WorldCorners();
    const std::string before = chances.PercentageText->GetText();
    Input::Press(((corners[0] + corners[2]) / 2).XY());
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(chances.Back));
    EXPECT_NE(chances.PercentageText->GetText().find("60%"), std::string::npos) << chances.PercentageText->GetText();
    Input::Release();
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(chances.Back));
    EXPECT_EQ(chances.PercentageText->GetText(), before);
}

TEST_F(OlderWindowsTest, LostThingsComeBackForATicket) {
    RestoreEventUIContainer& window = Show(root->RestoreEventUIContainer_);
    window.Open(RestoreType::Cash);
    App::RunFrames(3, 0.1);
    EXPECT_EQ(Sent<CP_RestoreEvent_Process>().m_iType, 1);
    EXPECT_FALSE(IsShown(window.Button_Type1_Tab[1]));
    window.ClickPage(1);
    EXPECT_TRUE(Sent().Empty()) << "there is one page";
    SP_RestoreEvent_List list;
    list.m_iCurPage = 1;
    list.m_iLastPage = 3;
    for (int i : {0, 1}) list.ItemLiveData[i] = {Sword, 1, 0, 4, 0, 0, 77};
    Arrives(list);
    App::RunFrames(2);
    for (bool isRefused : {true, false}) {
        window.ClickPage(1);
        Pass(4);
        EXPECT_EQ(Sent<CP_RestoreEvent_Process>().m_iRequestPageNum, 2);
        if (isRefused) Arrives(SP_ERROR_MSG());
    }
    Arrives(list);
    EXPECT_FALSE(IsShown(window.ListItem_RestoreEvent_[1])) << "the same thing twice";
    ASSERT_TRUE(Press(&window.ListItem_RestoreEvent_[0]->Object()));
    EXPECT_EQ(window.Text_Detail_Title->GetText(), "+4 무쇠 환도");
    window.ClickRestore();
    Confirm();
    App::RunFrame(0.1);
    const auto request = Sent<CP_RestoreEvent_Process>();
    EXPECT_EQ(request.m_iRequestPageNum, 17514);
    EXPECT_EQ(request.u64ItemUnique, 77u);
}
