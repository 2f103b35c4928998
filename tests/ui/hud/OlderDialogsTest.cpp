// The dialogs of the older windows.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InputField.h"
#include "game/records/OlderSiegeRecords.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Items.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/clans/Control_History.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/hud/dialogs/ConfirmManager3.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/shops/ListItem_CashShop.h"

namespace {
// Drives the three older confirmation dialogs the way a player would: a question is set, buttons
// are clicked or fields filled, and the callback writes what it was told into one string. That
// string shows the order of the answers as well as the ones that must not come. The first two
// dialogs hang on a shared root, because the larger one puts some follow-up questions, such as a
// fee or a second confirmation, into the plain one. Tests therefore often click in one dialog and
// look at the other.
class OlderDialogsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Ref<SceneObject> holder = SceneObject::Create("older");
        root = Game().PlayUIManager_ = holder->AddComponent<PlayUIManager>();
        root->ConfirmManager_ = dialog = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        root->ConfirmManager2_ = larger = Templates::Make<ConfirmManager2>("ConfirmManager2", canvas);
        root->ExchangeUIContainer_ = holder->AddComponent<ExchangeUIContainer>();
    }
    // Activates the dialog before its question is set, and this order matters: some SetConfirm
    // calls close the dialog again, for example for an unknown quest or sold out goods. Activating
    // it afterwards would undo that.
    template <typename Dialog>
    Dialog& Show(const Ref<Dialog>& which) {
        which->Object().SetActive(true);
        return *which;
    }
    void Ask(enum_BtnType buttons, const std::string& content, Delegate_ConfirmReceive answer) {
        Show(dialog).SetConfirm(buttons, content, std::move(answer));
    }
    void AskPrice(int64_t cost, int64_t held, Delegate_ConfirmReceive answer) {
        Show(dialog).SetConfirm_Cost({.Kind = CostType::Coin, .cost = cost, .myCoin = held}, std::move(answer), "");
    }
    void AskInLarger(const std::string& content, Delegate_Confirm2Receive answer) {
        Show(larger).SetConfirm(enum_BtnType::TwoBtn, content, std::move(answer), "", "");
    }
    // The price of each piece, in the dialog that offers things for sale.
    void TypePrice(const char* price) {
        // Setting the text and reporting the change are two steps here; the second one makes the
        // dialog work out the price anew.
        larger->EachPriceInput->SetText(price);
        larger->ExchangeEachPriceInput();
    }

    Ref<PlayUIManager> root;
    Ref<ConfirmManager> dialog;
    Ref<ConfirmManager2> larger;
    // Most callbacks append to it, so a missing or an extra answer changes the final comparison.
    std::string answers;
};
} // namespace

// The cancelled plain question gives "n" and the closed one with a single button gives "y". The
// cancelled price question adds nothing, hence "ny". A bar in the content becomes a line break.
TEST_F(OlderDialogsTest, OnlyPlainQuestionsTellOfACancel) {
    auto answer = [this](bool yes) { answers += yes ? "y" : "n"; };
    Ask(enum_BtnType::TwoBtn, "첫째|둘째", answer);
    EXPECT_EQ(dialog->Text_Content->GetText(), "첫째\n둘째");
    dialog->ClickCancel();
    Ask(enum_BtnType::OneBtn, "", answer);
    dialog->Close(); // the dialog has a single button, so closing it counts as an answer
    // Holding exactly the price is enough: 300 of 300 can be confirmed, while 301 of 300 can't.
    AskPrice(300, 300, answer);
    EXPECT_TRUE(dialog->Button_Confirm->TakesTouches);
    dialog->ClickCancel();
    AskPrice(301, 300, answer);
    EXPECT_FALSE(dialog->Button_Confirm->TakesTouches);
    EXPECT_EQ(answers, "ny");
}

TEST_F(OlderDialogsTest, AnAnswerCanAskTheNextQuestion) {
    // Asks in both dialogs from within an answer. A dialog that hid itself only after calling back
    // would hide this new question too.
    auto next = [this](bool) {
        Ask(enum_BtnType::TwoBtn, "다음", nullptr);
        AskInLarger("다음", nullptr);
    };
    Ask(enum_BtnType::TwoBtn, "", next);
    dialog->ClickConfirm();
    EXPECT_TRUE(dialog->Object().ActiveSelf());
    // The second question came without a callback, so this also shows that cancelling works when
    // there is nobody to tell.
    dialog->ClickCancel();
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    AskInLarger("", next);
    larger->ClickCancel();
    EXPECT_TRUE(larger->Object().ActiveSelf());
    EXPECT_EQ(larger->Text_Content->GetText(), "다음");
}

// Numbers are held to their range at two points: LimitCheck corrects the field, and ClickConfirm
// corrects what it hands over. The callbacks here replace the string instead of adding to it, so
// each comparison sees the last answer alone.
TEST_F(OlderDialogsTest, TypedNumbersKeepToWhatThereIs) {
    Show(dialog).SetConfirm_Input2(
        "", [this](int typed) { answers = ToText(typed); }, "", 7, 30);
    dialog->ClickConfirm();
    EXPECT_EQ(answers, "7") << "the number that stands there from the start";
    // The dialog is only shown again, not asked anew, so the callback and the highest number of 30
    // must outlast the first confirmation.
    dialog->Object().SetActive(true);
    dialog->InputContainer->SetText("31");
    dialog->LimitCheck();
    EXPECT_EQ(dialog->InputContainer->GetText(), "30");
    // LimitCheck isn't called this time, so it is the confirmation itself that turns -5 into 0.
    dialog->InputContainer->SetText("-5");
    dialog->ClickConfirm();
    EXPECT_EQ(answers, "0");

    Game().munpa_Dia = 10;
    Game().munpa_Coin = 500;
    Show(dialog).SetConfirm_CostInput([this](int dia, int coin) { answers = fmt::format("{}/{}", dia, coin); }, "");
    // One more than the 10 held: the confirmation is refused, nothing is reported, and the dialog
    // stays open for a correction.
    dialog->Input_Dia->SetText("11");
    dialog->ClickConfirm();
    EXPECT_TRUE(dialog->Object().ActiveSelf());
    // A negative amount counts as 0, and the 500 coins are all that is held, which is allowed. The
    // answer is therefore "0/500".
    dialog->Input_Dia->SetText("-100");
    dialog->Input_Coin->SetText("500");
    dialog->ClickConfirm();
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    EXPECT_EQ(answers, "0/500");
}

// The same field takes numbers and texts.
TEST_F(OlderDialogsTest, ATypedTextHasNoHighestNumber) {
    // Leaves a highest number of 30 behind. If it still applied to the next question, LimitCheck
    // would change the typed text.
    Show(dialog).SetConfirm_Input2("", nullptr, "", 1, 30);
    dialog->ClickCancel();
    Show(dialog).SetConfirm_Input(enum_BtnType::TwoBtn, "", [this](const std::string& typed) { answers += typed; });
    dialog->InputContainer->SetText("1,500명");
    dialog->LimitCheck();
    dialog->ClickConfirm();
    EXPECT_EQ(answers, "1,500명");
}

TEST_F(OlderDialogsTest, AFullRankCantBeGivenAndAMasterIsConfirmedTwice) {
    auto& level = *NewRow<_TextData_MunpaLevelInfo>();
    level.iMunpaLv_ViceMasterCnt = 1;
    level.iMunpaLv_ElderCnt = 3;
    TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo = {{1, &level}};
    // Opens the question anew for each rank and tells whether it can be confirmed. One vice master
    // of 1 allowed means that rank is full, while 2 elders of 3 leave a place. Without a rank,
    // nothing is clicked.
    const auto choose = [&](std::optional<MunpaMemberClass> rank) {
        Show(larger).SetConfirm_Class(enum_BtnType::TwoBtn, 1, 0, "장보고", 1, 2,
                                      [this](bool yes, int its) { answers += (yes ? "y" : "n") + ToText(its); });
        if (rank) larger->ClickClass(ToInt(*rank));
        return larger->Button_Type1_Confirm->TakesTouches;
    };
    EXPECT_FALSE(choose(MunpaMemberClass::ViceMaster));
    larger->ClickCancel(); // nothing was chosen
    EXPECT_TRUE(choose(MunpaMemberClass::Elder));
    larger->ClickConfirm();
    // No rank is chosen this time, so the confirmation has nothing to report and the string stays
    // "y3".
    choose({});
    larger->ClickConfirm();
    EXPECT_EQ(answers, "y3");
    // For a master, the larger dialog closes at the first confirmation and the plain one asks
    // again. Cancelling there reports nothing, and only the second round adds "y1".
    for (const bool isSure : {false, true}) {
        choose(MunpaMemberClass::Master);
        larger->ClickConfirm();
        EXPECT_FALSE(larger->Object().ActiveSelf());
        isSure ? dialog->ClickConfirm() : dialog->ClickCancel();
    }
    EXPECT_EQ(answers, "y3y1");
}

TEST_F(OlderDialogsTest, AttendanceIsRewardedInTiers) {
    // Taken before any attendance is shown, as the colour of a row that isn't marked.
    const Color plain = larger->ListItem_Attendance[0]->GetColor();
    // The numbers lie on both sides of a step: 4 is just too few for the first tier and 5 reaches
    // it, 49 is still in the tier with index 3 and 50 is in the next. A tier of -1 matches no row,
    // so none may be marked.
    for (const auto& [members, marks, tier] : {std::tuple{4, "명예증표 0개", -1},
                                               {5, "명예증표 5개", 0},
                                               {49, "명예증표 20개", 3},
                                               {50, "명예증표 30개", 4}}) {
        larger->SetConfirm_Att(enum_BtnType::OneBtn, members, nullptr);
        EXPECT_TRUE(larger->Text_AttRewardExplain->GetText().starts_with(marks)) << members;
        // Looks at every row, so a mark left over from the number before would be noticed as well.
        for (int i = 0; i < larger->ListItem_Attendance.Count(); ++i)
            EXPECT_EQ(larger->ListItem_Attendance[i]->GetColor() != plain, i == tier) << members;
    }
}

// Covers both moments at which a fade can spoil the next question. After a finished fade the
// opacity must be back at 1, or the dialog would be active but invisible. During a running fade
// the new question must stop it, or the dialog would be switched off half a second later.
TEST_F(OlderDialogsTest, AQuestionIsSeenAfterTheOneBeforeHasFaded) {
    AskInLarger("", nullptr);
    larger->AlphaProcessOff(1, 0);
    App::RunFrames(5, 0.1);
    EXPECT_FALSE(larger->Object().ActiveSelf());
    AskInLarger("", nullptr);
    EXPECT_EQ(CanvasGroup::OpacityOf(larger->Object()), 1);
    larger->AlphaProcessOff(1, 0);
    AskInLarger("", nullptr); // asked while the one before vanishes
    App::RunFrames(5, 0.1);
    EXPECT_TRUE(larger->Object().ActiveSelf());
}

TEST_F(OlderDialogsTest, AClansTextsComeWithEitherAnswer) {
    const auto clan = Templates::Make<ConfirmManager3>("ConfirmManager3", canvas);
    // Only the notice is typed over, so the introduction must come back as it was given. Closing
    // reports the texts with "n", confirming reports the same texts with "y".
    for (const bool isSure : {false, true}) {
        Show(clan).SetConfirm_IntroNotice(enum_BtnType::TwoBtn, "소개", "공지",
                                          [this](bool yes, const std::string& intro, const std::string& notice) {
                                              answers += (yes ? "y" : "n") + intro + notice;
                                          });
        clan->NoticeInputContainer->SetText("모임");
        isSure ? clan->ClickConfirm() : clan->Close();
    }
    EXPECT_EQ(answers, "n소개모임y소개모임");

    std::array<MunpaLog, 3> log; // the one in the middle is empty
    // What var means depends on the type: a level for a clan that has risen, a rank for a member
    // whose rank has changed.
    log[0].type = ToInt(ClanEvent::Risen);
    log[0].var = 7;
    log[2].type = ToInt(ClanEvent::RankChanged);
    log[2].var = ToInt(MunpaMemberClass::Elder);
    log[2].name = "나!@";
    Show(clan).SetConfirm_History(enum_BtnType::OneBtn, log);
    // Three entries give two rows, as the empty one is left out. The test must stop here if the
    // number is wrong, since the next lines use both rows.
    ASSERT_EQ(clan->ListItem_History.Count(), 2);
    EXPECT_EQ(clan->ListItem_History[0]->Text_History->GetText(), "문파등급이 7레벨로 상승했습니다.");
    EXPECT_EQ(clan->ListItem_History[1]->Text_History->GetText(), "나!@ 님이 장로 직위로 변경되었습니다.");
}

TEST_F(OlderDialogsTest, AnUnknownQuestLeavesNoDialogOpen) {
    // No row exists for this number, so the refusal is reported at once, without a click, and
    // whoever asked isn't left waiting.
    Show(larger).SetConfirm_QuestAccept(-1, [this](bool yes) { answers += yes ? "y" : "n"; });
    EXPECT_EQ(answers, "n");
    EXPECT_FALSE(larger->Object().ActiveSelf());
}

TEST_F(OlderDialogsTest, DeclarationsAreValued) {
    constexpr int Fort = 3, OfServers = 4; // two castles, in which different things earn points
    constexpr uint32_t Clan = 7;
    auto* castle = NewRow<_TextData_CastleInfo_New>();
    // Both castles share one table row and later the same clan record, so the different points can
    // only come from the number of the castle.
    TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New = {{Fort, castle}, {OfServers, castle}};
    auto clan = std::make_shared<class_CastleChallengeInfo>();
    clan->iChallengeDeposit_Dia = 60'000;
    clan->iOccupiedTerritoryCnt = 2;
    enum { Diamonds = 2, Land = 4 }; // rows of the dialog
    // The same 60,000 diamonds are worth 100 points in one castle and 60 in the other. The two
    // territories earn points only in the second; the first shows a dash.
    for (const auto& [place, forDiamonds, forLand] : {std::tuple{Fort, "100점", "-"}, {OfServers, "60점", "100점"}}) {
        Game().dic_CastleChallenge.Ensure(place).Set(Clan, clan);
        larger->SetConfirm_CastleChallengeInfo(place, Clan, 0);
        EXPECT_EQ(larger->Text_Point[Diamonds]->GetText(), forDiamonds) << place;
        EXPECT_EQ(larger->Text_Point[Land]->GetText(), forLand) << place;
    }
}

TEST_F(OlderDialogsTest, PurchasesKeepToLimitsAndMoney) {
    constexpr int Goods = 31;
    auto& goods = *NewRow<_TextData_CashShop>();
    goods.iCashShop_Index = Goods;
    goods.iCashShop_PriceType = ToInt(enum_CoinType::Pay_Dia);
    goods.iCashShop_Price_PlayStore = 1'000'000'000;
    goods.iCashShop_LimitCost_Type = 1;
    goods.iCashShop_LimitCnt = 5;
    TextData_CashShop& shop = TextDataHolder::GetTextData_CashShop();
    shop.m_dicTextData_CashShop = {{Goods, &goods}};
    auto row = SceneObject::Create("row")->AddComponent<ListItem_CashShop>();
    row->Index = Goods;
    // The row is made as a bare component, without a template, so its two labels have to be
    // supplied by hand.
    for (Ref<Text>* label : {&row->Text_LimitCnt, &row->Text_LimitLv})
        *label = SceneObject::Create("label")->AddComponent<Text>();
    auto buy = [&] {
        Show(larger).SetConfirm_CashShop(*row,
                                         [this](bool yes, int count) { answers += (yes ? "y" : "n") + ToText(count); });
    };
    Game().rubies = 2'000'000'000;    // enough for two pieces
    shop.dic_LimitItem.Set(Goods, 2); // so many were bought
    buy();
    // Five allowed less two bought leaves three, whatever is added. Their price of 3,000,000,000
    // is above 2,147,483,647, so the sum must not be kept in 32 bits with a sign.
    larger->ClickAddCnt(9);
    EXPECT_EQ(larger->Text_PriceGoods->GetText(), "3,000,000,000") << "only three more may be bought";
    larger->ClickConfirm(); // too expensive: the dialog says so, and stays open
    EXPECT_TRUE(larger->Object().ActiveSelf() && dialog->Object().ActiveSelf());
    // Two pieces cost exactly the 2,000,000,000 held, so this purchase goes through and gives the
    // only answer, "y2".
    larger->ClickAddCnt(-1);
    larger->ClickConfirm();
    goods.uSaleEndTimestamp = 1; // the sale has ended long ago
    buy();
    // Changing the count must not make the button usable again once the sale is over.
    larger->SetBuyCnt(1);
    EXPECT_FALSE(larger->Button_Type1_Confirm->TakesTouches);
    shop.dic_LimitItem.Set(Goods, 5);
    buy();
    EXPECT_FALSE(larger->Object().ActiveSelf()) << "no more may be bought";
    EXPECT_EQ(answers, "y2");
}

TEST_F(OlderDialogsTest, SalesAreRegisteredForAFee) {
    constexpr int Mark = static_cast<int>(MainItemIndex::MarkOfHonor); // pays the fee in the market of all servers
    const uint64_t offered = OwnSome(Potion, 3)->unique;
    auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    // The mark borrows the table row of the potion, so that the item can be owned without a row of
    // its own.
    rows.Set(Mark, rows[Potion]);
    // Exactly the fee of the sale below, so having just enough must do.
    OwnSome(Mark, 8);
    root->ExchangeUIContainer_->ZoneTab = ZoneTab::World;
    Show(larger).SetConfirm_Exchange(offered, [this](bool yes, int count, int price) {
        answers += fmt::format("{}{}x{}", yes ? "y" : "n", count, price);
    });
    TypePrice("2000000000");
    // Asks for all three potions, but even two would cost 4,000,000,000, so the count stays at 1.
    larger->ExchangeCntAdd(ConfirmManager2::AllOfIt);
    EXPECT_EQ(larger->CountInput->GetText(), "1") << "the sum has a limit";
    TypePrice("99");
    larger->ClickConfirm();
    EXPECT_FALSE(dialog->CostContainer->ActiveSelf()) << "such a low price is refused";
    TypePrice("100");
    // The refused confirmation left the dialog open with its count of 1, so this makes two pieces
    // at 100 each.
    larger->ExchangeCntAdd(1);
    EXPECT_EQ(larger->Text_ExchangeFee->GetText(), "8") << "the fee is told before anything is confirmed";
    // Doesn't answer yet: the plain dialog first asks about the fee, and only its confirmation
    // reports "y2x100".
    larger->ClickConfirm();
    EXPECT_EQ(dialog->Text_CostCoin->GetText(), "8");
    dialog->ClickConfirm();
    EXPECT_EQ(answers, "y2x100");
}

TEST_F(OlderDialogsTest, CoinsPayTheFeeWhereThereAreNoMarks) {
    const uint64_t offered = OwnSome(Potion, 3)->unique;
    root->ExchangeUIContainer_->ZoneTab = ZoneTab::World;
    // No marks are owned here, so the fee is asked in coins, and the player has just enough of
    // them.
    Game().money = Limits::MarketFeeOfOlder;
    Show(larger).SetConfirm_Exchange(offered, nullptr);
    TypePrice("100");
    larger->ClickConfirm();
    EXPECT_EQ(dialog->Text_CostCoin->GetText(), "5,000");
    Game().inventoryItems_New.Remove(offered);
    Show(larger).SetConfirm_Exchange(offered, nullptr);
    EXPECT_FALSE(larger->Object().ActiveSelf()) << "or it would ask about the one before";
}
