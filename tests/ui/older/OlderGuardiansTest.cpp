// The older windows of divine beasts.
#include "ui/growth/GuardiansFixture.h"

#include "engine/TextTools.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuCollections.h"
#include "ui/older/guardians/SinSuConfirmation.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/guardians/SinSungContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

namespace {
constexpr int Talisman = 4019;

class OlderGuardiansTest : public GuardiansFixture {
protected:
    void SetUp() override {
        GuardiansFixture::SetUp();
        root = Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
        root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        root->ConfirmManager_->Object().SetActive(false);
        root->SinSuUIContainer_ = window = Templates::Make<SinSuUIContainer>("SinSuUIContainer", canvas);
        Game().money = 1'000'000;
    }
    void Open(int chosen = 0) {
        window->Object().SetActive(true);
        window->Open(chosen);
        App::RunFrames(2);
    }
    // As they stand in the list.
    std::vector<int> Shown() const {
        std::vector<int> shown;
        const Ref<SceneObject> grid = window->ListItem_SinSu[0]->Object().Parent();
        for (int i = 0; i < grid->ChildCount(); ++i)
            if (const auto row = grid->Child(i)->GetComponent<ListItem_SinSu>(); IsShown(row)) shown.push_back(row->ID);
        return shown;
    }
    ListItem_SinSu& RowOf(int guardian) const {
        for (const auto& row : window->ListItem_SinSu)
            if (row->ID == guardian) return *row;
        throw std::runtime_error("no row");
    }
    static STRUCT_REDRAWINFO Entry(int index, int guardian, int draws, int left) {
        return {index, 4, guardian, draws, static_cast<int>(Game().GetTImestampNowRealTime()) + left, 1};
    }

    Ref<PlayUIManager> root;
    Ref<SinSuUIContainer> window;
};
} // namespace

TEST_F(OlderGuardiansTest, ListShowsTheOwnOnesFirstAndWhatTheyCanDo) {
    Hold(101, 3);
    Hold(201);
    Open();
    const std::vector<int> all = Shown();
    ASSERT_GT(all.size(), 4u);
    EXPECT_EQ(std::vector(all.begin(), all.begin() + 2), (std::vector{201, 101}));
    EXPECT_EQ(window->iClickedSinSuID, 201);
    EXPECT_EQ(RowOf(101).Text_Cnt->GetText(), "여분 2");
    EXPECT_FALSE(IsShown(RowOf(201).Text_Cnt));
    EXPECT_EQ(window->Text_SinSeongEff->GetText(), "-");
    EXPECT_TRUE(IsShown(RowOf(301).Image_InActive));
    RowOf(301).ClickListItem();
    EXPECT_FALSE(window->Button_Type1_Summon->TakesTouches);

    window->ClickInnerTab(0);
    App::RunFrames(2);
    EXPECT_EQ(Shown()[0], 101);
    for (int index : Shown()) EXPECT_EQ(Spirits::Guardians().Find(index)->Grade, 1) << index;
    ASSERT_TRUE(Tap(&window->Button_Type1_Summon->Object()));
    EXPECT_TRUE(HasToast("SYSTEM.SINSU_SUMMON_ITEM_ERROR"));
    Own(Talisman);
    root->AllItemUpdate();
    EXPECT_EQ(window->Text_SinSuBuJeogCnt->GetText(), "1");
    ASSERT_TRUE(Tap(&window->Button_Type1_Summon->Object()));
    EXPECT_EQ(Sent<CP_SinSu_Summon>().iSinsuIndex, 101);

    Open(601);
    EXPECT_EQ(window->CurSinSuClass, SinSuClass::Legend);
    EXPECT_EQ(window->iClickedSinSuID, 601);
    Open(9999);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(OlderGuardiansTest, FourOfAGradeAreJoined) {
    Hold(101, 3);
    Hold(102, 4);
    Hold(201, 9);
    Open();
    window->ClickMainTab(1);
    SinSuCombineCon& panel = *window->SinSuCombineCon;
    for (int i = 0; i < 2; ++i) RowOf(101).ClickListItem();
    EXPECT_EQ(Shown(), (std::vector{201, 102})) << "there is no other to spare";
    panel.AddCombineList(101);
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.CANT_REGISTER"));
    RowOf(201).ClickListItem();
    EXPECT_TRUE(HasToast("UI.SINSU.COMBINE_REGIST.RANK_ERROR"));
    panel.ListItem_SinSuCombine[0]->ClickListItem();
    EXPECT_EQ(panel.GetRemainMaterialCnt(), 1);
    EXPECT_EQ(Shown()[0], 101);

    panel.ClickAutoRegist();
    EXPECT_EQ(panel.GetRemainMaterialCnt(), 4) << "of the first grade";
    EXPECT_EQ(panel.Text_Cost->GetText(), "2,000");
    Game().money = 1999;
    panel.ClickCombine();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(IsShown(root->ConfirmManager_));
    root->ConfirmManager_->Object().SetActive(false);
    Game().money = 2000;
    panel.ClickCombine();
    const auto request = Sent<CP_SinSu_Combine>();
    EXPECT_EQ(std::vector(request.SinSu_Index.begin(), request.SinSu_Index.begin() + 5),
              (std::vector{101, 101, 102, 102, 0}));

    SP_SinSu_Combine answer;
    answer.iType = 1;
    answer.iResultSinSu[0] = 202;
    Arrives(answer);
    EXPECT_EQ(Game().dicSinSu_HoldData[101]->iSinSu_Cnt, 1);
    EXPECT_EQ(Game().dicSinSu_HoldData[102]->iSinSu_Cnt, 2);
    EXPECT_EQ(Game().dicSinSu_HoldData[202]->iSinSu_Cnt, 1);
    EXPECT_FALSE(panel.Button_CombineTry->TakesTouches);
}

TEST_F(OlderGuardiansTest, OnlyBeastsThatWaitToBeKeptHaveADot) {
    constexpr int Kept = 301, Waits = 401, Confirmation = 3;
    root->BadgeManager_ = SceneObject::Create("Dots")->AddComponent<BadgeManager>();
    root->RandomResultUIContainer_ = Templates::Make<RandomResultUIContainer>("RandomResultUIContainer", canvas);
    Open();
    window->ClickMainTab(Confirmation); // seen before they came
    window->ClickMainTab(1);
    SP_SinSu_Combine answer;
    answer.iType = 1;
    answer.iResultSinSu[0] = Kept;
    answer.iResultSinSu[1] = Waits;
    Arrives(answer);
    window->Close();
    EXPECT_EQ(root->BadgeManager_->list_Badge_SinSuRedrawID, (List<int>{Waits}));
    Open();
    EXPECT_TRUE(IsShown(window->Image_Badge_ConfirmationTab));
}

TEST_F(OlderGuardiansTest, BatchesTakeFortyAtMost) {
    Hold(101, 49);
    Open();
    window->ClickMainTab(1);
    const auto join = [&] {
        window->SinSuCombineCon->ClickAutoRegist();
        EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 48);
        window->SinSuCombineCon->ClickCombine();
        EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 8);
        Sent().Clear();
    };
    join();
    Requests::EndAll(RequestEnd::Refused); // the server doesn't say what it refuses
    EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 0);
    EXPECT_EQ(RowOf(101).Text_Cnt->GetText(), "여분 48") << "all are back";
    join();
    Arrives([] {
        SP_SinSu_Combine answer;
        answer.iType = 1;
        return answer;
    }());
    EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 0) << "the rest follows";
    EXPECT_EQ(Sent<CP_SinSu_Combine>().SinSu_Index[8], 0);
}

TEST_F(OlderGuardiansTest, PlacesCallBeasts) {
    Hold(101);
    Open();
    window->ClickQuickRegist();
    EXPECT_FALSE(IsShown(window->QuickRegistCon_)) << "the places aren't known yet";
    SP_SinSu_QuickSlot slots;
    Arrives(slots);
    window->ClickQuickRegist();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&window->QuickRegistCon_->ListItem_SinSuQuick[8]->Object()));
    EXPECT_EQ(Sent<CP_SinSu_QuickSlot>().iSlotIndex, 9);
    slots.iQuickSinsuList[8] = 101;
    Arrives(slots);
    EXPECT_TRUE(IsShown(window->QuickRegistCon_->ListItem_SinSuQuick[8]->SinSuIcon));

    window->Close();
    const auto quick = Templates::Make<SinSuQuickUIContainer>("SinSuQuickUIContainer", canvas);
    quick->Open();
    Own(Talisman);
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&quick->ListItem_SinSuQuick[0]->Object()));
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(Tap(&quick->ListItem_SinSuQuick[8]->Object()));
    EXPECT_EQ(Sent<CP_SinSu_Summon>().iSinsuIndex, 101);
}

TEST_F(OlderGuardiansTest, CollectionsTellWhatIsMissing) {
    Hold(101);
    Hold(201);
    Hold(202);
    Game().listSinSu_SuJibAttain = {2};
    Open();
    window->ClickMainTab(2);
    SinSuSuJibContainer& panel = *window->SinSuSuJibContainer;
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[0]->Image_Complete));
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[0]->SinSuSuJibCon[0]->Image_InActive));
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[0]->SinSuSuJibCon[1]->Image_InActive));
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[1]->Image_Complete));
    EXPECT_TRUE(panel.Text_Achive->GetText().starts_with("1 / "));
    EXPECT_TRUE(Contains(panel.Text_SuJibEff->GetText(), "+ 6\n"));
    window->ClickInnerTab(1);
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[0]->Image_Complete));
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[1]));
    Open(201);
    window->ClickOwnSuJib();
    EXPECT_TRUE(IsShown(window->OwnSinSuSuJibCon->ListItem_SinSuSuJib[0]->Image_Complete));
}

TEST_F(OlderGuardiansTest, GoodOnesAreKeptOrChanged) {
    constexpr int Hour = 3600, Day = 24 * Hour;
    Game().rubies = 100;
    OpenGuardians()->Close(); // has a show of its own for what was changed
    Open();
    Sent().Clear();
    window->ClickMainTab(3);
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iType, 2);
    SinSuConfirmation& tab = *window->m_SinSuConfirmation;
    SP_REDRAWLIST list;
    list.iType = 2;
    list.iCount = 100;
    for (int i = 0; i < 48; ++i) list.stRedrawList[i] = Entry(i + 1, 401, i == 1 ? 6 : 0, Day + 300);
    Arrives(list);
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&tab.m_SinsuInfinityScroll->GetItem(2)->Object()));
    EXPECT_FALSE(tab.m_Button_Change->TakesTouches) << "it was changed five times, and chosen";
    EXPECT_TRUE(Contains(tab.m_Text_SinSuRemainCount->GetText(), " 0"));
    EXPECT_TRUE(tab.m_Button_Confirm->TakesTouches);
    ASSERT_TRUE(Tap(&tab.m_SinsuInfinityScroll->GetItem(1)->Object()));
    EXPECT_TRUE(tab.m_Text_SinSuRemainTime->GetText().ends_with(" 1일"));
    ASSERT_TRUE(Tap(&tab.m_Button_Change->Object()));
    EXPECT_TRUE(IsShown(tab.m_ConfirmContainer));
    tab.ClickRedrawConfirmation(true);
    EXPECT_EQ(Sent<CP_REDRAW>().iActionType, RedrawAnswer::Change);
    SP_REDRAW changed;
    changed.iActionType = RedrawAnswer::Change;
    changed.iType = 2;
    changed.iRedrawIndex = 1;
    changed.iItemIndex = 402;
    Arrives(changed);
    EXPECT_TRUE(Contains(tab.m_Text_SinSuName->GetText(), Spirits::Guardians().Find(402)->Name));
    EXPECT_TRUE(Contains(tab.m_Text_SinSuRemainCount->GetText(), "4"));
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Gacha));

    Sent().Clear();
    tab.m_SinsuInfinityScroll->SetLine(12);
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, 48) << "the next page";
    changed.iActionType = RedrawAnswer::Keep;
    Arrives(changed);
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, 0);
    EXPECT_EQ(tab.EntryAt(0), nullptr);
}

TEST_F(OlderGuardiansTest, NatureIsShownWithItsStones) {
    Hold(101);
    Game().dicSinSu_HoldData[101]->dic_SinSungStat.Add(75, 3);
    const auto other = Own(3102), stone = Own(3101);
    Row(3101).strItem_Explain = "신성을 부여한다. (최대 5)";
    Open(101);
    window->SinSungBuyeoOpen(stone->unique);
    App::RunFrames(2);
    SinSungContainer& panel = *window->SinSungContainer;
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+3%");
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_Before[1]));
    EXPECT_EQ(panel.Text_Max->GetText(), "최대 5");
    EXPECT_EQ(panel.BuyeoItemUnique, stone->unique);
    EXPECT_TRUE(panel.Button_Type1_SinSungBuyeo->TakesTouches);
    ASSERT_LT(other->unique, stone->unique);
    panel.ClickClose();
    EXPECT_FALSE(IsShown(window->SinSungContainer));
    EXPECT_EQ(window->iClickedSinSuID, 101);
}

TEST_F(OlderGuardiansTest, RolledNatureWaitsForTheDecision) {
    constexpr int Apply = 1, Leave = 3;
    Hold(101);
    const auto& nature = Game().dicSinSu_HoldData[101]->dic_SinSungStat;
    const auto stone = Own(3101);
    SinSungContainer& panel = *window->SinSungContainer;
    const auto roll = [&](uint32_t value) {
        panel.ClickSinSungBuyeo();
        EXPECT_EQ(Sent<CP_SinSung_Buyeo>().u64ItemUnique, stone->unique);
        SP_SinSung_Buyeo answer;
        answer.iType = 1;
        answer.iSinsuIndex = 101;
        answer.dwSinsungInfo[0] = 75 | value << 16;
        Arrives(answer);
        App::RunFrames(2);
    };
    const auto decide = [&](int decision) {
        root->ConfirmManager_->ClickConfirm();
        App::RunFrames(2);
        EXPECT_EQ(Sent<CP_Apply_SinSung_Buyeo>().iConfirm, decision);
        SP_Apply_SinSung_Buyeo answer;
        answer.iConfirm = decision;
        answer.iType = 1;
        answer.iSinsuIndex = 101;
        answer.dwSinsungInfo = Game()._SinsungSaveData->dwSinsungInfo;
        Arrives(answer);
        App::RunFrames(2);
    };
    Open(101);
    window->SinSungBuyeoOpen(stone->unique);
    App::RunFrames(2);
    EXPECT_FALSE(panel.Button_Type1_Confirm->TakesTouches);
    roll(4);
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_Before[0]));
    EXPECT_EQ(panel.SinSung_Stat_After[0]->Text_Var->GetText(), "+4%");
    Sent().Clear();
    panel.ClickSinSungBuyeo();
    EXPECT_TRUE(Sent().Empty()) << "another one would take the old lines away";
    panel.ClickConfirm();
    decide(Apply);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+4%");
    EXPECT_FALSE(IsShown(panel.SinSung_Stat_After[0]));

    roll(1);
    window->Object().SetActive(false); // closed without a decision
    Hold(102);
    Open(102);
    window->SinSungBuyeoOpen(stone->unique);
    App::RunFrames(2);
    Sent().Clear();
    panel.ClickSinSungBuyeo();
    EXPECT_TRUE(Sent().Empty()) << "the one of another guardian would be lost";
    EXPECT_EQ(panel.OpenSinSuID, 101) << "it leads there";
    Open(101);
    window->SinSungBuyeoOpen(0);
    App::RunFrames(2);
    EXPECT_EQ(panel.SinSung_Stat_Before[0]->Text_Var->GetText(), "+4%");
    EXPECT_EQ(panel.SinSung_Stat_After[0]->Text_Var->GetText(), "+1%");
    panel.ClickClose();
    EXPECT_TRUE(IsShown(window->SinSungContainer)) << "it asks first";
    decide(Leave);
    EXPECT_FALSE(IsShown(window->SinSungContainer));
    EXPECT_EQ(nature.Get(75), 4);
}
